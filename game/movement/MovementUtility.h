#pragma once

#include "base/Ref.h"

namespace rooftop {

class IUnitAnimator;
class IUnitBody;
class IUnitMovement;
class SceneObject;

// A clip may have carried the skin away from its body: the body goes the same way, and the skin returns to it.
void ApplyRootMotion(IUnitAnimator& animator, IUnitBody& body);

// Turns the unit at once. What is gone is passed over.
void LookAtTarget(IUnitMovement& movement, const Ref<SceneObject>& target, bool ignoreState = false);

} // namespace rooftop
