/*
 * Moves a unit to a peak and down to a landing spot in a flow of its own, which the caller doesn't
 * wait for. The spot is predicted anew each frame until the descent begins and is fixed from then
 * on. Starting a jump, stopping it or disabling the component ends the current flow and removes
 * its mark.
 */
#include "game/skills/air/MagicJumpController.h"

#include "engine/flow/Waits.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Scenes.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/air/MagicJumpSkill.h"
#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(MagicJumpController, UnitComponent, Speed)

static const ShaderProperty Tint("Tint");

void MagicJumpController::Jump(IUnit* target, const MagicJumpSkillModel& model, float duration)
{
	StopJump();
	_target = target;
	// Without a target the unit comes down where it took off.
	_landing = _lastTarget = target ? target->Body().Position() : Unit().Body().Position();
	_model = &model;
	Flows().Start(Fly(duration));
}

void MagicJumpController::StopJump()
{
	Flows().Stop();
	if (_mark)
		_mark->Destroy();
	_mark = nullptr;
}

Flow<> MagicJumpController::Fly(float duration)
{
	IUnitBody& body = Unit().Body();
	// With factors of 0.3, 0.4 and 0.3 the descent begins at 0.7 of the duration, and at 0.85 half
	// of it is done.
	const float descendsFrom = _model->JumpAnimationFactor + _model->InAirAnimationFactor;
	const Vector3 start = body.Position();
	const Vector3 top = start + Vector3::Up * _model->MaxHeight;
	bool isDescending = false;
	for (float time = 0; time < duration; time += FrameTime())
	{
		const float part = time / duration;
		Vector3 place = Lerp(start, top, part / _model->JumpAnimationFactor);
		if (!isDescending)
		{
			isDescending = part >= descendsFrom;
			// The frame that begins the descent makes the last prediction, for the time that is
			// left.
			_landing = Predict(isDescending ? duration - time : 1);
		}
		else
			place = Lerp(top, _landing, (part - descendsFrom) / _model->LandAnimationFactor);
		if (part >= _model->ShowAimDelay)
			ShowMark(part);
		body.ForceMoveTo(MoveTowards(body.Position(), place, Speed * FrameTime()));
		co_await NextFrame();
	}
	// The speed limit may have kept the unit short of the spot.
	Object().SetPosition(_landing);
	if (_mark)
		_mark->Destroy();
}

Vector3 MagicJumpController::Predict(float seconds)
{
	constexpr float AboveTheFloor = 0.02f;
	// If the target is gone, the last prediction stays valid.
	if (_target)
	{
		_lastTarget = _target->Body().Position() + _target->Body().HorizontalVelocity() * (FrameTime() * seconds);
		_lastTarget.y = FindFloorBelow(*_target, Unit().Movement().Settings().WalkableLayer).value_or(_lastTarget.y);
	}
	return _lastTarget + Vector3::Up * AboveTheFloor;
}

void MagicJumpController::ShowMark(float part)
{
	if (!_mark && _model->AimObject)
	{
		_mark = Scenes::Current().Instantiate(*_model->AimObject);
		_mark->SetLocalScale(_model->AimScale);
		if (auto* renderer = _mark->Find<Renderer>(); renderer && !renderer->Materials.IsEmpty())
			renderer->OwnMaterial().Colors[Tint] = _model->AimColor;
	}
	if (!_mark)
		return;
	_mark->SetPosition(_landing);
	// Grows from 0 to full size: with a delay of 0.2, a share of 0.6 gives a scale of 0.5.
	if (SceneObject* inner = _mark->FindChild("Inner"))
		inner->SetLocalScale(Vector3::One * ((part - _model->ShowAimDelay) / (1 - _model->ShowAimDelay)));
}

} // namespace rooftop
