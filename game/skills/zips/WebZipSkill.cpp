/*
 * Flies the hero to a zip point, where he perches or, with the button held and the boost learnt,
 * leaps on. The goal passes from IsAvailable through OnBeforeUse to the flight, and Goal() keeps
 * it up to date if its object moves. SkillSequence plays the clips while Fly runs beside it
 * through SpeedUp, FlyOn and Land; _isFlying tells the sequence when he has arrived. The point
 * scanner is off during the zip, and FinalizeSkill turns it on again.
 */
#include "game/skills/zips/WebZipSkill.h"

#include "base/events/SignalBus.h"
#include "base/maths/Quaternion.h"
#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/CustomAnalyticsSkillSignal.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AirMotion.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/units/IStatsStorage.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSignals.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WebZipSkillModel, ActiveSkillModel, LaunchCondition, IsOnPillar, IsOnAir, ShortDistance, WebLifetime,
	DoubleJumpAnimation, JumpAngle, JumpMinimalSpeed, JumpTrigger, WebShootSound, CameraBaseDamping, CameraZipDamping,
	WebZipAnimationKey, ZipVariants)
MAKES(WebZipSkillModel, WebZipSkill)

static constexpr AnimatorKey ZipState = "WebZipState"; // 0 while he flies, 1 when he has arrived

// A condition that isn't set counts as not fulfilled. So a model without LaunchCondition can't
// launch, and one without IsOnAir never picks an air variant.
static bool Holds(const Owned<IUnitCondition>& condition, const IUnit& unit) { return condition && condition->IsPassed(unit); }

// --- Beginning and end

bool WebZipSkill::IsAvailable(std::string_view family, ButtonState button)
{
	if (!CanBegin(family, button) || !Holds(_model.LaunchCondition, Unit()) || !_places.HasZipPoint()
		|| _places.IsEnemyZipPoint())
		return false;
	// Remembered here because SkillSequence clears the current point; the skill flies to what was
	// on offer when it was last found available.
	_offered = _places.CurrentZipPoint();
	return true;
}

// Takes every state of the button and merely notes it. MustLeapOn reads the latest one, so the
// player can change his mind during the flight.
bool WebZipSkill::TryContinue(ButtonState button)
{
	_button = button;
	return true;
}

void WebZipSkill::OnBeforeUse(ButtonState)
{
	_startSpeed = Unit().Body().Velocity().Length();
	// Takes the offer and empties it, so that an old point can't serve a second use. Without an
	// offer the goal stays empty, and OnUse completes the skill at once.
	_goal = std::exchange(_offered, {});
	_hasGoalMoved = false;
}

void WebZipSkill::OnUse(ButtonState)
{
	if (!_goal)
		return SkillComplete(); // there is no place to zip to
	Unit().CombatManager().ReactionManager().InterruptAll();
	_cameras.SetCameraDamping(CameraType::Game, _model.CameraZipDamping, true);
	_changes.SetGravity(Unit(), false);
	_changes.UseLayer(Unit(), LayerName::OutOfStage);
	_changes.SetIsTrigger(Unit());
	Unit().Events().Tell(WebZipStartedSignal{*this, _goal->Point, MovingGoal()});
	StartSkillSequence();
	_cameras.SetCamera(CameraType::WebSwing);
}

void WebZipSkill::FinalizeSkill()
{
	// Without a goal OnUse left before it touched the cameras, so there is nothing to restore.
	if (!_goal)
		return;
	_cameras.SetCameraDamping(CameraType::Game, _model.CameraBaseDamping, false);
	FaceHorizon();
	_scanner.Enable();
}

// --- Where to

bool WebZipSkill::IsGoalGone() const { return !_goal->Handle || !_goal->Handle->Transform().IsActiveInHierarchy(); }

// Null if the goal's object is gone or its handle isn't fixed; the stored point then serves alone.
SceneObject* WebZipSkill::MovingGoal() const
{
	return !IsGoalGone() && _goal->Handle->IsFixed() ? &_goal->Handle->Transform() : nullptr;
}

// Besides returning the point it updates it, so the flight asks again instead of keeping a copy.
// An object that has shifted by 0.3 leaves the point alone; from 0.5 on the point jumps to the
// object's position and follows it from then on, even if it comes back near the first place. Once
// the object is gone, the last known point remains.
Vector3 WebZipSkill::Goal()
{
	constexpr float Moved = 0.5f;
	if (IsGoalGone())
		_goal->Handle = nullptr; // a car that left comes back somewhere else
	const SceneObject* goal = MovingGoal();
	_hasGoalMoved |= goal && Distance(goal->Position(), _goal->Point) >= Moved;
	if (goal && _hasGoalMoved)
		_goal->Point = goal->Position();
	return _goal->Point;
}

float WebZipSkill::DistanceToGoal() { return Distance(Unit().Body().Position(), Goal()); }

const WebZipConfig* WebZipSkill::ChooseVariant()
{
	using enum WebZipType;
	// The limit itself is still short: with a ShortDistance of 10, a goal at exactly 10 takes a
	// short variant.
	const bool isShort = DistanceToGoal() <= _model.ShortDistance;
	WebZipType type = isShort ? ShortGround : LongGround;
	if (Holds(_model.IsOnAir, Unit()))
		type = isShort ? ShortAir : LongAir;
	else if (Holds(_model.IsOnPillar, Unit()))
		type = isShort ? ShortPillar : LongPillar;
	// If the model lacks the wanted variant, the one with the lowest type value steps in. Null
	// comes back just when there are no variants at all, and SkillSequence then ends before it
	// flies.
	if (const WebZipConfig* variant = _model.ZipVariants.Find(type))
		return variant;
	const auto first = std::ranges::min_element(_model.ZipVariants, {}, [](const auto& variant) { return variant.first; });
	return first == _model.ZipVariants.end() ? nullptr : &first->second;
}

// --- The way

Flow<> WebZipSkill::SkillSequence()
{
	_zip = ChooseVariant();
	if (!_zip)
		co_return;
	// The scanner goes off before the point is cleared, so that it doesn't offer a new one on the
	// way.
	_scanner.Disable();
	_places.ClearCurrentZipPoint();
	co_await Play<TurnToPositionState>(Goal());
	if (_zip->HasShootAnimation)
		co_await StartTrigger(_zip->WebShootAniamtion);

	// Set before Fly starts, because Fly itself clears it at the end. The flight runs beside the
	// clips below, so a long jump clip doesn't hold the hero back.
	_isFlying = true;
	Meanwhile(Fly());
	// An empty parameter name means that the variant has no such clip.
	if (!_zip->JumpAniamtion.ParameterName.empty())
		co_await StartTrigger(_zip->JumpAniamtion);
	if (_zip->FlyAniamtion.ParameterName.empty())
		ShowStyle();
	else
		Unit().Animator().SetTrigger(_zip->FlyAniamtion);
	co_await NextFrame();
	co_await Until([this] { return !_isFlying; });

	Unit().Body().SetVelocity(Vector3::Zero);
	FaceHorizon();
	if (MustLeapOn())
	{
		co_await LeapOn();
		co_return;
	}
	if (IsGoalGone())
		co_return; // he falls
	// The object that he stands on has to be known before he perches, so that a moving goal is his
	// walking surface.
	if (SceneObject* surface = MovingGoal())
	{
		Unit().State().SetWalkingSurface(*surface);
		co_await NextFrame();
	}
	Unit().State().Attributes().TryApply(UnitAttribute::OnPillar); // the skills that follow must see him perching
}

// The three parts share _speed and must keep this order: SpeedUp sets it, FlyOn covers the way
// with it, and Land derives its duration from it. The flag falls last, since SkillSequence waits
// for it.
Flow<> WebZipSkill::Fly()
{
	Unit().Animator().SetAnimatorFloat(ZipState, 0);
	co_await SpeedUp();
	co_await FlyOn();
	co_await Land();
	_isFlying = false;
}

// Flies towards the goal, but never past it, however long a frame takes.
Flow<> WebZipSkill::SpeedUp()
{
	IUnitBody& body = Unit().Body();
	// The direction is taken once. If the goal moves meanwhile, FlyOn aims anew from where this
	// part ends.
	const Vector3 way = (Goal() - body.Position()).Normalized();
	const float topSpeed = std::max(_zip->FlySpeed, _startSpeed);
	_speed = _startSpeed;
	for (float time = 0; time <= _zip->AccelerationDuration;)
	{
		co_await NextUpdate();
		time += FrameTime();
		_speed = _zip->AccelerationPattern.Evaluate(time / _zip->AccelerationDuration) * topSpeed;
		// Stops before a step that would reach the goal: at speed 40 and a frame of 0.05 seconds
		// the step is 2 metres, too much if 1.5 are left. The later parts then cover the rest.
		if (_speed * FrameTime() >= DistanceToGoal())
			break;
		body.SetVelocity(way * _speed);
		body.ApplyVelocity(FrameTime());
	}
	constexpr float Slowest = 1; // metres a second; without it he would never arrive
	_speed = std::max(_speed, Slowest);
}

Flow<> WebZipSkill::FlyOn()
{
	IUnitBody& body = Unit().Body();
	const Vector3 start = body.Position();
	// Leaves the last stretch to Land: with 20 metres to go and a CompleteFlyDistance of 5, this
	// part covers 15. If he is already nearer than that, the length is negative and the loop
	// doesn't run.
	const float length = DistanceToGoal() - _zip->CompleteFlyDistance;
	const Vector3 end = start + (Goal() - start).Normalized() * length;
	for (float way = 0; way < length;)
	{
		co_await NextUpdate();
		way += _speed * FrameTime();
		ShowArrival();
		body.ForceMoveTo(Lerp(start, end, way / length));
	}
}

Flow<> WebZipSkill::Land()
{
	IUnitBody& body = Unit().Body();
	const Vector3 start = body.Position();
	// 5 metres at speed 25 and a LandTimeScale of 1 take 0.2 seconds. SpeedUp keeps the speed at 1
	// or more, so this never divides by zero.
	const float duration = DistanceToGoal() / _speed * _zip->LandTimeScale;
	ShowStyle();
	FaceHorizon();
	for (float time = 0; time < duration;)
	{
		co_await NextUpdate();
		time += FrameTime();
		ShowArrival();
		// Asks for the goal in each update, so he lands on an object that is still moving, though
		// FlyOn aimed at where it was before.
		body.ForceMoveTo(Lerp(start, Goal(), _zip->LandingPattern.Evaluate(time / duration)));
	}
	// Puts him exactly on the goal, whatever the pattern gave last, and also when the landing had
	// no duration.
	body.Transform().SetPosition(Goal());
	Unit().Animator().SetAnimatorFloat(ZipState, 1);
}

void WebZipSkill::FaceHorizon() { Unit().Body().SetForward(Unit().Body().Forward()); }

void WebZipSkill::ShowStyle()
{
	const AnimatorKey style(_model.WebZipAnimationKey);
	// The id goes in before the trigger, so that the animator finds the right style when it
	// reacts.
	Unit().Animator().SetAnimatorInt(style.Then("Id"), _zip->FlyStyleId);
	Unit().Animator().ToggleTrigger(style);
}

// Blends from flying to perching over the last stretch: with a CompleteFlyDistance of 5 and 2
// metres left the value is 0.6. Whoever is about to leap on doesn't get this blend.
void WebZipSkill::ShowArrival()
{
	if (const float left = DistanceToGoal(); left <= _zip->CompleteFlyDistance && !MustLeapOn())
		Unit().Animator().SetAnimatorFloat(ZipState, 1 - left / _zip->CompleteFlyDistance);
}

// --- On from there

bool WebZipSkill::IsLaunchBoostEnabled() { return StatsStorage().GetStat(StatsUtility::WebZipLaunchBoost) > 0; }

// Whoever lets go of the button perches, even if he has learnt to leap on.
bool WebZipSkill::MustLeapOn() { return IsLaunchBoostEnabled() && _button == ButtonState::Hold; }

// Leaps on from the goal. From now on walls stop the hero again.
Flow<> WebZipSkill::LeapOn()
{
	constexpr float UpSpeed = 9, AheadSpeed = 11, AtLeast = 0.5f;
	Unit().Events().Tell(CustomAnalyticsSkillSignal{CustomAnalyticsSkillEventType::KorvexLaunchBoost});
	_changes.UseLayer(Unit(), LayerName::Player);
	// A clip shorter than half a second still gives the leap half a second.
	const float duration = std::max(Unit().Animator().SetTrigger(_model.DoubleJumpAnimation), AtLeast);
	TakeOff(Unit(), UpSpeed, AheadSpeed);
	Meanwhile(ApplyGravityUntil(Unit(), [this] { return IsRunning(); }));
	for (float time = 0; time <= duration; time += FrameTime())
	{
		ResetSkinLookDirection(Unit());
		co_await NextUpdate();
		// Looked at before the hero is moved, so a wall ends the leap without another push into
		// it.
		if (Unit().Detector().HasWallForward())
			co_return;
		FlyForward(Unit());
	}
}

// Called by an event of the clip, beside the sequence. He keeps his speed from before the zip if
// that is higher than the minimum: 6 against a JumpMinimalSpeed of 10 gives 10. Gravity returns
// first, and the velocity is his forward direction turned by JumpAngle about his right axis.
void WebZipSkill::JumpOut()
{
	const float speed = std::max(_startSpeed, _model.JumpMinimalSpeed);
	const SceneObject& body = Unit().Body().Transform();
	_changes.SetGravity(Unit(), true);
	Unit().Body().SetVelocity(Quaternion::FromAxis(body.Right(), -_model.JumpAngle) * Unit().Body().Forward() * speed);
	Meanwhile(MoveOn(0.1f));
}

// Setting the velocity doesn't carry the body along by itself here; each update applies it, for
// about the given time.
Flow<> WebZipSkill::MoveOn(float seconds)
{
	for (float time = 0; time <= seconds; time += FrameTime())
	{
		co_await NextUpdate();
		Unit().Body().ApplyVelocity(FrameTime());
	}
}

// --- What its clips tell

void WebZipSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::WebSpawn)
	{
		GlobalAudioPlayer::PlaySFX(_model.WebShootSound);
		// Both hands shoot. A web to a moving goal is tied to the object, otherwise it goes to the
		// stored point.
		for (const HumanBone hand : {HumanBone::LeftHand, HumanBone::RightHand})
			if (SceneObject* goal = MovingGoal())
				ShootWeb(_webs, Unit(), hand, *goal, _model.WebLifetime, &_zip->WebData);
			else
				ShootWeb(_webs, Unit(), hand, _goal->Point, _model.WebLifetime, &_zip->WebData);
	}
	if (event == _model.JumpTrigger)
		JumpOut();
}

} // namespace rooftop
