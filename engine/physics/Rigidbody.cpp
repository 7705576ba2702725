/*
 * Keeps the velocities and torque of a body and notes it for the simulation whenever they change.
 * Every setter refuses bad numbers first, even for a kinematic body, which then ignores the value.
 * A body that isn't running keeps it without a notice.
 */
#include "engine/physics/Rigidbody.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Numbers.h"
#include "engine/physics/Simulation.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Rigidbody, Component, IsKinematic, UsesGravity, Mass)

void Rigidbody::SetVelocity(const Vector3& velocity, Caller caller)
{
	RequireNumber(velocity, "velocity", caller);
	if (IsKinematic)
		return;
	_velocity = velocity;
	WhenChanged();
}

void Rigidbody::SetAngularVelocity(const Vector3& velocity, Caller caller)
{
	RequireNumber(velocity, "angular velocity", caller);
	if (IsKinematic)
		return;
	_angularVelocity = velocity;
	WhenChanged();
}

void Rigidbody::AddImpulse(const Vector3& impulse, Caller caller)
{
	// An impulse of 10 on a mass of 2 adds 5. SetVelocity checks the sum and drops it for
	// kinematic bodies.
	SetVelocity(_velocity + impulse / Mass, caller);
}

void Rigidbody::AddTorque(const Vector3& torque, Caller caller)
{
	RequireNumber(torque, "torque", caller);
	if (IsKinematic)
		return;
	// Adds up, so several torques before a step act together.
	_torque += torque;
	WhenChanged();
}

void Rigidbody::WhenEnabled()
{
	ClaimColliders();
	Simulation::Current().NoteChange(*this);
}

void Rigidbody::WhenDisabled()
{
	ClaimColliders();
	Simulation::Current().Remove(*this);
}

void Rigidbody::WhenChanged()
{
	if (IsRunning())
		Simulation::Current().NoteChange(*this);
}

// Makes its colliders look anew for the body that moves them.
void Rigidbody::ClaimColliders()
{
	for (Collider* collider : Object().FindAllInChildren<Collider>())
		collider->WhenChanged();
}

} // namespace rooftop
