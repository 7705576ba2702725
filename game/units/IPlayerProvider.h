#pragma once

#include "base/events/Property.h"

namespace rooftop {

class IUnit;

// The unit that the player steers now. What happens to it is told on the game's signal bus too, so nobody needs to follow
// it from one hero to the next.
class IPlayerProvider
{
public:
	virtual ~IPlayerProvider() = default;

	virtual IUnit* Player() const = 0; // null if there is none, or none any more
	virtual const Event<IUnit&>& OnSpawnPlayer() const = 0;

	// These follow the player from one hero to the next. They change once a frame at most.
	virtual const Property<int>& Health() const = 0;
	virtual const Property<bool>& IsInBattle() const = 0;
};

} // namespace rooftop
