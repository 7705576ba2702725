/*
 * Keeps the running colliders in a box tree and updates it late: changes queue up as stale, and
 * the next call of Tree follows them all. Each one that is added or followed is also passed to the
 * simulation and queued as unsettled until TakeUnsettled hands it over. A flag in the collider for
 * each queue keeps it from being queued twice.
 */
#include "engine/physics/ColliderSet.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

#include <utility>

namespace rooftop {

static BoxTree::Kinds KindOf(const Collider& collider)
{
	const LayerMask layer = collider.Object().Layer();
	return collider.IsTrigger ? ColliderSet::KindsOn({}, layer) : ColliderSet::KindsOn(layer, {});
}

ColliderSet& ColliderSet::Current() { return Physics::Current()._colliders; }

void ColliderSet::Add(Collider& collider)
{
	// Zero means never added; a collider that is switched on again keeps its number, and so its
	// age.
	if (collider._number == 0)
		collider._number = ++_lastNumber;
	collider.FollowObject();
	if (collider.IsTrigger || collider.IsMoved())
		collider._overlaps.reserve(8); // they meet others in any frame, which shouldn't ask for memory
	collider._leaf = _tree.Add(collider._bounds, &collider, KindOf(collider));
	_simulation.Follow(collider);
	Unsettle(collider);
}

void ColliderSet::Remove(Collider& collider)
{
	// Tells a character standing on it that its support is gone.
	++collider._changes;
	_simulation.Remove(collider);
	if (std::exchange(collider._isStale, false))
		std::erase(_stale, &collider);
	if (std::exchange(collider._isUnsettled, false))
		std::erase(_unsettled, &collider);
	for (Collider* other : collider._overlaps)
		std::erase(other->_overlaps, &collider);
	collider._overlaps.clear();
	_tree.Remove(std::exchange(collider._leaf, nullptr));
}

void ColliderSet::NoteChange(Collider& collider)
{
	if (!std::exchange(collider._isStale, true))
		_stale.push_back(&collider);
}

void ColliderSet::Follow()
{
	// The size is read anew each time, so colliders noted on the way are followed too.
	for (std::size_t i = 0; i < _stale.size(); ++i)
	{
		Collider& collider = *_stale[i];
		collider._isStale = false;
		++collider._changes;
		// Needs the old box, so it comes before FollowObject replaces it.
		_simulation.WakeAround(collider._bounds); // what lay on it
		collider.FollowObject();
		_tree.Move(collider._leaf, collider._bounds, KindOf(collider));
		_simulation.Follow(collider);
		Unsettle(collider);
	}
	_stale.clear();
}

void ColliderSet::Unsettle(Collider& collider)
{
	if (!std::exchange(collider._isUnsettled, true))
		_unsettled.push_back(&collider);
}

void ColliderSet::NoteChange(Layer first, Layer second)
{
	constexpr float Far = 1e9f;
	const Bounds everywhere = {{-Far, -Far, -Far}, {Far, Far, Far}};
	// One layer is enough, as each pair concerned has a collider on it.
	Tree().FindIn<Collider>(everywhere, KindsOn(first, first), [this](Collider& collider) { Unsettle(collider); });
	_simulation.WakeAround(everywhere, LayerMask(first) | second);
}

void ColliderSet::TakeUnsettled(std::vector<Collider*>& colliders)
{
	// Following the stale ones adds to the unsettled, so it comes before the swap.
	Tree();
	colliders.clear();
	colliders.swap(_unsettled);
	for (Collider* collider : colliders)
		collider->_isUnsettled = false;
}

} // namespace rooftop
