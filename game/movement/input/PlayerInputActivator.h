/*
 * Holds one switch, on from the start, that says whether the player's input counts.
 */
#pragma once

#include "game/movement/IPlayerInputActivator.h"

namespace rooftop {

class PlayerInputActivator final : public IPlayerInputActivator
{
public:
	bool IsActivePlayerInput() const override { return _isActive; }
	void SetActivePlayerInput(bool isActive) override { _isActive = isActive; }

private:
	bool _isActive = true;
};

} // namespace rooftop
