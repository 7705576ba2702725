/*
 * Looks up an object below one of the animator's bones and switches it; entering the state applies
 * Enable, and leaving it applies the opposite.
 */
#include "studio/scene/GameObjectEnableStateMachineBehaviour.h"

#include "engine/animation/Animator.h"

namespace rooftop {

DESCRIBE_DERIVED(GameObjectEnableStateMachineBehaviour, AnimatorStateBehaviour, GameObjectName, TargetBone,
	Enable)


void GameObjectEnableStateMachineBehaviour::SetActive(Animator& animator, bool isActive) const
{
	// Either lookup may give null. A rig without the bone or the child is passed over without an
	// error.
	const SceneObject* bone = animator.FindBone(TargetBone);
	if (SceneObject* object = bone ? bone->FindChild(GameObjectName) : nullptr)
		object->SetActive(isActive);
}

} // namespace rooftop
