#pragma once

#include "engine/physics/BoxTree.h"
#include "engine/physics/Gap.h"
#include "engine/scene/LiveValue.h"
#include "engine/scene/Placement.h"

#include <vector>

namespace rooftop {

class Rigidbody;
class SimulatedBody;

// Gives its object a shape that others bump into and that searches find. A trigger is passed through and
// tells of it. Colliders of one object, or of one body, never meet each other.
class Collider : public Component
{
public:
	LiveValue<bool> IsTrigger{*this, false};

	~Collider() override;

	// The upright box around it in the world.
	const rooftop::Bounds& Bounds();

	// The collider's point that is nearest to the given one, which is the given point itself if it lies inside.
	virtual Vector3 ClosestPoint(const Vector3& point);

	// The body that moves it: the running one on its object or above; null if there is none.
	Rigidbody* Body();

	// Until this is taken back, the two colliders never meet.
	void Ignore(Collider& other, bool isIgnored = true);
	bool Ignores(const Collider& other) const;

	bool IsOlderThan(const Collider& other) const { return _number < other._number; }

	// Whether others bump into it, and whether these two may touch each other at all.
	bool IsSolid() const;
	bool CanMeet(const Collider& other) const;

	// The space that it fills, as of the last search.
	const Volume& Filled() const { return _volume; }

	// See Gap. Overridden by what no single volume can tell.
	virtual Gap::Measure MeasureTo(const Volume& mover) const;
	virtual std::optional<Gap::Measure> FindTouch(
		const Volume& mover, const Vector3d& direction, double length) const;

	void WhenEnabled() override;
	void WhenDisabled() override;
	void WhenChanged() override;

	DESCRIBED(Collider)

protected:
	// The space that it fills while its object stands there.
	virtual Volume Fill(const Placement& world) = 0;

	// Brings the collider to where its object is now.
	void Refresh();

private:
	friend class CharacterController;
	friend class ColliderSet;
	friend class Physics;
	friend class Simulation;
	friend class Triggers;

	void FollowObject();
	bool Overlaps(const Collider& other) const;
	bool IsMoved() const;

	Volume _volume;
	rooftop::Bounds _bounds;
	Rigidbody* _body = nullptr;
	SimulatedBody* _simulated = nullptr; // that holds it
	BoxTree::Leaf _leaf = nullptr;    // while it runs
	int _number = 0;                  // by age
	int _changes = 0;                 // how often it moved, changed or went; who stands on it looks anew then
	bool _isStale = false;            // it moved or changed, and nobody has asked for it yet
	bool _isUnsettled = false;        // it moved or changed since triggers last looked at it
	std::vector<Collider*> _ignored;
	std::vector<Collider*> _overlaps; // where one of the two is a trigger
};

} // namespace rooftop
