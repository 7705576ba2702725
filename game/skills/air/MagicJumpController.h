#pragma once

#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "game/units/IUnit.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class SceneObject;
struct MagicJumpSkillModel;

// Carries a unit up and down onto somebody, whatever the unit does meanwhile. A mark grows where it will land, and follows the
// target until the unit begins to come down: who runs on then isn't hit.
class MagicJumpController final : public UnitComponent
{
public:
	float Speed = 25; // metres a second at most

	void Jump(IUnit* target, const MagicJumpSkillModel& model, float duration);
	void SetJumpTarget(IUnit* target) { _target = target; }
	void StopJump();

	void WhenDisabled() override { StopJump(); }

	DESCRIBED(MagicJumpController)

private:
	Flow<> Fly(float duration);
	// The floor below the target, ahead by what it runs in one frame, for each of these seconds.
	Vector3 Predict(float seconds);
	void ShowMark(float part);

	const MagicJumpSkillModel* _model = nullptr; // the model of the last jump
	Ref<IUnit> _target;
	Ref<SceneObject> _mark;
	Vector3 _lastTarget;
	Vector3 _landing;
};

} // namespace rooftop
