#pragma once

#include "engine/physics/Volume.h"
#include "engine/scene/Placement.h"

#include <memory>
#include <vector>

class btCollisionShape;
class btRigidBody;

namespace rooftop {

class Collider;
class Rigidbody;

// The library's twin of a body that falls, or of an obstacle that such a body is close to.
class SimulatedBody
{
public:
	explicit SimulatedBody(Rigidbody& mover);
	explicit SimulatedBody(Collider& obstacle);
	~SimulatedBody();

	btRigidBody& Twin() { return *_twin; }
	rooftop::Bounds Bounds() const;

	// The body that falls; null for an obstacle.
	Rigidbody* Mover() const { return _mover; }

	const std::vector<Collider*>& Parts() const { return _parts; }

	// The part that one of the library's contacts means.
	Collider& PartAt(int index) const { return *_parts[_parts.size() > 1 ? index : 0]; }

	// Whether any parts of the two may touch each other now.
	bool CanMeet(const SimulatedBody& other) const;

	// Takes over what was set on the falling body from outside.
	void FollowMover();

	// Moves the falling body to where its twin is, with the twin's velocity.
	void LeadMover();

	// Moves an obstacle, which pushes others aside until `Rest`. False if the obstacle must be made anew, since more
	// than its place has changed.
	bool PushTo(const Volume& place);
	void Rest();

private:
	void Make(const Placement& place, float mass);

	Rigidbody* _mover = nullptr;
	std::vector<Collider*> _parts;
	std::vector<std::unique_ptr<btCollisionShape>> _shapes; // of the parts; the last one is that of the whole
	Volume _volume;                                         // of an obstacle
	Placement _object;                                      // of the mover, seen from the twin
	std::unique_ptr<btRigidBody> _twin;
};

} // namespace rooftop
