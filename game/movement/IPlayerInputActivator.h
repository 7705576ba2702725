#pragma once

namespace rooftop {

// Whether the player's input counts. Missions and menus switch it.
class IPlayerInputActivator
{
public:
	virtual ~IPlayerInputActivator() = default;

	virtual bool IsActivePlayerInput() const = 0;
	virtual void SetActivePlayerInput(bool isActive) = 0;
};

} // namespace rooftop
