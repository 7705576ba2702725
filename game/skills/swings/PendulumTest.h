#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

// For trying a rope by itself, in a scene without units: a bob swings on a pivot. It is moved in small steps of the same
// length, and shown between two of them.
class PendulumTest final : public Component
{
public:
	float TensionPower = 1;
	float BeginForce = 0; // metres a second, in the direction that the bob looks
	Ref<SceneObject> Pivot;
	Ref<SceneObject> Bob;
	float Mass = 1;

	void ResetPendulumPosition(); // puts the bob back to its first place, with its speed

	void WhenEnabled() override;
	void Update() override;

	DESCRIBED(PendulumTest)

private:
	Vector3 Step(const Vector3& position);

	float _ropeLength = 0;
	Vector3 _start;
	Vector3 _velocity;
	Vector3 _position;
	Vector3 _lastPosition;
	float _time = 0; // seconds that no step has covered yet
};

} // namespace rooftop
