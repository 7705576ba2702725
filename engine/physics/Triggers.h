#pragma once

#include "engine/physics/Meeting.h"

#include <vector>

namespace rooftop {

class ColliderSet;

// Looks which triggers overlap what. Only colliders that moved or changed are looked at.
class Triggers
{
public:
	explicit Triggers(ColliderSet& colliders) : _colliders(colliders) {}

	// Takes what is new since the last call, the oldest colliders first.
	void TakeNews(std::vector<Meeting>& news);

private:
	void LookAround(Collider& collider, std::vector<Meeting>& news);

	ColliderSet& _colliders;
	std::vector<Collider*> _unsettled;
	std::vector<Collider*> _overlaps;
};

} // namespace rooftop
