/*
 * Carries out the actions that an author can attach to the end of a phase. They are plain records
 * without services of their own, so each resolves what it needs from the container when it is
 * invoked.
 */
#include "game/missions/phases/PhaseActions.h"

#include "base/container/Container.h"
#include "base/maths/Quaternion.h"
#include "engine/animation/Animator.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"
#include "studio/scene/IGameObjectRegistry.h"

namespace rooftop {

DESCRIBE_INTERFACE(IPhaseAction)
DESCRIBE_DERIVED(MovePlayerToPointAction, IPhaseAction, PointId)
DESCRIBE_DERIVED(SetAnimatorTriggerAction, IPhaseAction, AnimatorGameObjectName, TriggerName)
RULE(SetAnimatorTriggerAction, AnimatorGameObjectName, Names("registered object"))

void MovePlayerToPointAction::Invoke(Container& services) const
{
	const ISpawnPoint& point = services.Resolve<ISpawnPointsProvider>().Get(PointId);
	// Without a player nothing is moved, but the point has been looked up by then.
	if (IUnit* player = services.Resolve<IPlayerProvider>().Player())
	{
		PutOnFeet(*player, point.Position());
		player->Body().Transform().SetRotation(point.Rotation());
	}
}

void SetAnimatorTriggerAction::Invoke(Container& services) const
{
	// Several objects may share the name, and each one with an Animator gets the trigger. Empty
	// references and objects without an Animator are passed over.
	for (const Ref<SceneObject>& object :
		services.Resolve<IGameObjectRegistry>().FindGameObjects(AnimatorGameObjectName))
		if (Animator* animator = object ? object->Find<Animator>() : nullptr)
			animator->SetTrigger(TriggerName);
}

} // namespace rooftop
