#pragma once

#include "base/Ref.h"
#include "base/records/List.h"
#include "engine/flow/Flow.h"
#include "game/combat/UnitReactionData.h"

namespace rooftop {

class IActiveSkill;
class IUnit;
class ProgressivePoolObject;
class Rigidbody;
class SceneObject;
class TemporaryChanges;
class ThrowableEnvironment;
struct AnimatorTriggerInfo;
struct DamageObject;
struct Vector3;

// What heroes throw is somebody, his weapon, or a thing of the street. None of it gets through a wall.
void MoveThrown(SceneObject& thing, const Vector3& place);

// Until this is taken back it neither falls nor bumps into anybody.
void HoldThing(TemporaryChanges& held, SceneObject& thing, Rigidbody* body);

// Flies to a target in so many seconds, wherever that goes meanwhile, and so many metres farther. Its height is left to others.
// It ends early if either of them is gone.
Flow<> FlyTo(Ref<SceneObject> thing, Ref<SceneObject> target, float duration, float overshoot);

// Flies on by itself, and bursts at the first thing that it meets. The skill and its hero may be gone by then.
void FallAndBurst(IActiveSkill& skill, ThrowableEnvironment& thing, const Vector3& velocity, const DamageObject& hit);

// Somebody can do nothing for a while but what the animation shows.
void Stun(const IUnit& unit, const AnimatorTriggerInfo& animation, float seconds = 3);

// Whoever was held in the air comes down, and lies there for a moment: at once, or by a hit.
void LetFall(const IUnit& unit);
List<Owned<UnitReactionData>> MakeFall();

// The streak behind what flies.
class ThrowTrail
{
public:
	~ThrowTrail() { Hide(); }

	void Show(SceneObject& thing);
	void Hide();

private:
	Ref<ProgressivePoolObject> _trail;
};

} // namespace rooftop
