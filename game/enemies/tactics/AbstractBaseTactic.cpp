/*
 * Gives the tactics their common means: a time limit, walking to a point, and a turn towards the
 * target that runs as a flow over many frames. PlaceTactic builds a cycle on top of them, in which
 * he chooses a place, walks there and rests. Its full update drives the cycle, while the light one
 * only keeps a resting enemy still. Enter sets the time limit and so has to come before IsComplete
 * is asked; Exit breaks off a turn that is still going on.
 */
#include "game/enemies/tactics/AbstractBaseTactic.h"

#include "base/random/RandomUtility.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/NavMeshMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

AbstractBaseTactic::AbstractBaseTactic(EnemyController& enemy, const AbstractBaseTacticConfig& config)
	: _enemy(enemy), _config(config), _flows(enemy)
{
}

IUnit& AbstractBaseTactic::Unit() const { return _enemy.Unit(); }

void AbstractBaseTactic::Enter() { _completeTime = GameTime() + RandomUtility::GetRandom(_config.ExecuteDuration); }

void AbstractBaseTactic::Exit()
{
	// A turn that is stopped never reaches its own last line, so the animator has to be reset
	// here.
	if (!IsTurning())
		return;
	_flows.Stop();
	ShowTurn(false);
}

bool AbstractBaseTactic::IsComplete() const { return GameTime() >= _completeTime; }

void AbstractBaseTactic::OnUpdate()
{
	if (IUnit* target = _enemy.Target())
		OnUpdate(*target);
}

// --- Walking

bool AbstractBaseTactic::IsRun() const
{
	if (_config.MoveSpeed == MoveSpeed::Default)
		return Unit().Movement().Settings().Stats.RunByDefault;
	return _config.MoveSpeed == MoveSpeed::Run;
}

// As for all walks, the squared distance must be at most the unit's radius.
bool AbstractBaseTactic::IsReachedPoint(const Vector3& point) const
{
	// Height is left out. A radius of 0.25 is reached from 0.5 away, since 0.5 squared is 0.25.
	const Vector2 way = Vector2Utility::ToHorizontalVector2(point - Unit().Body().Position());
	return way.SquaredLength() <= Unit().Body().Radius();
}

void AbstractBaseTactic::TryReachPoint(const IUnit& target, const Vector3& point)
{
	NavMeshMovement& movement = _enemy.EnemyMovement();
	movement.GetNextAgentPosition(point);
	if (!movement.IsPathComplete())
		Unit().Movement().TrySlowStop();
	else if (_config.LookAtTarget)
		movement.MoveAndLook(point, target.Body().Position(), IsRun());
	else
		movement.Move(point, IsRun());
}

// --- Looking at the target

void AbstractBaseTactic::StandAndLook(IUnit& target)
{
	// TrySlowStop is asked first, so he slows down even if he isn't to look at the target; a turn
	// waits until it returns true.
	if (!Unit().Movement().TrySlowStop() || !_config.LookAtTarget || IsTurning())
		return;
	// If turns start at 30 degrees and stop at 5, a target 20 degrees off starts none, but a turn
	// begun at 40 goes on down to 5.
	if (std::abs(GetAngleToTarget(target)) >= _config.AngleToStartRotate)
		_turn = _flows.Start(RotateToTarget(target, RandomUtility::GetRandom(_config.RotateToTargetDelay)));
}

float AbstractBaseTactic::GetAngleToTarget(const IUnit& target) const
{
	const IUnitBody& body = Unit().Body();
	const Vector3 way = Vector2Utility::SetYAxis(target.Body().Position() - body.Position(), 0);
	const float angle = Angle(body.Forward(), way);
	// Angle gives no side, so the right-hand axis decides the sign: a target straight to the left
	// gives -90.
	return Dot(body.Transform().Right(), way) < 0 ? -angle : angle;
}

void AbstractBaseTactic::ShowTurn(bool isTurning) const
{
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::RotationEnabled, isTurning);
}

Flow<> AbstractBaseTactic::RotateToTarget(Ref<IUnit> target, float delay)
{
	// The turn is already pending during the delay, which keeps StandAndLook from starting a
	// second one.
	co_await Seconds(delay);
	ShowTurn(true);
	Unit().Animator().ToggleTrigger(UnitAnimatorUtility::RotationStartTrigger);
	// Checked again after each frame, as the target can vanish while the flow waits.
	while (target)
	{
		const float angle = GetAngleToTarget(*target);
		if (std::abs(angle) <= _config.AngleToStopRotate)
			break;
		// RotateStep is the turn per 0.05 seconds: 5 means 100 degrees a second, or 2 in a frame
		// of 0.02 seconds. The angle that is left caps it, so he doesn't turn past the target.
		const float step = std::min(_config.RotateStep / 0.05f * FrameTime(), std::abs(angle));
		const Quaternion turn = Quaternion::FromAxis(Vector3::Up, angle < 0 ? -step : step);
		Unit().Body().SetForward(turn * Unit().Body().Forward());
		// With an AnimationRotateAngle of 90, a target 45 degrees to the left gives -0.5; beyond
		// 90 the pace stays at 1 or -1.
		const float pace = std::clamp(angle / _config.AnimationRotateAngle, -1.0f, 1.0f);
		Unit().Animator().SetAnimatorFloat(UnitAnimatorUtility::RotateDirection, pace);
		co_await NextFrame();
	}
	ShowTurn(false);
}

// --- Places

void PlaceTactic::Enter()
{
	AbstractBaseTactic::Enter();
	_place.reset();
	_isResting = IsPausing();
}

void PlaceTactic::OnUpdate(IUnit& target)
{
	if (_isResting && !IsRested(target))
		return StandAndLook(target);
	// A finished rest leads straight on to choosing a place and walking, in the same update.
	_isResting = false;
	if (!_place || !IsGoodPlace(*_place, target))
		_place = Enemy().EnemyMovement().ValidatePoint(ChoosePlace(target));
	if (!IsReachedPoint(*_place))
		return TryReachPoint(target, *_place);
	// Forgets the place, so that a new one is chosen after the rest.
	_place.reset();
	_isResting = true;
	BeginRest();
}

void PlaceTactic::OnLightUpdate()
{
	if (_isResting)
		Unit().Movement().TrySlowStop();
}

} // namespace rooftop
