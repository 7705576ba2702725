/*
 * Sends a shadow of the unit from enemy to enemy in altered time, leaves a spirit beside each and
 * then has the spirits strike. OnUse picks the chain of enemies first; the sequence then becomes
 * the shadow, flies through the chain and releases the spirits, sharing _chain, _trail and
 * _spirits. Each stage is driven by a callback that receives the part of the stage that has
 * passed, and steps that may happen only once are guarded inside it. The strikes are started in
 * _strikes and not awaited by the sequence, so they own what they need.
 */
#include "game/skills/melee/ShadowStrikeSkill.h"

#include "base/AssertUtils.h"
#include "base/random/RandomUtility.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitFactory.h"
#include "game/units/Skin.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ShadowStrikeSkillModel, ActiveSkillModel, DisableCameraEvent, Targets, StrikeDamageValues, StrikeDamage,
	PrepareAnimation, ReleaseAnimation, TrailPrefab, SpiritPrefab, TrailPose, SpiritSpawnDuration, SpiritDestroyDuration,
	SpiritSendDamageTimeScale, SpawnSpiritEffect, DissolveSpiritEffect, SpawnShadowAfter, DissolveShadowAfter,
	ShawnShadowEffect, DissolveShadowEffect, ReleaseSpiritsPreferredDistance, ReleaseSpiritsPreferredDuration,
	ReleaseSpiritAcceleration, SpiritJumpDelay, SpiritPoses, SpiritFinalPoses, TimeScaleStart, TimeScaleStartDuration,
	TimeScaleRelease, TimeScaleReleaseDuration)
RULE(ShadowStrikeSkillModel, DisableCameraEvent, Defines("event of clips"))
RULE(ShadowStrikeSkillModel, TrailPrefab, Needed())
RULE(ShadowStrikeSkillModel, SpiritPrefab, Needed())
MAKES(ShadowStrikeSkillModel, ShadowStrikeSkill)

void ShadowStrikeSkillModel::Check() const
{
	// FlyTo divides by this distance.
	AssertUtils::Greater(ReleaseSpiritsPreferredDistance, "ReleaseSpiritsPreferredDistance", 0, "0");
	// StrikeAndVanish falls back to the last value, which an empty list does not have.
	AssertUtils::IsValidArg(!StrikeDamageValues.IsEmpty(), "StrikeDamageValues", "How much is a strike worth?");
	AssertUtils::IsValidArg(!SpiritPoses.IsEmpty(), "SpiritPoses", "A spirit needs a pose.");
	AssertUtils::IsValidArg(!SpiritFinalPoses.IsEmpty(), "SpiritFinalPoses", "A spirit needs a last pose.");
}

// A skin without a unit, for the shadow and the spirits, in the suit that the unit wears. It is destroyed together with this.
class ShadowFigure
{
public:
	ShadowFigure(IUnitAnimatorFactory& skins, std::shared_ptr<const SceneObject> skin, const IUnit& unit)
		: _root(Scenes::Current().Create("ShadowFigure")),
		  _animator(skins.CreateUnitAnimator({std::move(skin), unit.Skin().SkinIndex()}, *_root, {})) {}
	// A copy would destroy the same root a second time.
	ShadowFigure(const ShadowFigure&) = delete;
	~ShadowFigure()
	{
		if (_root)
			_root->Destroy();
	}

	bool IsThere() const { return static_cast<bool>(_root); } // false as well if its scene is gone
	IUnitAnimator& Animator() const { return _animator; }
	SceneObject& Root() const { return *_root; }

	void LookAt(const Vector3& place) const
	{
		// At the very same place there is no direction to look in, so the rotation is kept.
		if (Distance(place, _root->Position()) > ZeroLength)
			_root->SetRotation(Quaternion::Look(place - _root->Position()));
	}

private:
	// Must stay declared before _animator, which is created on this root.
	const Ref<SceneObject> _root;
	IUnitAnimator& _animator;
};

// With 3 poses, the indices 0 to 2 get their own and index 3 gets a random one.
static const AnimatorTriggerInfo& ChoosePose(const List<AnimatorTriggerInfo>& poses, int index)
{
	return index < poses.Count() ? poses[index] : RandomUtility::GetRandom(poses);
}

ShadowStrikeSkill::ShadowStrikeSkill(IUnit& unit, const ShadowStrikeSkillModel& model, const IConfigProviderService& configs,
	ICameraManager& cameras, IUnitAnimatorFactory& skins)
	: AbstractActiveSkill(unit, model, configs), _model(model), _cameras(cameras), _skins(skins)
{
}

ShadowStrikeSkill::~ShadowStrikeSkill() = default;

// --- Whom it strikes

void ShadowStrikeSkill::OnUse(ButtonState)
{
	FindChain();
	// An empty chain passes null, and the sequence still runs: the shadow appears, but no spirit
	// is left.
	TryInitTarget(_chain.empty() ? nullptr : _chain[0].Get());
	StartSkillSequence();
}

// Chooses the next enemy as if the unit stood where the last one stands.
void ShadowStrikeSkill::FindChain()
{
	// Puts the unit back when FindChain ends, on whichever way it returns, because the search
	// really moves the body. Place is initialised from Body, so Body has to be declared first.
	struct Back
	{
		SceneObject& Body;
		const Placement Place = {Body.Position(), Body.Rotation()};
		~Back() { Body.Place(Place.Position, Place.Rotation); }
	};
	const Back back{Unit().Body().Transform()};
	_chain.clear();
	while (static_cast<int>(_chain.size()) < _model.Targets)
	{
		IUnit* next = FindNext();
		if (!next)
			return;
		_chain.emplace_back(*next);
		const Vector3 place = next->Body().Position();
		// Must come before the move: afterwards both places would be the same and the difference
		// zero.
		Unit().Body().SetForward(place - back.Body.Position());
		back.Body.SetPosition(place);
	}
}

IUnit* ShadowStrikeSkill::FindNext()
{
	const auto found = SearchAgain();
	// Takes the first one found who is not in the chain yet, so no enemy appears in it twice.
	const auto next = std::ranges::find_if(
		found, [this](const Ref<IUnit>& unit) { return std::ranges::find(_chain, unit) == _chain.end(); });
	return next == found.end() ? nullptr : next->Get();
}

// --- Step by step

Flow<> ShadowStrikeSkill::SkillSequence()
{
	if (IThirdPersonCamera* camera = _cameras.PlayerCamera())
		camera->SetEnabledInput(true);
	co_await BecomeShadow();
	co_await FlyThroughChain();
	co_await ReleaseSpirits();
}

Flow<> ShadowStrikeSkill::BecomeShadow()
{
	if (const IUnit* first = Target())
		Unit().Movement().LookAtTarget(first->Body().Position(), true);
	Unit().Animator().SetTrigger(_model.PrepareAnimation);
	// Called again and again as the stage goes on, with _trail telling whether the shadow is
	// already there. With SpawnShadowAfter at 0.3, a call at 0.2 only sets the time scale, and the
	// first one at 0.3 or later creates the figure.
	const std::function<void(float)> slowDown = [this](float part) {
		_slowMotion.Set(_model.TimeScaleStart.Evaluate(part));
		if (_trail || part < _model.SpawnShadowAfter)
			return;
		ShowOn(Unit().Skin(), _model.ShawnShadowEffect);
		_trail = std::make_shared<ShadowFigure>(_skins, _model.TrailPrefab, Unit());
		_trail->Root().Place(Unit().Body().Position(), Unit().Body().Transform().Rotation());
		_trail->Animator().SetTrigger(_model.TrailPose);
	};
	co_await RealLerpOfPlay(_model.TimeScaleStartDuration, slowDown);
}

Flow<> ShadowStrikeSkill::FlyThroughChain()
{
	Ref<SceneObject> from = Unit().Body().Transform();
	for (int i = 0; i < static_cast<int>(_chain.size()); ++i)
	{
		// A vanished enemy is passed over and from stays as it was: if the second of three is
		// gone, the shadow flies from the first straight to the third.
		if (!_chain[i])
			continue;
		const Ref<SceneObject> to = _chain[i]->Body().Transform();
		co_await FlyTo(from, to);
		// Checked again, since the enemy may have vanished during the flight.
		if (_chain[i])
			LeaveSpirit(*_chain[i], i);
		co_await RealSecondsOfPlay(_model.SpiritJumpDelay);
		from = to;
	}
	co_await FlyTo(from, Unit().Body().Transform());
	co_await RealSecondsOfPlay(_model.SpiritJumpDelay);
}

// Both ends of the way may move, or vanish.
Flow<> ShadowStrikeSkill::FlyTo(Ref<SceneObject> from, Ref<SceneObject> to)
{
	if (!from || !to)
		co_return;
	// Seconds per metre: 0.2 seconds for 4 metres make 0.05, so a way of 10 metres takes 0.5
	// seconds. The duration is set at the start, even if an end moves later.
	const float pace = _model.ReleaseSpiritsPreferredDuration / _model.ReleaseSpiritsPreferredDistance;
	TargetPositionProvider start(*from), end(*to);
	const float duration = Distance(start.Position(), end.Position()) * pace;
	// May capture by reference, because the flow waits for the lerp below and its locals live
	// until then.
	const std::function<void(float)> fly = [&](float part) {
		if (!_trail || !_trail->IsThere())
			return;
		_trail->Root().SetPosition(
			Lerp(start.Position(), end.Position(), _model.ReleaseSpiritAcceleration.Evaluate(part)));
		_trail->LookAt(end.Position());
	};
	co_await RealLerpOfPlay(duration, fly);
}

void ShadowStrikeSkill::LeaveSpirit(IUnit& enemy, int index)
{
	const auto figure = std::make_shared<ShadowFigure>(_skins, _model.SpiritPrefab, Unit());
	figure->Root().SetPosition(enemy.Body().Position() + DirectionTo(Unit(), enemy, 2 * Unit().Body().Radius()));
	figure->LookAt(Unit().Body().Position());
	figure->Animator().SetTrigger(ChoosePose(_model.SpiritPoses, index));
	ShowOn(figure->Animator().Skin(), _model.SpawnSpiritEffect);
	// Holds the figure by value, since this method returns while the spirit is still growing.
	const std::function<void(float)> grow = [figure](float part) {
		if (figure->IsThere())
			figure->Root().SetLocalScale(Vector3::One * part);
	};
	Meanwhile(RealLerpOfPlay(_model.SpiritSpawnDuration, grow));
	_spirits.push_back({figure, enemy});
}

Flow<> ShadowStrikeSkill::ReleaseSpirits()
{
	Unit().Animator().SetTrigger(_model.ReleaseAnimation);
	bool areReleased = false;
	const std::function<void(float)> release = [&](float part) {
		_slowMotion.Set(_model.TimeScaleRelease.Evaluate(part));
		if (areReleased || part < _model.DissolveShadowAfter)
			return;
		areReleased = true;
		// Taken out of _spirits before the strikes start, so that clearing the member in
		// FinalizeSkill does not affect them.
		const std::vector<Spirit> spirits = std::exchange(_spirits, {});
		for (int i = 0; i < static_cast<int>(spirits.size()); ++i)
			_strikes.Start(StrikeAndVanish(spirits[i], i));
		ShowOn(Unit().Skin(), _model.DissolveShadowEffect);
		_trail = nullptr;
		Unit().Animator().AnimatorEvent(_model.DisableCameraEvent.View());
	};
	co_await RealLerpOfPlay(_model.TimeScaleReleaseDuration, release);
}

Flow<> ShadowStrikeSkill::StrikeAndVanish(Spirit spirit, int index)
{
	// The reference holds because spirit is a parameter by value and lives as long as this flow.
	const ShadowFigure& figure = *spirit.Figure;
	if (!figure.IsThere())
		co_return;
	const float pose = figure.Animator().SetTrigger(ChoosePose(_model.SpiritFinalPoses, index));
	ShowOn(figure.Animator().Skin(), _model.DissolveSpiritEffect);
	// A pose of 1.2 with a scale of 0.5 strikes after 0.6 seconds.
	co_await RealSecondsOfPlay(pose * _model.SpiritSendDamageTimeScale);
	if (spirit.Enemy)
	{
		// The amount differs from spirit to spirit, so it is written to a copy and not to the
		// model.
		const auto hit = _model.StrikeDamage.Copy();
		const List<int>& values = _model.StrikeDamageValues;
		// With the values 30, 20 and 10, the third spirit deals 10, and so does each one after it.
		hit->Damage = static_cast<float>(values[std::min(index, values.Count() - 1)]);
		co_await Strike(*spirit.Enemy, *hit);
	}
	// Also reached when the enemy is gone: the spirit then vanishes without a strike.
	const std::function<void(float)> shrink = [&](float part) {
		if (figure.IsThere())
			figure.Root().SetLocalScale(Vector3::One * (1 - part));
	};
	co_await RealLerpOfPlay(_model.SpiritDestroyDuration, shrink);
}

void ShadowStrikeSkill::ShowOn(UnitSkin& skin, const std::shared_ptr<const EffectPreset>& effect) const
{
	if (effect)
		skin.CreateAndPlayEffect(*effect);
}

// --- The end

void ShadowStrikeSkill::OnInterrupt()
{
	ShowOn(Unit().Skin(), _model.DissolveShadowEffect);
	Unit().Animator().InterruptToIdle(); // or his clip would go on, and might still switch to its camera
}

// Repeats what the release does at its end, for a skill that stops earlier. Strikes already
// started are not touched here.
void ShadowStrikeSkill::FinalizeSkill()
{
	_slowMotion.TakeBack();
	_trail = nullptr;
	_spirits.clear();
	Unit().Animator().AnimatorEvent(_model.DisableCameraEvent.View()); // needed if no spirit came to strike
	if (IThirdPersonCamera* camera = _cameras.PlayerCamera())
		camera->SetEnabledInput(true);
}

} // namespace rooftop
