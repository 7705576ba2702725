/*
 * Takes a unit through a dodge: OnUse settles where it goes and whether it runs into an enemy,
 * then SkillSequence plays the matching clip for a set time. The movement hangs on the clip's
 * events: StartMove begins Slide, StopMove ends it, and StopEvasion can complete the skill before
 * the time is up. The choice is kept in _direction, _way, _speed, _isInAir and _selectedTarget,
 * which the later steps read, so ChooseDirection has to come before StartSkillSequence.
 */
#include "game/skills/defence/EvadeSkill.h"

#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "base/random/RandomUtility.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(EvadeAnimationsPack, BackEvadeAnimation, ForwardEvadeAnimation, LeftEvadeAnimation, RightEvadeAnimation)
DESCRIBE(EvadeDirectionConfig, Angle, GroundAnimation, AirAnimation, Direction, Speed)
DESCRIBE_DERIVED(EvadeSkillModel, ActiveSkillModel, EvadeType, MoveSpeed, MaxSpeed, SkillDuration, ForwardEvadeChance,
	ForwardEvadeTargetReaction, ForwardEvadeTargetAnimation, AngleEvasions, RandomDirections, GroundedAnimations,
	AirAnimations)
MAKES(EvadeSkillModel, EvadeSkill)

// --- Where to

void EvadeSkill::OnUse(ButtonState)
{
	TryInitTarget(nullptr);
	ResetSkinLookDirection(Unit());
	// Read once, so that the clip, the speed and the choice of enemy agree even if the unit lands
	// during the dodge.
	_isInAir = !Unit().State().IsOnGround();
	_speed = _model.MoveSpeed;
	const float chance = RandomServiceProvider::GetDefault()->Range(0.0f, 1.0f);
	IUnit* target = FoundTarget();
	// An enemy is run into only from the ground. With ForwardEvadeChance 0.3, a draw of 0.25
	// selects him and a draw of 0.4 doesn't.
	_selectedTarget = target && !_isInAir && chance <= _model.ForwardEvadeChance ? Ref<IUnit>(*target) : Ref<IUnit>();
	if (ChooseDirection())
		StartSkillSequence();
	else
		SkillComplete();
}

// False means that there is nowhere to go: the direction isn't steered, no enemy is selected and
// RandomDirections is empty. OnUse then completes the skill without its sequence.
bool EvadeSkill::ChooseDirection()
{
	if (_model.EvadeType == EvasionType::InputDirectionBased)
	{
		ChooseByInput();
		return true;
	}
	if (!_selectedTarget && _model.RandomDirections.IsEmpty())
		return false;
	_direction = _selectedTarget ? EvadeDirection::Forward : RandomUtility::GetRandom(_model.RandomDirections);
	const SceneObject& body = Unit().Body().Transform();
	switch (_direction)
	{
		case EvadeDirection::Forward: _way = body.Forward(); break;
		case EvadeDirection::Back: _way = -body.Forward(); break;
		case EvadeDirection::Left: _way = -body.Right(); break;
		case EvadeDirection::Right: _way = body.Right(); break;
	}
	return true;
}

void EvadeSkill::ChooseByInput()
{
	// Stands when the stick is at rest or no range fits. The speed is then that of the first
	// forward entry, or MoveSpeed from OnUse if there is none.
	_direction = EvadeDirection::Forward;
	if (const EvadeDirectionConfig* ahead = FindEvasion(_direction))
		_speed = ahead->Speed;
	const Vector2 stick = _inputManager.Input().Value();
	const IThirdPersonCamera* camera = _cameraManager.PlayerCamera();
	const Vector2 input = CameraUtility::ConvertToCameraDirection(stick, camera ? camera->Forward() : Vector2::Up);
	const Vector3 forward = Unit().Body().Forward();
	// Normalized, so that a stick tilted halfway dodges as fast as one tilted fully.
	_way = Vector2Utility::IsZero(input) ? forward : Vector2Utility::ToVector3(input).Normalized();
	if (Vector2Utility::IsZero(input))
		return;
	// The stick's side gives the sign: 90 degrees off with stick.x at -0.7 becomes -90, so left
	// and right can have ranges of their own.
	const float angle = Angle(_way, forward) * (stick.x < 0 ? -1.0f : 1.0f);
	const auto fitting = std::ranges::find_if(_model.AngleEvasions,
		[&](const EvadeDirectionConfig& evasion) { return Vector2Utility::IsBetween(evasion.Angle, angle); });
	if (fitting == _model.AngleEvasions.end())
		return;
	_direction = fitting->Direction;
	_speed = fitting->Speed;
}

const EvadeDirectionConfig* EvadeSkill::FindEvasion(EvadeDirection direction) const
{
	const auto found = std::ranges::find(_model.AngleEvasions, direction, &EvadeDirectionConfig::Direction);
	return found == _model.AngleEvasions.end() ? nullptr : &*found;
}

AnimatorTriggerInfo EvadeSkill::Animation() const
{
	if (_direction == EvadeDirection::Forward && _selectedTarget)
		return _model.ForwardEvadeTargetAnimation;
	const EvadeAnimationsPack& pack = _isInAir ? _model.AirAnimations : _model.GroundedAnimations;
	if (_model.EvadeType == EvasionType::InputDirectionBased)
	{
		const EvadeDirectionConfig* evasion = FindEvasion(_direction);
		return !evasion ? pack.ForwardEvadeAnimation : _isInAir ? evasion->AirAnimation : evasion->GroundAnimation;
	}
	switch (_direction)
	{
		case EvadeDirection::Back:
			return pack.BackEvadeAnimation;
		case EvadeDirection::Left:
			return pack.LeftEvadeAnimation;
		case EvadeDirection::Right:
			return pack.RightEvadeAnimation;
		default:
			return pack.ForwardEvadeAnimation;
	}
}

// --- The dodge

Flow<> EvadeSkill::SkillSequence()
{
	_changes.Apply(Unit(), UnitAttribute::Evading);
	_changes.SetGravity(Unit(), false);
	if (_direction == EvadeDirection::Forward && _selectedTarget)
		co_await RunIntoTarget();
	const float duration = Unit().Animator().SetTrigger(Animation());
	// A clip of 0.8 seconds with SkillDuration 0.5 ends the dodge after 0.4, unless StopEvasion
	// comes sooner.
	co_await Seconds(duration * _model.SkillDuration);
}

Flow<> EvadeSkill::RunIntoTarget()
{
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.UseLayer(*_selectedTarget, LayerName::Skill);
	Unit().Movement().LookAtTarget(_selectedTarget->Body().Position(), true);
	_selectedTarget->Movement().StopMove();
	co_await NextFrame();
	// Asked again, since the enemy may be gone after the wait of a frame.
	if (_selectedTarget)
		_selectedTarget->CombatManager().TakeHit(ConstructDamage(_model.ForwardEvadeTargetReaction));
	co_await NextFrame();
}

// StartMove is ignored while MoveSpeed is 0, even if the chosen entry of AngleEvasions has a
// Speed.
void EvadeSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::StartEvasion)
		_changes.Apply(Unit(), UnitAttribute::Evading);
	else if (event == AnimatorEventsConfig::StopEvasion)
		SkillComplete();
	else if (event == AnimatorEventsConfig::StartMove && _model.MoveSpeed > 0)
	{
		_slide.Stop();
		_slideTask = _slide.Start(Slide());
	}
	else if (event == AnimatorEventsConfig::StopMove)
	{
		if (Unit().State().IsOnGround())
			Unit().Skin().ShowDustEffectLand();
		StopSlide();
	}
}

// The speed of the slide is added to the unit's own.
Vector3 EvadeSkill::SlideVelocity() const
{
	const Vector3 now = Unit().Body().Velocity();
	// On the ground the velocities are added as vectors, in the air only their lengths are, along
	// _way. With _speed 6 and the unit moving level at 4 against _way, the slide goes at 2 on the
	// ground and at 10 in the air.
	const Vector3 velocity = _isInAir ? _way * (_speed + now.Length()) : _way * _speed + now;
	const Vector3 level = Vector2Utility::SetYAxis(velocity, 0);
	return level.Length() > _model.MaxSpeed ? level.Normalized() * _model.MaxSpeed : level;
}

Flow<> EvadeSkill::Slide()
{
	// Taken once, before the loop: SlideVelocity adds the body's own velocity, which the loop
	// sets, so asking again each frame on the ground would speed the unit up until MaxSpeed.
	const Vector3 velocity = SlideVelocity();
	while (IsRunning())
	{
		Unit().Body().SetVelocity(velocity);
		Unit().Body().ApplyVelocity(FrameTime());
		if (_selectedTarget)
			_selectedTarget->Movement().StopMove();
		co_await NextFrame();
	}
}

// A unit that is still in the air then falls and lands. Heroes fall by their movement, so that their buttons work.
void EvadeSkill::StopSlide()
{
	if (!_slideTask.IsPending())
		return;
	_slide.Stop();
	if (Unit().Team() != UnitType::Player && !Unit().State().IsOnGround() && !Unit().State().FloatInAir())
		Unit().CombatManager().ReactionManager().TryStart(Make<GravityLandReactionData>());
}

void EvadeSkill::FinalizeSkill()
{
	if (Unit().State().IsOnGround())
		Unit().Body().SetVelocity(Vector3::Zero);
	Unit().State().Attributes().TryRemove(UnitAttribute::Invulnerable); // whoever gave it
	_selectedTarget = {};
	// Needed for a dodge that ends before StopMove: a unit in the air gets its landing reaction
	// from here.
	StopSlide();
}

} // namespace rooftop
