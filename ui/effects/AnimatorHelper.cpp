/*
 * Passes a bool on to the animator's parameter; a value that comes while the animator is missing,
 * inactive or uninitialized is dropped, not kept for later.
 */
#include "ui/effects/AnimatorHelper.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimatorHelper, Component, Animator, Param)

void AnimatorHelper::SetBool(bool value)
{
	if (Animator && Animator->Object().IsActiveInHierarchy() && Animator->IsInitialized())
		Animator->SetBool(Param, value);
}

} // namespace rooftop
