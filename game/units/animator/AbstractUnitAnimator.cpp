#include "game/units/animator/AbstractUnitAnimator.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/animation/Animator.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CamSlowMotionDelay.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/CameraZoomController.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/SpawnerConstants.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponPreset.h"
#include "game/core/GameTime.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IRepulsorsSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IWingsSuit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/RestoreHealthMethod.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/animator/DangerIndicator.h"
#include "game/units/animator/EffectOnUnit.h"
#include "game/units/animator/UnitAnimatorPreset.h"
#include "game/units/animator/UnitIK.h"
#include "metagame/config/Lookup.h"
#include "studio/effects/EffectPreset.h"
#include "studio/effects/SkinnedPreset.h"
#include "studio/pools/PoolsManager.h"
#include "studio/pools/ProgressivePoolObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(AbstractUnitAnimator, Component, Preset, Skeleton, SwitchToSpecialIdleDelay, InSpecialIdleDuration,
	SkinVariants, SkinLOD1Variants, SkinLOD2Variants, BonesMap, ElementContainers, BoneSettings)

namespace {

using Parameter = UnitAnimatorUtility;

// "Death" is none of them, but a state: whoever is dead stays so.
constexpr std::array<AnimatorKey, 8> commonTriggers = {Parameter::HitTrigger, "Defend", Parameter::DefendTransitionTrigger,
	"Evasion", Parameter::DeathTrigger, Parameter::SetWeaponTrigger, Parameter::StandUpTrigger, Parameter::InterruptTrigger};

constexpr double lookAgainForIdle = 0.25; // seconds


int PoseOf(WeaponEquipType hands)
{
	switch (hands)
	{
		case WeaponEquipType::Left:
		case WeaponEquipType::Right: return 1;
		case WeaponEquipType::TwoHanded: return 2;
		default: return 0;
	}
}

// Something from the shared pools, there before it is seen.
void ShowPooled(PoolableElementId effect, const Vector3& position)
{
	if (PoolsManager* pools = PoolsManager::Instance().Get())
		pools->RetrieveElement<ProgressivePoolObject>(
			effect, [&](ProgressivePoolObject& element) { element.Object().SetPosition(position); });
}

// A part of the camera that the player looks through; null where that lacks it.
template<class Part>
Part* FindOnMainCamera(const ICameraManager& cameras)
{
	const Camera* camera = cameras.MainCamera();
	return camera ? camera->Object().Find<Part>() : nullptr;
}

} // namespace

// --- Its life

void AbstractUnitAnimator::Construct(EffectsPoolsManger& effects, ICameraManager& cameras)
{
	_effects = &effects;
	_cameras = &cameras;
	_highlight = UnitHighlight(Object().Find<OutlineHighlight>());
	_danger = Object().FindInChildren<rooftop::DangerIndicator>();
	_animator = Object().Find<Animator>();
	if (!_animator || !Preset)
		throw ConfigurationException(Format("The skin {0} needs an Animator and a preset.", Object().Path()));
	_animator->Controller = Preset->FullController();
	_animator->KeepsStateWhenDisabled = true;
	if (Skeleton)
		Scenes::Current().Instantiate(*Skeleton, {.Parent = &Object()}).SetName(Skeleton->Name());
}

IUnit* AbstractUnitAnimator::FindUnit() const
{
	if (!_unit.IsSet())
		_unit = Object().FindInParents<IUnit>();
	return _unit.Get();
}

void AbstractUnitAnimator::WhenEnabled()
{
	_isInSpecialIdle = false;
	_lastActionTime = GameTime();
	Flows().Start(PlaySpecialIdles());
	CollectRenderers();
	IUnit* unit = FindUnit();
	if (!unit)
		return RefreshStyle();
	_hit = unit->Events().Subscribe<TakeDamageSignal>([this](const TakeDamageSignal& signal) {
		if (signal.IsInterrupt)
			HandleAction();
	});
	if (const auto* weapons = Object().FindInParents<IWeaponsManager>())
		_weaponChange = weapons->ReplaceWeapon().Subscribe([this] { CollectRenderers(); });
	_attributesChange = unit->State().Attributes().OnAttributesChanged().Subscribe([this] { AttributesChanged(); });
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
	if (!FindUnit()) // it is destroyed, and its skills end with it
		return;
	const IUnit& unit = *FindUnit();
	const IUnitAttributesState& attributes = unit.State().Attributes();
	const bool isInvisible = attributes.Has(UnitAttribute::Invisible);
	if (isInvisible != _invisible.Value())
	{
		_invisible.Set(isInvisible);
		for (const Ref<Renderer>& renderer : _activeRenderers)
			if (renderer)
				renderer->SetEnabled(!isInvisible);
	}

	static const std::array safe = {
		UnitAttribute::Invulnerable, UnitAttribute::Invisible, UnitAttribute::Evading, UnitAttribute::Jump};
	if (_danger)
		_danger->SetActive(!attributes.HasAny(safe));

	static const std::array offGround = {
		UnitAttribute::InAir, UnitAttribute::WallRunning, UnitAttribute::BeginWallRunning};
	if (SimpleBlobShadow* shadow = unit.Shadow())
		shadow->ChangeVisibility(!isInvisible && !attributes.HasAny(offGround));

	_animator->SetBool(Parameter::IsCrouch, attributes.Has(UnitAttribute::Crouch));
	if (!attributes.Has(UnitAttribute::CinematicPlaying) && !attributes.Has(UnitAttribute::OnPillar))
		RefreshStyle();
	if (_isInSpecialIdle && !CanStartSpecialIdle())
		StopSpecialIdle();
}

// --- Animations

float AbstractUnitAnimator::SetTrigger(std::string_view trigger, int index)
{
	const int variant = GetValidIndex(trigger, index);
	_animator->SetInt(AnimatorKey(trigger).Then("Id"), variant);
	_animator->SetTrigger(trigger);
	return Preset->GetDuration(trigger, variant);
}

float AbstractUnitAnimator::SetTrigger(const AnimatorTriggerInfo& trigger)
{
	return trigger.ParameterName.empty() ? 0 : SetTrigger(trigger.ParameterName, trigger.ParameterValue);
}

// Another one takes the place of what isn't authored, but never the last of several.
int AbstractUnitAnimator::GetValidIndex(std::string_view trigger, int index) const
{
	const AnimationDurationsPack* pack = Preset->FindPack(trigger);
	if (!pack || pack->Durations.IsEmpty() || pack->Find(index))
		return index;
	Log::Current().Write(LogType::Warning,
		Format("[AbstractUnitAnimator] Can't find trigger {0} with index {1}", trigger, index), Object().Path());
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
	const int variant = hitIndex >= 0 ? hitIndex : RandomUtility::GetRandom(Preset->DefaultHits);
	_animator->SetInt(Parameter::HitIndex, variant);
	_animator->SetTrigger(Parameter::HitTrigger);
	return Preset->GetDuration("Hit", variant);
}

void AbstractUnitAnimator::Death(bool isDead, int deathIndex)
{
	if (isDead)
		_animator->SetTrigger(Parameter::DeathTrigger);
	_animator->SetBool(Parameter::Death, isDead);
	_animator->SetInt(
		Parameter::DeathIndex, deathIndex >= 0 ? deathIndex : RandomUtility::GetRandom(Preset->DefaultDeaths));
}

void AbstractUnitAnimator::InterruptToIdle()
{
	const IUnit* unit = FindUnit();
	if (!unit || !unit->State().Attributes().Has(UnitAttribute::Dead))
		_animator->SetTrigger(Parameter::InterruptTrigger);
}

void AbstractUnitAnimator::AnimatorEvent(std::string_view name)
{
	IUnitAnimator::AnimatorEvent(name);
	if (name.empty())
		return;
	for (const Owned<IAnimatorChildsSettings>& settings : BoneSettings)
	{
		if (settings && settings->EnableEvent == name)
			settings->Enable(FindUnit());
		if (settings && settings->DisableEvent == name)
			settings->Disable(FindUnit());
	}
}

void AbstractUnitAnimator::ToggleTrigger(AnimatorKey trigger) { _animator->SetTrigger(trigger); }
void AbstractUnitAnimator::ResetTrigger(AnimatorKey trigger) { _animator->ResetTrigger(trigger); }

void AbstractUnitAnimator::ResetAllTriggers()
{
	for (AnimatorKey trigger : commonTriggers)
		_animator->ResetTrigger(trigger);
}

void AbstractUnitAnimator::SetAnimatorBool(AnimatorKey parameter, bool value) { _animator->SetBool(parameter, value); }
void AbstractUnitAnimator::SetAnimatorFloat(AnimatorKey parameter, float value) { _animator->SetFloat(parameter, value); }
void AbstractUnitAnimator::SetAnimatorInt(AnimatorKey parameter, int value) { _animator->SetInt(parameter, value); }
float AbstractUnitAnimator::AnimatorSpeed() const { return _animator->Speed; }
void AbstractUnitAnimator::SetAnimatorSpeed(float speed) { _animator->Speed = speed; }
void AbstractUnitAnimator::SetAnimatorCullingMode(AnimatorCullingMode mode) { _animator->CullingMode = mode; }

// --- Movement

void AbstractUnitAnimator::SetIfVisible(float& known, AnimatorKey parameter, float value)
{
	if (std::abs(value - known) <= 0.01f)
		return;
	known = value;
	_animator->SetFloat(parameter, value);
}

void AbstractUnitAnimator::SetMovementSpeed(float speed)
{
	SetIfVisible(_movementSpeed, Parameter::MovementSpeed, speed);
}

void AbstractUnitAnimator::SetMovementSpeedCorrector(float factor)
{
	SetIfVisible(_movementSpeedCorrector, Parameter::MovementSpeedCorrector, factor);
}

void AbstractUnitAnimator::SetClimbSpeed(float speed) { SetIfVisible(_climbSpeed, Parameter::ClimbSpeed, speed); }

void AbstractUnitAnimator::SetMovementDirection(Vector2 direction)
{
	_movementDirection = direction;
	_animator->SetFloat(Parameter::MoveSide, direction.x);
	_animator->SetFloat(Parameter::MoveForward, direction.y);
}

void AbstractUnitAnimator::SetTurnSpeed(float speed)
{
	_movementDirection.x = speed;
	_animator->SetFloat(Parameter::MoveSide, speed);
}

void AbstractUnitAnimator::SetForwardTilt(float tilt) { _animator->SetFloat(Parameter::ForwardTilt, tilt); }
void AbstractUnitAnimator::SetIsClimbing(bool isClimbing) { _animator->SetBool(Parameter::IsClimbing, isClimbing); }
bool AbstractUnitAnimator::ApplyRootMotion() const { return _animator->AppliesRootMotion; }
void AbstractUnitAnimator::SetApplyRootMotion(bool isApplied) { _animator->AppliesRootMotion = isApplied; }
Vector3 AbstractUnitAnimator::DeltaPosition() const { return _animator->DeltaPosition(); }
Quaternion AbstractUnitAnimator::RootRotation() const { return _animator->RootRotation(); }

// --- Styles

void AbstractUnitAnimator::SetStyles(const UnitAnimationsStyles& styles, bool startTrigger)
{
	_styles = styles;
	_specialIdles = Random::OfEngine().Next(0, 1 << 16); // so that not all of a kind do the same
	if (!Object().IsActiveInHierarchy())
		return;
	RefreshStyle();
	if (startTrigger)
		_animator->SetTrigger(Parameter::IdleStyleTrigger);
	_animator->Refresh();
}

const UnitAnimationsStyle* AbstractUnitAnimator::Style() const
{
	if (!_styles)
		return nullptr;
	const IUnit* unit = FindUnit();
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

void AbstractUnitAnimator::SetWeaponType(WeaponEquipType hands, bool startTrigger)
{
	_animator->SetInt(Parameter::SetWeaponIndex, PoseOf(hands));
	if (startTrigger)
		_animator->SetTrigger(Parameter::SetWeaponTrigger);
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
	Flows().Stop();
	if (IsRunning())
		Flows().Start(PlaySpecialIdles());
}

Flow<> AbstractUnitAnimator::PlaySpecialIdles()
{
	for (;;)
	{
		const double rest = _lastActionTime + SwitchToSpecialIdleDelay - GameTime();
		if (rest > 0 || !CanStartSpecialIdle())
		{
			co_await Seconds(std::max(rest, lookAgainForIdle));
			continue;
		}
		_lastActionTime = GameTime() + InSpecialIdleDuration;
		_isInSpecialIdle = true;
		co_await Seconds(SetTrigger(Parameter::IdleStyleTrigger, NextSpecialIdle()));
		_isInSpecialIdle = false;
		if (!IsUsingSkill())
			SetTrigger(Parameter::IdleStyleTrigger, Style()->Idle);
	}
}

bool AbstractUnitAnimator::CanStartSpecialIdle() const
{
	const IUnit* unit = FindUnit();
	const UnitAnimationsStyle* style = Style();
	if (!unit || !style)
		return false;
	const auto isSpecial = [&](int idle) { return idle != style->Idle; };
	return std::ranges::any_of(style->SpecialIdleSet, isSpecial)
		&& (!Preset->CanStartIdleAnimation || Preset->CanStartIdleAnimation->IsPassed(*unit));
}

bool AbstractUnitAnimator::IsUsingSkill() const
{
	const auto* combat = Object().FindInParents<ICombatManager>();
	return combat && combat->IsBuilt() && combat->ActiveSkills().HasRunningSkill();
}

int AbstractUnitAnimator::NextSpecialIdle()
{
	const List<int>& idles = Style()->SpecialIdleSet;
	return idles[_specialIdles++ % idles.Count()];
}

// --- Skin

void AbstractUnitAnimator::SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId)
{
	_characterSkinId = characterSkinId;
	_hasSkinnedEffects = hasSkinnedVfx;
	if (skinIndex < 0)
		return;
	_selectedSkinMeshes.clear();
	SelectVariant(SkinVariants, skinIndex);
	_selectedSkin = _selectedSkinMeshes.empty() ? Ref<SkinnedMeshRenderer>() : _selectedSkinMeshes.front();
	SelectVariant(SkinLOD1Variants, skinIndex);
	SelectVariant(SkinLOD2Variants, skinIndex);
}

void AbstractUnitAnimator::SelectVariant(const List<Ref<SceneObject>>& variants, int skinIndex)
{
	for (int i = 0; i < variants.Count(); ++i)
	{
		if (!variants[i])
			continue;
		variants[i]->SetActive(i == skinIndex);
		if (auto* mesh = i == skinIndex ? variants[i]->Find<SkinnedMeshRenderer>() : nullptr)
			_selectedSkinMeshes.emplace_back(*mesh);
	}
}

SkinnedMeshRenderer* AbstractUnitAnimator::SelectedSkin() const
{
	if (!_selectedSkin)
		_selectedSkin = Object().FindInChildren<SkinnedMeshRenderer>();
	return _selectedSkin.Get();
}

void AbstractUnitAnimator::CollectRenderers()
{
	_activeRenderers.clear();
	for (Renderer* renderer : Object().FindAllInChildren<Renderer>())
	{
		if (!renderer->Object().IsActiveInHierarchy())
			continue;
		_activeRenderers.emplace_back(*renderer);
		if (_invisible.Value())
			renderer->SetEnabled(false);
	}
}

SceneObject* AbstractUnitAnimator::GetBone(HumanBone bone) const
{
	if (!IsExist())
		return nullptr;
	if (SceneObject* found = _animator->FindBone(bone))
		return found;
	const Ref<SceneObject>* mapped = BonesMap.Find(bone);
	return mapped ? mapped->Get() : nullptr;
}

SceneObject* AbstractUnitAnimator::GetBone(std::string_view path) const { return Object().FindChild(path); }

Vector3 AbstractUnitAnimator::FootPosition() const
{
	return Object().Position() + Vector3::Up * (0.13f * Object().LocalScale().y);
}

Vector3 AbstractUnitAnimator::BodyPosition() const
{
	const SceneObject* chest = GetBone(HumanBone::UpperChest);
	return chest ? chest->Position() : Object().Position();
}

void AbstractUnitAnimator::SetElementEnabled(AvatarMeshElement element, bool isEnabled)
{
	for (const Owned<AvatarElementContainer>& container : ElementContainers)
		if (container && container->Type == element)
			container->Enable(isEnabled);
}

AvatarElementContainer* AbstractUnitAnimator::GetElementContainer(AvatarMeshElement element) const
{
	return FindFirst(ElementContainers, &AvatarElementContainer::Type, element);
}

void AbstractUnitAnimator::SetThreat(float amount)
{
	if (_danger)
		_danger->SetThreat(amount);
}

// --- Effects

SceneObject* AbstractUnitAnimator::CreateEffect(const EffectPreset& preset)
{
	auto* effect = _effects->RetrieveElement<EffectPoolableElement>(
		preset.Effect, [&](EffectPoolableElement& element) { element.Lifetime = preset.Lifetime; });
	return effect ? &effect->Object() : nullptr;
}

IUnitIK* AbstractUnitAnimator::IK() const { return &Object().FindOrAdd<UnitIK>(); }
IRepulsorsSystem* AbstractUnitAnimator::Repulsors() const { return Object().Find<IRepulsorsSystem>(); }
IWingsSuit* AbstractUnitAnimator::Wings() const { return Object().Find<IWingsSuit>(); }

EffectPoolableElement* AbstractUnitAnimator::CreateAndPlayEffect(const EffectPreset& preset)
{
	return PlayEffectOn(*this, FindUnit(), preset, *_effects);
}

void AbstractUnitAnimator::PlaySkinnedEffect(const SkinnedEffectPreset& preset)
{
	const auto& chosen = _hasSkinnedEffects ? preset.GetPreset(_characterSkinId) : preset.DefaultPreset;
	if (chosen)
		CreateAndPlayEffect(*chosen);
}

void AbstractUnitAnimator::ShowEffect(PoolableElementId effect, const Vector3& position) { ShowPooled(effect, position); }

void AbstractUnitAnimator::ShowHitEffect(PoolableElementId effect)
{
	_effects->RetrieveElement<EffectPoolableElement>(effect, [this](EffectPoolableElement& element) {
		element.Object().SetParent(nullptr);
		element.Object().SetPosition(BodyPosition());
	});
}

void AbstractUnitAnimator::ShowHitEffect(PoolableElementId effect, HumanBone bone)
{
	_effects->RetrieveElement<EffectPoolableElement>(effect, [&](EffectPoolableElement& element) {
		element.Object().SetParent(GetBone(bone));
		element.Object().SetPosition(BodyPosition());
	});
}

void AbstractUnitAnimator::ShowRestoreHealthEffect(RestoreHealthMethod method)
{
	if (method == RestoreHealthMethod::Vampirism)
		ShowPooled(PoolableElementId(SpawnerConstants::VampirismEffect), BodyPosition());
	else if (method == RestoreHealthMethod::PickUp)
		ShowPooled(PoolableElementId(SpawnerConstants::HealthEffect), BodyPosition());
}

void AbstractUnitAnimator::ShowDustEffectLand()
{
	ShowPooled(PoolableElementId(SpawnerConstants::DustLandEffect), FootPosition());
}

// --- Highlights

void AbstractUnitAnimator::SetOutline(bool isEnabled, float duration) { _highlight.SetOutline(isEnabled, duration); }
void AbstractUnitAnimator::SetSeeThrough(SeeThroughMode mode) { _highlight.SetSeeThrough(mode); }
void AbstractUnitAnimator::EnableFresnel(float strength, float power, const Color& color, float activationDuration)
{
	_highlight.EnableFresnel(strength, power, color, activationDuration);
}
void AbstractUnitAnimator::DisableFresnel(float fadeOutDuration) { _highlight.DisableFresnel(fadeOutDuration); }
void AbstractUnitAnimator::EnableOverlay(float strength, float blending, const Color& color, float activationDuration)
{
	_highlight.EnableOverlay(strength, blending, color, activationDuration);
}
void AbstractUnitAnimator::DisableOverlay(float fadeOutDuration) { _highlight.DisableOverlay(fadeOutDuration); }

// --- The player's camera

void AbstractUnitAnimator::SetCameraToGameState()
{
	const IUnit* unit = FindUnit();
	const CameraType type = unit && unit->State().InBattle().Value() ? CameraType::Battle : CameraType::Game;
	if (IThirdPersonCamera* camera = _cameras->GetCamera(type))
		_cameras->ResetCameraPosition(*camera);
	Log::Current().Write(LogType::Log, Format("Called game camera type:{0}", type));
}

void AbstractUnitAnimator::CompleteCameraBlend() { _cameras->CompleteCurrentBlend(); }

void AbstractUnitAnimator::CamShake(float intensity)
{
	IThirdPersonCamera* camera = _cameras->PlayerCamera();
	if (camera && intensity > 0)
		camera->Shake(intensity);
}

void AbstractUnitAnimator::CamShake(const ShakeCameraSettings& settings)
{
	IThirdPersonCamera* camera = _cameras->PlayerCamera();
	if (camera && settings.Amplitude > 0 && settings.Duration > 0)
		camera->Shake(settings);
}

void AbstractUnitAnimator::SlowMotion(float duration)
{
	if (auto* slowMotion = FindOnMainCamera<CamSlowMotionDelay>(*_cameras))
		slowMotion->StartSlowMotionDelay(duration);
}

void AbstractUnitAnimator::SlowMotion(const SlowMotionSettings& settings)
{
	if (auto* slowMotion = FindOnMainCamera<CamSlowMotionDelay>(*_cameras))
		slowMotion->StartSlowMotion(settings);
}

void AbstractUnitAnimator::Zoom(const ZoomSettings& settings)
{
	if (auto* zoom = FindOnMainCamera<CameraZoomController>(*_cameras))
		zoom->Zoom(settings);
}

} // namespace rooftop
