/*
 * Throws shields one after another, a throw for each wish of the player, at enemies in turn or at
 * a car. Each round of the sequence turns the unit, starts the clip and chooses the next target;
 * the clip's event makes the actual throw in between. TryContinue records a press in
 * _isNextWanted, and _flight tells the sequence whether the latest shield is still on its way.
 */
#include "game/skills/ranged/ShieldRainSkill.h"

#include "base/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/core/GameTime.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"

#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(ShieldRainSkillModel, ThrowShieldSkillModel, SkillDurationScale, AllowContinueAfter, ChargesCount,
	ShieldSpeedInSlowMotion, CurvePathMultipliers)
MAKES(ShieldRainSkillModel, ShieldRainSkill)

void ShieldRainSkill::OnUse(ButtonState)
{
	// The press that starts the skill stands for the first throw.
	_isNextWanted = true;
	_throws = 0;
	_selectedTarget = FoundTarget();
	TryInitTarget(_selectedTarget.Get());
	StartSkillSequence();
}

// A press counts until the last shield is back.
bool ShieldRainSkill::TryContinue(ButtonState button)
{
	// Presses too early in a clip are refused, so quick tapping doesn't ask for the next throw at
	// once.
	if (!IsAmong(button, UseTrigger()) || GameTime() < _nextCountsFrom)
		return false;
	_isNextWanted = true;
	return true;
}

Flow<> ShieldRainSkill::SkillSequence()
{
	while (CanThrow())
	{
		TurnToAim();
		// Cleared before the waits, so a press during this throw is kept for the next one.
		_isNextWanted = false;
		co_await NextFrame();
		const float duration = Unit().Animator().SetTrigger(_model.AnimatorTriggerInfo);
		// With a clip of 2 seconds, an AllowContinueAfter of 0.5 and a SkillDurationScale of 0.8,
		// presses count from 1 second on and the round goes on after 1.6.
		_nextCountsFrom = GameTime() + duration * _model.AllowContinueAfter;
		co_await Seconds(duration * _model.SkillDurationScale);
		ChooseNextTarget();
		// Ends on whichever comes first, a further throw or the end of the flight; the loop's
		// condition then tells which it was.
		co_await Until([this] { return CanThrow() || !_flight.IsPending(); });
	}
	Log::Current().Write(LogType::Log, "Skill complete shield");
}

void ShieldRainSkill::TurnToAim() const
{
	const IUnit* found = FoundTarget();
	const SceneObject* aim = nullptr;
	if (_car)
		aim = *_car ? &(*_car)->Body() : nullptr;
	else if (found)
		aim = &found->Body().Transform();
	// A unit in the air or with its aim too far aside keeps its direction.
	if (aim && std::abs(GetAngleTo(Unit(), aim->Position())) < _model.LookAtAngle && Unit().State().IsOnGround())
		Unit().Movement().LookAtTarget(aim->Position(), true);
}

void ShieldRainSkill::ChooseNextTarget()
{
	++_throws;
	if (_car) // a car needs only one throw
	{
		// Counts all the charges as used.
		_throws = _model.ChargesCount;
		return;
	}
	std::vector<Ref<IUnit>> alive;
	for (const Ref<IUnit>& target : FoundTargets())
		if (target && !target->State().Attributes().HasAny(UnitAttribute::DeadAttributes))
			alive.push_back(target);
	// The count is already raised, so with three alive the throws after the first take the indexes
	// 1, 2, 0. The list is built anew each time, so a death can shift who comes next.
	_selectedTarget = alive.empty() ? Ref<IUnit>() : alive[static_cast<std::size_t>(_throws) % alive.size()];
	// With nobody alive the skill's own target stays as it was, but Aim sees the empty selection
	// and throws straight ahead.
	if (_selectedTarget)
		TryInitTarget(_selectedTarget.Get());
}

void ShieldRainSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.ShieldMoveAnimationEvent)
		Throw();
}

void ShieldRainSkill::Throw()
{
	ThrownShield* shield = ThrownShield::Throw(Unit(), _model);
	if (!shield)
		return;
	ThrownShield::Flight flight{.Target = Aim(), .Speed = _car ? _model.ShieldSpeedInSlowMotion : _model.ShieldSpeed,
		.Hit = ConstructDamage(_model.Damage), .SparedFor = _model.LongAttackCheckTime};
	// An aim outside LookAtAngle, to which the unit doesn't turn, is reached in a curve. At an
	// angle of 60, a target 90 degrees aside gets the curve and one at 30 a straight flight.
	if (std::abs(GetAngleTo(Unit(), flight.Target.Position())) >= _model.LookAtAngle)
		flight.Curve = _model.CurvePathMultipliers;
	// Replaces the previous flight, so the sequence waits for the newest shield.
	_flight = shield->FlyThereAndBack(*this, std::move(flight));
}

TargetPositionProvider ShieldRainSkill::Aim() const
{
	constexpr float DistanceAhead = 10;
	// In a chase whose car is gone the enemies are left alone, and the shield flies to the point
	// ahead.
	if (_car && *_car)
		return TargetPositionProvider((*_car)->Body());
	if (SceneObject* chest = !_car && _selectedTarget ? _selectedTarget->Skin().GetBone(HumanBone::Chest) : nullptr)
		return TargetPositionProvider(*chest);
	return TargetPositionProvider(Unit().Body().ColliderCenter() + Unit().Body().Forward() * DistanceAhead);
}

} // namespace rooftop
