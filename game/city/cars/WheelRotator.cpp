/*
 * Rolls a car's wheels by its speed and swings those in WheelsForTurn to a side or back. The Turn
 * methods only set where a swing begins and ends; each UpdateRotation carries it on by one frame's
 * time. Initialize must come first, as the car is null until then.
 */
#include "game/city/cars/WheelRotator.h"

#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/CarController.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_DERIVED(WheelRotator, Component, WheelsForSpeed, WheelsForTurn)

void WheelRotator::UpdateRotation()
{
	const CarConfiguration& car = _car->Configuration();
	const float seconds = FrameTime();
	if (const float velocity = _car->Velocity(); velocity > 0)
	{
		// Speed over radius gives radians a second: 6 m/s on 0.3 m is 20, so 0.02 s roll the wheel
		// 0.4 radians, about 23 degrees.
		const float degrees = seconds * velocity / car.WheelRadius * DegreesPerRadian;
		const Quaternion roll = Quaternion::FromAxis(Vector3::Right, degrees);
		for (const Ref<SceneObject>& wheel : WheelsForSpeed)
			wheel->SetLocalRotation(wheel->LocalRotation() * roll);
	}
	if (_swing >= 1)
		return;
	_swing += car.TurnSpeed * seconds;
	for (const Ref<SceneObject>& wheel : WheelsForTurn)
		wheel->SetLocalRotation(Lerp(_currentRotation, _targetRotation, _swing));
}

void WheelRotator::TurnLeft()
{
	Swing(Quaternion::Identity, Quaternion::FromAxis(Vector3::Up, -_car->Configuration().MaxDegreesWheelRotation));
}

void WheelRotator::TurnRight()
{
	Swing(Quaternion::Identity, Quaternion::FromAxis(Vector3::Up, _car->Configuration().MaxDegreesWheelRotation));
}

void WheelRotator::TurnBack()
{
	// The last swing may be unfinished, so this one begins where the first wheel stands now.
	if (!WheelsForTurn.IsEmpty())
		Swing(WheelsForTurn[0]->LocalRotation(), Quaternion::Identity);
}

void WheelRotator::Swing(const Quaternion& from, const Quaternion& to)
{
	_currentRotation = from;
	_targetRotation = to;
	_swing = from == to ? 1.0f : 0.0f;
}

} // namespace rooftop
