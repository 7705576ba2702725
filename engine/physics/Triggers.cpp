/*
 * Turns changes in overlaps into meetings, sorted by the age of their colliders. `LookAround`
 * compares what a collider overlaps now with what it remembers in its own `_overlaps`, and brings
 * both sides of a pair up to date at once, so a pair isn't told twice when both have moved.
 */
#include "engine/physics/Triggers.h"

#include "engine/physics/Collider.h"
#include "engine/physics/ColliderSet.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

namespace {

bool ComesFirst(const Collider* left, const Collider* right) { return left->IsOlderThan(*right); }

} // namespace

void Triggers::TakeNews(std::vector<Meeting>& news)
{
	news.clear();
	_colliders.TakeUnsettled(_unsettled);
	std::ranges::sort(_unsettled, ComesFirst);
	for (Collider* collider : _unsettled)
		LookAround(*collider, news);
	// `LookAround` names the collider it looks from first, whichever is older.
	for (Meeting& meeting : news)
		if (meeting.Second->IsOlderThan(*meeting.First))
			std::swap(meeting.First, meeting.Second);
	std::ranges::sort(news, [](const Meeting& left, const Meeting& right) {
		const bool isSameFirst = left.First == right.First;
		return isSameFirst ? ComesFirst(left.Second, right.Second) : ComesFirst(left.First, right.First);
	});
}

void Triggers::LookAround(Collider& collider, std::vector<Meeting>& news)
{
	_overlaps.clear();
	const LayerMask met = Physics::Current().LayersMet(collider.Object().Layer());
	const BoxTree::Kinds wanted = ColliderSet::KindsOn(collider.IsTrigger ? met : LayerMask(), met);
	const bool isMoved = collider.IsMoved();
	_colliders.Tree().FindIn<Collider>(collider._bounds, wanted, [&](Collider& other) {
		if ((isMoved || other.IsMoved())
			&& collider.CanMeet(other) && collider.Overlaps(other))
			_overlaps.push_back(&other);
	});
	// The binary search below needs this same order.
	std::ranges::sort(_overlaps, ComesFirst);

	for (std::size_t i = 0; i < collider._overlaps.size();)
	{
		Collider& other = *collider._overlaps[i];
		if (std::ranges::binary_search(_overlaps, &other, ComesFirst))
		{
			++i;
			continue;
		}
		// The next entry slides into place `i`, so `i` only advances past entries that stay.
		collider._overlaps.erase(collider._overlaps.begin() + i);
		std::erase(other._overlaps, &collider);
		news.push_back({&collider, &other, false});
	}
	for (Collider* other : _overlaps)
	{
		// Known from before, or just told from the other side.
		if (std::ranges::find(collider._overlaps, other) != collider._overlaps.end())
			continue;
		collider._overlaps.push_back(other);
		other->_overlaps.push_back(&collider);
		news.push_back({&collider, other, true});
	}
}

} // namespace rooftop
