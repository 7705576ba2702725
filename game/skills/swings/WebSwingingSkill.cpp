/*
 * Runs a web swing as a loop in one sequence: fall until a point is found, swing on it, let go,
 * and fall again. During a swing two loops share the pendulum: `ApplyForces` works out its forces,
 * and `Swing` moves the hero and drives the animation. `_point` has to be set before a swing, and
 * the pendulum is made from it; both are dropped before the release plays. The loops poll the
 * button that `TryContinue` stores, while landing and walls interrupt the skill. `FinalizeSkill`
 * then clears what a broken-off swing has left.
 */
#include "game/skills/swings/WebSwingingSkill.h"

#include "base/maths/Quaternion.h"
#include "engine/animation/HumanBone.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/core/GameTime.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/MovementUtility.h"
#include "game/skills/SwingDebugSettings.h"
#include "game/skills/steps/AirMotion.h"
#include "game/skills/swings/ReleaseSwingState.h"
#include "game/skills/swings/WebSwingingSkillModel.h"
#include "game/skills/traversal/JumpSkill.h"
#include "game/units/ISoundSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/rendering/Gizmos.h"

namespace rooftop {

WebSwingingSkill::WebSwingingSkill(IUnit& unit, const WebSwingingSkillModel& model, std::shared_ptr<IActiveSkill> startJump,
	const IConfigProviderService& configs, IWebPositionProvider& places, IWebSpawner& webs, ICameraManager& cameras,
	const SwingDebugSettings& switches)
	: AbstractActiveSkill(unit, model, configs), _model(model), _startJump(std::move(startJump)), _places(places),
	  _webs(webs), _cameras(cameras), _switches(switches), _angleKey(model.SwingAngleStateKey) {}

bool WebSwingingSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// A model without a condition leaves the choice to `CanBegin` alone.
	return CanBegin(family, button) && (!_model.RunSkillCondition || _model.RunSkillCondition->IsPassed(Unit()));
}

// Remembers the button, and lets others use it too.
bool WebSwingingSkill::TryContinue(ButtonState button)
{
	// The sequence polls this value, so letting go takes effect at its next check, not within this
	// call.
	_button = button;
	return false;
}

bool WebSwingingSkill::IsOnGround() const { return Unit().State().IsOnGround(); }
bool WebSwingingSkill::IsRising() const { return Unit().Body().Velocity().y > _model.MaxYVelocityCondition; }

// --- Beginning and end

void WebSwingingSkill::OnBeforeUse(ButtonState)
{
	_isOnPillar = Unit().State().Attributes().Has(UnitAttribute::OnPillar);
	// `OnUse` puts this velocity back, so that he goes into the jump or the swing with the speed
	// he had.
	_velocity = Unit().Body().Velocity();
}

void WebSwingingSkill::OnUse(ButtonState)
{
	Unit().CombatManager().ReactionManager().InterruptAll();
	if (SimpleBlobShadow* shadow = Unit().Shadow())
		shadow->ChangeVisibility(false);
	// `FinalizeSkill` keeps the point, so one left from a broken-off swing has to go here.
	// `_lastHand` stays, and the hands go on alternating from one use to the next.
	_point.reset();
	_button = UseTrigger();
	Unit().Body().SetVelocity(_velocity);
	// Ends the skill when he lands during a fall or a release. Being on the ground is not enough,
	// since the skill may begin there; the attribute has to be set too.
	_landing = Unit().State().Attributes().OnAttributesChanged().Subscribe([this] {
		if (IsOnGround() && Unit().State().Attributes().Has(UnitAttribute::PlayingWebJumpAnimation))
			Interrupt();
	});
	StartSkillSequence();
}

void WebSwingingSkill::FinalizeSkill()
{
	// Ended first, so that attribute changes during the cleanup can't call `Interrupt` again.
	_landing.End();
	_pendulum.reset();
	LetGoOfWebs();
	if (SimpleBlobShadow* shadow = Unit().Shadow())
		shadow->ChangeVisibility(true);
}

// --- The way

Flow<> WebSwingingSkill::SkillSequence()
{
	if (IsOnGround())
	{
		co_await JumpOffGround();
		FindPoint();
	}
	_changes.Apply(Unit(), UnitAttribute::WebSwinging);
	do
	{
		co_await FallToNextPoint();
		// The fall also ends when the button is let go or he lands, and it may wait a frame after
		// finding a point, so all three are checked again.
		if (_button == ButtonState::Release || IsOnGround() || !_point)
			co_return;
		_cameras.SetCamera(CameraType::WebSwing);
		// Kept apart from the point, which is reset before `FindPoint` needs to know the hand.
		_lastHand = _point->Hand;
		co_await Swing();
		// Read before the pendulum is reset, because the release chooses its velocity and
		// animation by this angle.
		const float angle = _pendulum->Angle();
		_pendulum.reset();
		_point.reset();
		LetGoOfWebs();
		// Without `AutoSwinging` the loop ends after this release, so one use gives one swing.
		co_await Play<ReleaseSwingState>(_model, angle, Unit().Body().Velocity());
	} while (_button != ButtonState::Release && _model.AutoSwinging && !IsOnGround());
}

Flow<> WebSwingingSkill::JumpOffGround()
{
	IUnitBody& body = Unit().Body();
	Unit().State().Attributes().TryRemove(UnitAttribute::ForceMoving); // needed if he breaks off a dash
	_cameras.SetCamera(CameraType::WebSwing);
	if (_isOnPillar)
		body.SetVelocity(body.Velocity() + body.Forward() * _model.JumpFromPillarSpeed);
	_startJump->Use(ButtonState::None, {});
	// The jump is a skill of its own with its own sequence, so its status is polled here.
	co_await Until([this] { return _startJump->Status() != SkillStatus::Running; });
	Unit().State().Attributes().TryApply(UnitAttribute::UsingSkill); // again, since the end of the jump has removed it

	Meanwhile(ApplyGravityUntil(Unit(), [this] { return IsRising(); }));
	// The jump may be over while he still rises too fast to swing. With a limit of 2 he is steered
	// on at 5 metres a second upwards, and the loop ends at 2.
	while (IsRising())
	{
		TryStartWallRunning();
		// The wall check may just have interrupted the skill, so this comes before he is moved
		// again.
		co_await UnlessStopped();
		SteerInAir(Unit(), Unit().State().MoveDirection(), _model.JumpModel->RotateSpeed, _model.JumpModel->JoystickExtraSpeed);
		FlyForward(Unit());
		co_await NextFrame();
	}
}

// The hero falls until there is something to swing on.
Flow<> WebSwingingSkill::FallToNextPoint()
{
	UnitChanges falling;
	bool isFalling = false;
	while (_button != ButtonState::Release && !IsOnGround())
	{
		// Searches anew in each frame until something is found; a point that is already there is
		// kept.
		if (!_point && !IsRising())
			FindPoint();
		if (_point && !IsRising())
			break;
		// The exchange lets the attribute be applied only in the first frame without a point.
		if (!std::exchange(isFalling, true))
			falling.Apply(Unit(), UnitAttribute::PlayingWebJumpAnimation);
		co_await NextFrame();
	}
	// If a point was there at once, nothing was applied, and the swing begins without this extra
	// frame.
	if (isFalling)
	{
		falling.TakeBack();
		co_await NextFrame();
	}
}

void WebSwingingSkill::FindPoint()
{
	// Asks for the hand that did not hold the last web. `_lastHand` starts as left, so the first
	// request is for the right.
	const WebSwingHand other = _lastHand == WebSwingHand::Left ? WebSwingHand::Right : WebSwingHand::Left;
	// A failed search leaves `_point` as it was.
	if (const auto found = _places.GetPointForSwinging(Unit().Body(), other, Unit().State().PureStickDirection()))
		_point = found;
}

Flow<> WebSwingingSkill::Swing()
{
	PickUpSpeed();
	// Otherwise the best speed of a faster swing before could end this one in its first frame.
	_bestSpeed = 0;
	_pendulum.emplace(Unit(), _point->Position, _model, _switches);
	// Counts down the web's animation. At 0.3 seconds the swing's animation waits that long; at 0
	// it starts in the first frame.
	float untilAnimation = ShootWebs();
	bool isAnimated = false;
	// Started after the pendulum is made, since `KeepsSwinging` is false without one and the
	// forces would stop at once.
	Meanwhile(ApplyForces());
	for (;;)
	{
		// The check may interrupt the skill itself, so its result is used only after
		// `UnlessStopped`.
		const bool swings = KeepsSwinging();
		co_await UnlessStopped();
		if (!swings)
			co_return;
		const float step = FrameTime();
		_pendulum->UpdatePosition(step, Look(), Unit().State().MoveDirection());
		TurnToVelocity(_model.RotationSpeed * step);
		if (_switches.DrawPathTrail)
			DrawPathTrail();
		// The shown angle follows the real one at a limited speed: at 90 degrees a second and a
		// step of 0.02 it moves by at most 1.8 degrees.
		if (isAnimated)
			ShowAngle(MoveTowards(_shownAngle, _pendulum->Angle(), _model.AnimationAngleSpeed * step));
		else if (untilAnimation -= step; untilAnimation <= 0)
		{
			isAnimated = true;
			StartSwingAnimation();
		}
		co_await NextFrame();
	}
}

// Runs in each frame before the hero is moved.
Flow<> WebSwingingSkill::ApplyForces()
{
	for (;;)
	{
		// Checked in each pass, because `SkillSequence` may have reset the pendulum during the
		// wait.
		const bool swings = KeepsSwinging();
		co_await UnlessStopped();
		if (!swings)
			co_return;
		_pendulum->CalculateForces(FrameTime(), Unit().State().StickDirection());
		co_await NextUpdate();
	}
}

void WebSwingingSkill::PickUpSpeed()
{
	IUnitBody& body = Unit().Body();
	const Vector3 velocity = _model.ResetSpeed ? Vector3::Zero : body.Velocity() * _model.SwingInitialSpeedScale;
	// Raises a slow start to the minimum and keeps its direction. With a scale of 1.3 and a
	// minimum of 8, a speed of 5 becomes 6.5 and then 8, while 10 becomes 13 and stays.
	body.SetVelocity(
		velocity.Length() > _model.VelocityMinimal ? velocity : velocity.Normalized() * _model.VelocityMinimal);
}

// False if the hero should let go. It may also end the skill, when he runs on along a wall.
bool WebSwingingSkill::KeepsSwinging()
{
	// The order matters: `IsSwungOut` reads the pendulum, so that is tested before, and the wall
	// comes last because it ends the skill.
	return IsRunning() && _pendulum && _button != ButtonState::Release && !IsSwungOut() && !TryStartWallRunning();
}

bool WebSwingingSkill::IsSwungOut()
{
	const float speed = Unit().Body().Velocity().Length();
	_bestSpeed = std::max(speed, _bestSpeed);
	// With a best speed of 20 and a part of 0.9, he lets go once he is down to 18. A swing still
	// at its best speed is not ended by this, even at 0.
	return _model.AutoSwinging
		&& (_pendulum->Angle() >= _model.AngleForAutoWebSwinging
			|| (speed < _bestSpeed && speed <= _bestSpeed * _model.SpeedDecreeseForAutoWebSwinging));
}

bool WebSwingingSkill::TryStartWallRunning()
{
	IUnitAttributesState& attributes = Unit().State().Attributes();
	if (!IsRunning() || _button != ButtonState::Hold || !Unit().Movement().Settings().Stats.EnableWallRunning
		|| attributes.Has(UnitAttribute::WallRunningDisabled))
		return false;
	const auto wall = Unit().Detector().IsAvailableWallRunning();
	if (!wall || !IsWalkable(*wall))
		return false;
	// The skill does not run along the wall itself: it marks the unit and ends.
	attributes.TryApply(UnitAttribute::BeginWallRunning);
	Interrupt();
	return true;
}

Vector3 WebSwingingSkill::Look() const
{
	const Camera* camera = _cameras.MainCamera();
	return camera ? camera->Object().Forward() : Unit().Body().Forward();
}

void WebSwingingSkill::TurnToVelocity(float maxDegrees)
{
	const Vector3 way = Unit().Body().HorizontalVelocity();
	SceneObject& body = Unit().Body().Transform();
	// Only the horizontal way counts, so he doesn't tip over with the rope; without one there is
	// no direction to turn to.
	if (!Vector2Utility::IsZero(way))
		body.SetRotation(RotateTowards(body.Rotation(), Quaternion::Look(way), maxDegrees));
}

// --- What is seen of it

void WebSwingingSkill::DrawPathTrail() const
{
	const Vector3 place = Unit().Body().Position();
	// One short mark a frame; together they show the path.
	Gizmos::Current().DrawLine({place, place - Vector3::Up * 0.1f}, {1, 0, 1, 1}, _switches.PathTrailDuration);
}

float WebSwingingSkill::ShootWebs()
{
	const bool isRight = _point->Hand == WebSwingHand::Right;
	const float duration = _model.ShowWebSpawnAnimation
		? Unit().Animator().SetTrigger(isRight ? _model.RightHandWebRelease : _model.LeftHandWebRelease)
		: 0;
	if (const auto& effect = isRight ? _model.WebShootRightHandEffect : _model.WebShootLeftHandEffect)
		Unit().Skin().CreateAndPlayEffect(*effect);
	GlobalAudioPlayer::PlaySFX(_model.WebShootSound);
	Unit().Sounds().PlaySwingSound();
	SceneObject* hand = Unit().Skin().GetBone(isRight ? HumanBone::RightHand : HumanBone::LeftHand);
	// Without a hand bone no web is seen, but the swing goes on, as it needs only the point.
	for (const MathWebConfig& config : _model.WebSet)
		if (const Ref<IWebRenderer> web = hand ? _webs.Spawn(config) : Ref<IWebRenderer>())
		{
			web->Shoot(*hand, _point->Position);
			_shot.push_back(web);
		}
	return duration;
}

void WebSwingingSkill::LetGoOfWebs()
{
	Unit().Sounds().StopSwingSound();
	for (const Ref<IWebRenderer>& web : _shot)
		if (web)
			web->Destroy(_model.WebLifetime);
	// `FinalizeSkill` calls this again after a normal release, and must not find the same webs.
	_shot.clear();
}

void WebSwingingSkill::StartSwingAnimation()
{
	// Set without smoothing, since `_shownAngle` still holds the angle of an earlier swing.
	ShowAngle(_pendulum->Angle());
	const WebSwingAnimationConfig* animation = _model.GetSwingAnimation(_point->Hand);
	if (!animation)
		return;
	// The variant's id is set before the trigger that starts it.
	Unit().Animator().SetAnimatorInt(AnimatorKey(_model.WebSwingAnimationTriggerIdKey), animation->AnimatorTriggerId);
	Unit().Animator().ToggleTrigger(AnimatorKey(_model.WebSwingAnimationTriggerKey));
}

void WebSwingingSkill::ShowAngle(float angle)
{
	_shownAngle = angle;
	Unit().Animator().SetAnimatorFloat(_angleKey, angle);
}

} // namespace rooftop
