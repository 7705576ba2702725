#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"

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

// Moves something that a hero throws: a person, a weapon, or a thing of the street. None of it gets through a wall.
void MoveThrown(SceneObject& thing, const Vector3& place);

// Holds a thing: until `held` is taken back, it neither falls nor bumps into anybody.
void HoldThing(TemporaryChanges& held, SceneObject& thing, Rigidbody* body);

// Moves a thing to a target in so many seconds, wherever the target goes, and so many metres past it. The thing's height stays.
// Ends early if either of them is gone.
Flow<> FlyTo(Ref<SceneObject> thing, Ref<SceneObject> target, float duration, float overshoot);

// Lets a thing fly on by itself and burst at the first thing that it meets. The skill and its hero may be gone by then.
void FallAndBurst(IActiveSkill& skill, ThrowableEnvironment& thing, const Vector3& velocity, const DamageObject& hit);

// For so many seconds the unit can do nothing but what the animation shows.
void Stun(const IUnit& unit, const AnimatorTriggerInfo& animation, float seconds = 3);

// Somebody who was held in the air comes down and lies there for a moment: `LetFall` at once, `BeginWithFall` when the hit
// arrives, before what else follows from it.
void LetFall(const IUnit& unit);
void BeginWithFall(DamageObject& hit);

// The streak behind a thing that flies.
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
