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

// Whether heroes may run and hang on the wall that was met.
bool IsWalkable(const CastHit& wall);

// Turns the unit at once. What is gone is passed over.
void LookAtTarget(IUnitMovement& movement, const Ref<SceneObject>& target, bool ignoreState = false);

} // namespace rooftop
