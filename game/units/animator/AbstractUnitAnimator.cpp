/*
 * Drives the animator of a unit's skin: it turns attributes, hits, death and styles into animator
 * parameters and reports how long the chosen animations last. `Construct` must succeed first, as
 * the rest uses the animator and the preset unchecked. Each enabling subscribes to the wearer's
 * signals and starts a flow that plays special idles after a time without action. Changes of
 * attributes hide or show the skin, its shadow and the danger icons, and may cut a special idle
 * short.
 */
#include "game/units/animator/AbstractUnitAnimator.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/animation/Animator.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/core/GameTime.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/animator/DangerIndicator.h"
#include "game/units/animator/UnitAnimatorPreset.h"

#include <algorithm>
#include <array>

namespace rooftop {

DESCRIBE_DERIVED(AbstractUnitAnimator, Component, Preset, Skeleton, SwitchToSpecialIdleDelay, InSpecialIdleDuration,
	SkinVariants, SkinLOD1Variants, SkinLOD2Variants, BonesMap, ElementContainers, BoneSettings)

namespace {

using Parameter = UnitAnimatorUtility;

// Keeps the idle loop from asking its conditions every frame.
constexpr double lookAgainForIdle = 0.25; // seconds

} // namespace

// --- Beginning and end

void AbstractUnitAnimator::Construct(EffectsPoolsManger& effects, ICameraManager& cameras)
{
	_cameras = &cameras;
	_animator = Object().Find<Animator>();
	// Thrown before anything is set up, so a skin that got through this has both.
	if (!_animator || !Preset)
		throw ConfigurationException(Format("The skin {0} needs an Animator and a preset.", Object().Path()));
	SetUp(Object(), effects);
	SetUpLimbs(*_animator);
	_animator->Controller = Preset->FullController();
	_animator->KeepsStateWhenDisabled = true;
	// The copy takes the exact name of the original, so that paths made of names still lead to it.
	if (Skeleton)
		Scenes::Current().Instantiate(*Skeleton, {.Parent = &Object()}).SetName(Skeleton->Name());
}

void AbstractUnitAnimator::WhenEnabled()
{
	_isInSpecialIdle = false;
	_lastActionTime = GameTime();
	Flows().Start(PlaySpecialIdles());
	CollectRenderers();
	// A skin on a stand has no unit to listen to. It only takes its style, and
	// `CanStartSpecialIdle` stays false for it.
	IUnit* unit = Wearer();
	if (!unit)
		return RefreshStyle();
	_hit = unit->Events().Subscribe<TakeDamageSignal>([this](const TakeDamageSignal& signal) {
		// Hits that don't interrupt leave the special idle running.
		if (signal.IsInterrupt)
			HandleAction();
	});
	if (const auto* weapons = Object().FindInParents<IWeaponsManager>())
		_weaponChange = weapons->ReplaceWeapon().Subscribe([this] { CollectRenderers(); });
	_attributesChange = unit->State().Attributes().OnAttributesChanged().Subscribe([this] { AttributesChanged(); });
	// The subscription tells only later changes, so the present attributes are applied once by
	// hand.
	AttributesChanged();
}

void AbstractUnitAnimator::WhenDisabled()
{
	_hit.End();
	_weaponChange.End();
	_attributesChange.End();
}

void AbstractUnitAnimator::AttributesChanged()
{
	if (!Wearer()) // the unit is being destroyed, and its skills end with it
		return;
	const IUnit& unit = *Wearer();
	const IUnitAttributesState& attributes = unit.State().Attributes();
	const bool isInvisible = attributes.Has(UnitAttribute::Invisible);
	SetInvisible(isInvisible);

	static const std::array safe = {
		UnitAttribute::Invulnerable, UnitAttribute::Invisible, UnitAttribute::Evading, UnitAttribute::Jump};
	if (auto* danger = DangerIndicator())
		danger->SetActive(!attributes.HasAny(safe));

	// The shadow belongs on the ground, so it vanishes while the unit is in the air or on a wall,
	// and also while it is invisible.
	static const std::array offGround = {
		UnitAttribute::InAir, UnitAttribute::WallRunning, UnitAttribute::BeginWallRunning};
	if (SimpleBlobShadow* shadow = unit.Shadow())
		shadow->ChangeVisibility(!isInvisible && !attributes.HasAny(offGround));

	_animator->SetBool(Parameter::IsCrouch, attributes.Has(UnitAttribute::Crouch));
	// During a cinematic or on a pillar the idle and move parameters stay as they are.
	if (!attributes.Has(UnitAttribute::CinematicPlaying) && !attributes.Has(UnitAttribute::OnPillar))
		RefreshStyle();
	if (_isInSpecialIdle && !CanStartSpecialIdle())
		StopSpecialIdle();
}

// --- Animations

float AbstractUnitAnimator::SetTrigger(std::string_view trigger, int index)
{
	// The variant is written before the trigger fires, so that the transition can already choose
	// by it. The duration returned is that of the variant played, which may not be the one asked
	// for.
	const int variant = GetValidIndex(trigger, index);
	_animator->SetInt(AnimatorKey(trigger).Then("Id"), variant);
	_animator->SetTrigger(trigger);
	return Preset->GetDuration(trigger, variant);
}

// A random variant takes the place of one that isn't authored, but never the last of several.
int AbstractUnitAnimator::GetValidIndex(std::string_view trigger, int index) const
{
	const AnimationDurationsPack* pack = Preset->FindPack(trigger);
	// A trigger without durations can't be checked, so its index passes unchanged.
	if (!pack || pack->Durations.IsEmpty() || pack->Find(index))
		return index;
	Log::Current().Write(LogType::Warning,
		Format("[AbstractUnitAnimator] Can't find trigger {0} with index {1}", trigger, index), Object().Path());
	// Of three entries, `Range(0, 2)` picks the first or the second; a single entry is picked
	// itself. What is returned is the entry's own index, not its place in the pack.
	return pack->Durations[RandomServiceProvider::GetDefault()->Range(0, pack->Durations.Count() - 1)].Index;
}

float AbstractUnitAnimator::GetDuration(const AnimatorTriggerInfo& trigger) const
{
	return trigger.ParameterName.empty() ? 0 : Preset->GetDuration(trigger.ParameterName, trigger.ParameterValue);
}

float AbstractUnitAnimator::GetDurationAfterHit(const AnimatorTriggerInfo& trigger) const
{
	return Preset->GetDurationAfterHit(trigger.ParameterName, trigger.ParameterValue);
}

std::string_view AbstractUnitAnimator::GetAnimationName(const AnimatorTriggerInfo& trigger) const
{
	return Preset->GetAnimationName(trigger.ParameterName, trigger.ParameterValue);
}

float AbstractUnitAnimator::TakeHit(int hitIndex)
{
	// A negative index asks for a random one of the preset's default hits. One that is given isn't
	// checked against the pack.
	const int variant = hitIndex >= 0 ? hitIndex : RandomUtility::GetRandom(Preset->DefaultHits);
	_animator->SetInt(Parameter::HitIndex, variant);
	_animator->SetTrigger(Parameter::HitTrigger);
	return Preset->GetDuration("Hit", variant);
}

void AbstractUnitAnimator::Death(bool isDead, int deathIndex)
{
	// Coming back to life only clears the flag; the trigger fires just for dying.
	if (isDead)
		_animator->SetTrigger(Parameter::DeathTrigger);
	_animator->SetBool(Parameter::Death, isDead);
	_animator->SetInt(
		Parameter::DeathIndex, deathIndex >= 0 ? deathIndex : RandomUtility::GetRandom(Preset->DefaultDeaths));
}

void AbstractUnitAnimator::AnimatorEvent(std::string_view name)
{
	IUnitAnimator::AnimatorEvent(name);
	// Without this, an empty name would match settings whose enable or disable event is left
	// empty.
	if (name.empty())
		return;
	for (const Owned<IAnimatorChildsSettings>& settings : BoneSettings)
	{
		if (settings && settings->EnableEvent == name)
			settings->Enable(*this);
		if (settings && settings->DisableEvent == name)
			settings->Disable(*this);
	}
}

void AbstractUnitAnimator::SetAnimatorCullingMode(AnimatorCullingMode mode) { _animator->CullingMode = mode; }

// --- Styles

void AbstractUnitAnimator::SetStyles(const UnitAnimationsStyles& styles, bool startTrigger)
{
	_styles = styles;
	_specialIdles = Random::OfEngine().Next(0, 1 << 16); // so that not all of a kind do the same
	// An inactive skin just remembers its styles; `WhenEnabled` applies them later, but the idle
	// trigger isn't made up for.
	if (!Object().IsActiveInHierarchy())
		return;
	RefreshStyle();
	if (startTrigger)
		_animator->SetTrigger(Parameter::IdleStyleTrigger);
	_animator->Refresh();
}

// The relaxed style needs a wearer out of battle and a style authored for it. In all other cases,
// also on a stand, the battle style holds.
const UnitAnimationsStyle* AbstractUnitAnimator::Style() const
{
	if (!_styles)
		return nullptr;
	const IUnit* unit = Wearer();
	return unit && _styles->Relax && !unit->State().InBattle().Value() ? &*_styles->Relax : &_styles->Battle;
}

void AbstractUnitAnimator::RefreshStyle()
{
	const UnitAnimationsStyle* style = Style();
	if (!style)
		return;
	_animator->SetInt(Parameter::IdleStyleIndex, style->Idle);
	_animator->SetInt(Parameter::MoveStyle, style->MoveStyle);
}

void AbstractUnitAnimator::HandleAction()
{
	_lastActionTime = GameTime();
	if (_isInSpecialIdle)
		StopSpecialIdle();
}

void AbstractUnitAnimator::StopSpecialIdle()
{
	_isInSpecialIdle = false;
	_animator->SetInt(Parameter::IdleStyleIndex, Style()->Idle);
	// The flow may be waiting inside a special idle. If it went on, it would later fire the
	// trigger for the usual idle in the midst of the new action, so it is ended and begun afresh.
	Flows().Stop();
	if (IsRunning())
		Flows().Start(PlaySpecialIdles());
}

Flow<> AbstractUnitAnimator::PlaySpecialIdles()
{
	for (;;)
	{
		// With the last action at second 10 and a delay of 5, rest is 3 at second 12, and the flow
		// sleeps that long. Once the delay is over but the conditions fail, it looks again every
		// quarter of a second.
		const double rest = _lastActionTime + SwitchToSpecialIdleDelay - GameTime();
		if (rest > 0 || !CanStartSpecialIdle())
		{
			co_await Seconds(std::max(rest, lookAgainForIdle));
			continue;
		}
		// Lies in the future, so the next delay counts from the end of this span. Started at
		// second 20 with a duration of 4 and a delay of 10, the next special idle comes at 34 at
		// the earliest.
		_lastActionTime = GameTime() + InSpecialIdleDuration;
		_isInSpecialIdle = true;
		co_await Seconds(SetTrigger(Parameter::IdleStyleTrigger, NextSpecialIdle()));
		_isInSpecialIdle = false;
		// The trigger would disturb the animation of a running skill.
		if (!IsUsingSkill())
			SetTrigger(Parameter::IdleStyleTrigger, Style()->Idle);
	}
}

bool AbstractUnitAnimator::CanStartSpecialIdle() const
{
	const IUnit* unit = Wearer();
	const UnitAnimationsStyle* style = Style();
	if (!unit || !style)
		return false;
	const auto isSpecial = [&](int idle) { return idle != style->Idle; };
	// An empty set fails here too, which keeps `NextSpecialIdle` from dividing by 0. A preset
	// without a condition allows the idle.
	return std::ranges::any_of(style->SpecialIdleSet, isSpecial)
		&& (!Preset->CanStartIdleAnimation || Preset->CanStartIdleAnimation->IsPassed(*unit));
}

bool AbstractUnitAnimator::IsUsingSkill() const
{
	const auto* combat = Object().FindInParents<ICombatManager>();
	// Until the combat manager is built, no skill counts as running.
	return combat && combat->IsBuilt() && combat->ActiveSkills().HasRunningSkill();
}

int AbstractUnitAnimator::NextSpecialIdle()
{
	const List<int>& idles = Style()->SpecialIdleSet;
	// The counter starts at random in `SetStyles` and wraps around: with 5 idles, a start at 7
	// gives places 2, 3, 4, 0.
	return idles[_specialIdles++ % idles.Count()];
}

// --- The player's camera

void AbstractUnitAnimator::SetCameraToGameState()
{
	const IUnit* unit = Wearer();
	// Without a wearer the choice falls on the game camera. If the manager has no camera of the
	// type, nothing is reset.
	const CameraType type = unit && unit->State().InBattle().Value() ? CameraType::Battle : CameraType::Game;
	if (IThirdPersonCamera* camera = _cameras->GetCamera(type))
		_cameras->ResetCameraPosition(*camera);
	Log::Current().Write(LogType::Log, Format("Called game camera type:{0}", type));
}

void AbstractUnitAnimator::CompleteCameraBlend() { _cameras->CompleteCurrentBlend(); }

} // namespace rooftop
