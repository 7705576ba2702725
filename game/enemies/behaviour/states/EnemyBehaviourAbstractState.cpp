/*
 * Gives the enemy's states their common ground: short ways to the unit, data and configuration
 * that the controller holds, and steps that several states share. A state that doesn't override
 * the update only looks for targets, calmly. The walk home is done frame by frame, so a state
 * calls it in each update until it says true. Whoever switches collisions with allies off before
 * that walk gets them back when it ends.
 */
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/behaviour/TargetDetection.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/NavMeshMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

IUnit& EnemyBehaviourAbstractState::Unit() const { return _enemy.Unit(); }
EnemyBehaviourStateData& EnemyBehaviourAbstractState::Data() const { return _enemy.Data(); }
const EnemyBehaviourConfiguration& EnemyBehaviourAbstractState::Configuration() const { return _enemy.Configuration(); }

void EnemyBehaviourAbstractState::OnUpdate() { DetectTarget(_enemy, Attention::Calm); }

bool EnemyBehaviourAbstractState::WalkHome()
{
	// False means "not yet", so a caller that asks again next frame goes on as soon as he can
	// move.
	if (!Unit().CanMove())
		return false;
	NavMeshMovement& movement = _enemy.EnemyMovement();
	const bool hasArrived = movement.Move(movement.ValidatePoint(Data().InitialPosition), true);
	// A path that can't be completed counts as an arrival. Otherwise he would try for ever, and
	// the state that waits for him would never end.
	if (!hasArrived && movement.IsPathComplete())
		return false;
	movement.StopMovement();
	Unit().Body().Transform().SetRotation(Data().InitialRotation);
	SetCollisionIgnore(false);
	return true;
}

void EnemyBehaviourAbstractState::SetCollisionIgnore(bool ignore) const
{
	for (const Ref<IUnit>& ally : Unit().CombatManager().Allies())
		if (ally && ally.Get() != &Unit() && !ally->State().IsMoving()
			&& !ally->State().Attributes().Has(UnitAttribute::Boss))
			Unit().Body().CharacterController().Ignore(ally->Body().CharacterController(), ignore);
}

void EnemyBehaviourAbstractState::SetAgroState(bool isAgro) const
{
	IUnitAttributesState& attributes = Unit().State().Attributes();
	if (isAgro)
		attributes.TryApply(UnitAttribute::HasAgro);
	else
		attributes.TryRemove(UnitAttribute::HasAgro);
}

} // namespace rooftop
