/*
 * Keeps a collider's volume, box and body in step with its object, and decides which colliders may
 * meet. Changes are only noted in the ColliderSet while the collider is in its tree; the queries
 * that refresh first then see the new place. The lists of ignored colliders are kept the same on
 * both sides, which the destructor and the lookup rely on.
 */
#include "engine/physics/Collider.h"

#include "base/Log.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/ColliderSet.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(Collider, Component, IsTrigger)

namespace {

bool IsSomewhere(const Placement& world)
{
	const auto& [position, rotation, scale] = world;
	// A NaN or an infinity in one number carries through the sums, so a single test covers all
	// ten.
	const Vector3 sum = position + scale + Vector3(rotation.x, rotation.y, rotation.z);
	return std::isfinite(sum.x + sum.y + sum.z + rotation.w);
}

} // namespace

Collider::~Collider()
{
	for (Collider* other : _ignored)
		std::erase(other->_ignored, this);
}

void Collider::WhenEnabled() { ColliderSet::Current().Add(*this); }
void Collider::WhenDisabled() { ColliderSet::Current().Remove(*this); }

void Collider::WhenChanged()
{
	if (_leaf)
		ColliderSet::Current().NoteChange(*this);
}

void Collider::FollowObject()
{
	const Placement& world = Object().World();
	// Leaves volume, box and body untouched, so that no NaN gets into the tree.
	if (!IsSomewhere(world))
		return Log::Current().Write(LogType::Error,
			"The object's place is not a number. Its collider stays where it was.", Object().Path());
	_volume = Fill(world);
	_bounds = _volume.Bounds();
	const Rigidbody* body = Object().FindInParents<Rigidbody>();
	_body = body && body->IsRunning() ? const_cast<Rigidbody*>(body) : nullptr;
}

void Collider::Refresh()
{
	// In the tree, the box must change together with its leaf, so the set does the work. Outside
	// of it there is no leaf to move.
	if (_leaf)
		ColliderSet::Current().Tree();
	else
		FollowObject();
}

const Bounds& Collider::Bounds()
{
	Refresh();
	return _bounds;
}

Rigidbody* Collider::Body()
{
	Refresh();
	return _body;
}

Vector3 Collider::ClosestPoint(const Vector3& point)
{
	Refresh();
	const Gap::Measure gap = MeasureTo(Volume::Sphere(point, 0));
	return gap.Distance <= 0 ? point : Vector3(gap.Point);
}

Gap::Measure Collider::MeasureTo(const Volume& mover) const { return Gap(mover, _volume).After({}); }

std::optional<Gap::Measure> Collider::FindTouch(
	const Volume& mover, const Vector3d& direction, double length) const
{
	return Gap(mover, _volume).FindTouch(direction, length);
}

void Collider::Ignore(Collider& other, bool isIgnored)
{
	// Leaving early when nothing changes keeps each collider in a list at most once.
	if (Ignores(other) == isIgnored || this == &other)
		return;
	for (auto [collider, ignored] : {std::pair(this, &other), std::pair(&other, this)})
	{
		if (isIgnored)
			collider->_ignored.push_back(ignored);
		else
			std::erase(collider->_ignored, ignored);
		// Following a noted change also unsettles the collider, so the pair is looked at again.
		if (collider->_leaf)
			ColliderSet::Current().NoteChange(*collider);
	}
}

bool Collider::Ignores(const Collider& other) const
{
	// Either list can answer, so the shorter one is searched, for the other's address.
	const bool isShorter = _ignored.size() < other._ignored.size();
	const std::vector<Collider*>& ignored = isShorter ? _ignored : other._ignored;
	return std::ranges::find(ignored, isShorter ? &other : this) != ignored.end();
}

bool Collider::Overlaps(const Collider& other) const
{
	// A mesh is no single volume and measures the other.
	return (other._volume.Points.empty() ? MeasureTo(other._volume) : other.MeasureTo(_volume)).Distance < 0;
}

bool Collider::IsMoved() const { return _body || As<CharacterController>(*this); }

bool Collider::IsSolid() const
{
	const auto* character = As<CharacterController>(*this);
	return !IsTrigger && (!character || character->DetectsCollisions);
}

bool Collider::CanMeet(const Collider& other) const
{
	// Two colliders without a body both hold null, which must not count as sharing one.
	return &Object() != &other.Object() && (!_body || _body != other._body) && !Ignores(other)
		&& !Physics::Current().IgnoresLayers(Object().Layer(), other.Object().Layer());
}

} // namespace rooftop
