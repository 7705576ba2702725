#pragma once

#include "base/Ref.h"

namespace rooftop {

class IUnitAnimator;
class IUnitBody;
class IUnitMovement;
class SceneObject;
struct CastHit;

// A clip may have carried the skin away from its body: the body goes the same way, and the skin returns to it.
void ApplyRootMotion(IUnitAnimator& animator, IUnitBody& body);

// Whether heroes may run on this wall and hang on it.
bool IsWalkable(const CastHit& wall);

// Turns the unit to the target at once. Does nothing if the target is gone.
void LookAtTarget(IUnitMovement& movement, const Ref<SceneObject>& target, bool ignoreState = false);

} // namespace rooftop
