/*
 * Throws one shield that goes from enemy to enemy and back to the hand. The sequence starts the
 * clip, the clip's event starts Fly beside it, and the sequence then waits until _isFlying is
 * cleared. Fly repeats Bounce and picks the next enemy after each arrival, while TryContinue may
 * shorten the flight at any moment through _allowContinue. FinalizeSkill gives the shield back
 * even if the flight was cut short.
 */
#include "game/skills/ranged/ShieldBounceSkill.h"

#include "base/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/LongAttacks.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

DESCRIBE_DERIVED(ShieldBounceSkillModel, ThrowShieldSkillModel, MinTargetsCount, MaxTargetsCount, ShieldBounceMaxDistance)
MAKES(ShieldBounceSkillModel, ShieldBounceSkill)

void ShieldBounceSkill::OnUse(ButtonState)
{
	_hitTargets.clear();
	_allowContinue = true;
	_selectedTarget = FoundTarget();
	TryInitTarget(_selectedTarget.Get());
	StartSkillSequence();
}

// The player calls his shield back. The press starts nothing else.
bool ShieldBounceSkill::TryContinue(ButtonState button)
{
	if (button == ButtonState::Press)
		_allowContinue = false;
	return false;
}

Flow<> ShieldBounceSkill::SkillSequence()
{
	// The unit turns only to an enemy within LookAtAngle of its front; for others it throws
	// without turning.
	if (_selectedTarget && std::abs(GetAngleTo(Unit(), _selectedTarget->Body().Position())) < _model.LookAtAngle)
		Unit().Movement().LookAtTarget(_selectedTarget->Body().ColliderCenter(), true);
	co_await NextFrame();
	co_await StartTrigger(_model.AnimatorTriggerInfo);
	// The flag is set by the clip's event, so the wait holds only if the throw has begun by now.
	// If no shield could be thrown, it ends at once.
	co_await Until([this] { return !_isFlying; });
	Log::Current().Write(LogType::Log, "Skill complete shield");
}

void ShieldBounceSkill::AnimatorEventsListener(std::string_view event)
{
	// One shield at a time: an event during the flight is ignored.
	if (event == _model.ShieldMoveAnimationEvent && !_isFlying)
		Meanwhile(Fly());
}

Flow<> ShieldBounceSkill::Fly()
{
	_shield = ThrownShield::Throw(Unit(), _model);
	if (!_shield)
		co_return;
	_isFlying = true;
	co_await _shield->FlyToHand(_model.ShieldSpeed);
	for (int arrivals = 1;; ++arrivals)
	{
		co_await Bounce();
		// The limit is read anew after each arrival. With 2 and 6 the shield makes six arrivals,
		// or stops at the second if called back during the first; called back after the fourth, it
		// stops at the fifth. A maximum below the minimum counts as the minimum.
		if (arrivals >= (_allowContinue ? std::max(_model.MinTargetsCount, _model.MaxTargetsCount) : _model.MinTargetsCount))
			break;
		// Enemies not yet hit come first. When none is in reach, earlier ones are taken again, so
		// two enemies get the shield by turns.
		IUnit* next = FindClosest(true);
		_selectedTarget = next ? next : FindClosest(false);
		if (!_selectedTarget)
			break;
	}
	co_await _shield->FlyToHand(_model.ShieldSpeed);
	_isFlying = false;
}

Flow<> ShieldBounceSkill::Bounce()
{
	// Noted before the flight, so he counts as visited even if he isn't struck in the end.
	if (_selectedTarget)
		_hitTargets.push_back(_selectedTarget);
	co_await _shield->FlyTo(Aim(), _model.ShieldSpeed);
	// He may have vanished during the flight, or have been hit within the last
	// LongAttackCheckTime; then the arrival passes without damage.
	if (_selectedTarget && !WasJustHit(*_selectedTarget, _model.LongAttackCheckTime))
		co_await Strike(*_selectedTarget, _model.Damage);
}

TargetPositionProvider ShieldBounceSkill::Aim() const
{
	constexpr float DistanceAhead = 15;
	// An enemy without a chest bone is treated like no enemy: the shield flies to a point ahead of
	// the unit.
	if (SceneObject* chest = _selectedTarget ? _selectedTarget->Skin().GetBone(HumanBone::Chest) : nullptr)
		return TargetPositionProvider(*chest);
	return TargetPositionProvider(Unit().Body().ColliderCenter() + Unit().Body().Forward() * DistanceAhead);
}

// The enemy who is closest to the shield, except for the one whom it has just hit.
IUnit* ShieldBounceSkill::FindClosest(bool butForHit) const
{
	IUnit* closest = nullptr;
	// The limit is also the first distance to beat, and it is measured from the shield, not from
	// the unit. An enemy at exactly this distance is not taken.
	float best = _model.ShieldBounceMaxDistance;
	for (const Ref<IUnit>& enemy : Unit().CombatManager().EnemyAround())
	{
		const SceneObject* chest = enemy ? enemy->Skin().GetBone(HumanBone::Chest) : nullptr;
		if (!chest || enemy == _selectedTarget || (butForHit && std::ranges::find(_hitTargets, enemy) != _hitTargets.end()))
			continue;
		const float distance = Distance(_shield->Object().Position(), chest->Position());
		if (distance < best)
		{
			best = distance;
			closest = enemy.Get();
		}
	}
	return closest;
}

void ShieldBounceSkill::FinalizeSkill()
{
	// Cleared here too, because a skill that is interrupted never reaches the end of Fly, and the
	// next use would ignore its throw event.
	_isFlying = false;
	_selectedTarget = nullptr;
	if (_shield)
		_shield->Return();
	_shield = nullptr;
}

} // namespace rooftop
