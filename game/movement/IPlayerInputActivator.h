#pragma once

#include "base/maths/Vector2.h"

#include <optional>
#include <string>
#include <vector>

namespace rooftop {

// What takes the place of the player's hands while a recorded fight is fought again.
struct ReplayedInput
{
	std::vector<std::string> Held; // the actions whose buttons are down
	Vector2 Stick;
	Vector2 Swipe;
	bool IsScreenTouched = false;
};

// Whether the player's input counts. Missions and menus switch it.
class IPlayerInputActivator
{
public:
	virtual ~IPlayerInputActivator() = default;

	std::optional<ReplayedInput> Replayed;

	virtual bool IsActivePlayerInput() const = 0;
	virtual void SetActivePlayerInput(bool isActive) = 0;
};

} // namespace rooftop
