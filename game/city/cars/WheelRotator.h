#pragma once

#include "base/maths/Quaternion.h"
#include "engine/scene/Component.h"

namespace rooftop {

class CarController;

// Turns a car's wheels: with its speed, and to the side where it goes.
class WheelRotator : public Component
{
public:
	List<Ref<SceneObject>> WheelsForSpeed;
	List<Ref<SceneObject>> WheelsForTurn;

	void Initialize(const CarController& car) { _car = &car; }
	void UpdateRotation();

	void TurnLeft();
	void TurnRight();
	void TurnBack();

	DESCRIBED(WheelRotator)

private:
	void Swing(const Quaternion& from, const Quaternion& to);

	const CarController* _car = nullptr; // that it belongs to
	Quaternion _currentRotation = Quaternion::Identity;
	Quaternion _targetRotation = Quaternion::Identity;
	float _swing = 1; // how much of the way to the target is done
};

} // namespace rooftop
