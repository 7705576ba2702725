/*
 * Ties the search for zip points to the game's tick, with a switch to turn it on and off.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

class IPlayerProvider;

class WebHandlesScanner final : public IWebHandlesScanner, public ITick
{
public:
	WebHandlesScanner(IWebPositionProvider& places, const IPlayerProvider& players) : _places(places), _players(players) {}

	void Enable() override;
	void Disable() override;
	void Tick() override;

private:
	// Held by reference, as are the players, so both must outlive the scanner.
	IWebPositionProvider& _places;
	const IPlayerProvider& _players;
	bool _isEnabled = false;
	Subscription _spawn;
};

} // namespace rooftop
