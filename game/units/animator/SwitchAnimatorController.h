#pragma once

#include "engine/animation/Animator.h"

#include <span>
#include <vector>

namespace rooftop {

// Gives the animator another controller. Its parameters and the weights of its layers keep their values.
void SwitchAnimatorController(Animator& animator, std::shared_ptr<const AnimatorController> controller);

// Remembers which state each layer is in and how far its clip has come, and goes on from there later.
std::vector<AnimatorStateInfo> SaveLayerStateInfo(Animator& animator);
void RestoreLayerStateInfo(Animator& animator, std::span<const AnimatorStateInfo> states);

} // namespace rooftop
