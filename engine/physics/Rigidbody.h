#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/LiveValue.h"

#include <source_location>

namespace rooftop {

class SimulatedBody;

// Lets the colliders of its object, and of all below it that have no body of their own, fall, fly and bump. A
// kinematic one moves only with its object, and pushes others aside.
class Rigidbody : public Component
{
public:
	using Caller = std::source_location;

	LiveValue<bool> IsKinematic{*this, false};
	LiveValue<bool> UsesGravity{*this, true};
	LiveValue<float> Mass{*this, 1};

	// Metres a second, and degrees a second about each axis of the world. A kinematic body has none and takes
	// none.
	Vector3 Velocity() const { return IsKinematic ? Vector3::Zero : _velocity; }
	Vector3 AngularVelocity() const { return IsKinematic ? Vector3::Zero : _angularVelocity; }
	void SetVelocity(const Vector3& velocity, Caller caller = Caller::current());
	void SetAngularVelocity(const Vector3& velocity, Caller caller = Caller::current());

	// A push at once, which changes the velocity by the impulse divided by the mass.
	void AddImpulse(const Vector3& impulse, Caller caller = Caller::current());

	// Turns it for the length of one physics step.
	void AddTorque(const Vector3& torque, Caller caller = Caller::current());

	void WhenEnabled() override;
	void WhenDisabled() override;
	void WhenChanged() override;

	DESCRIBED(Rigidbody)

private:
	friend class SimulatedBody;
	friend class Simulation;

	void ClaimColliders();

	Vector3 _velocity;
	Vector3 _angularVelocity;
	Vector3 _torque;
	bool _isNoted = false;                // for the next step to look at
	SimulatedBody* _simulated = nullptr;  // while it runs and isn't kinematic
};

} // namespace rooftop
