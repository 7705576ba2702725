/*
 * Publishes the player's inactivity as a property, refreshed in Tick from the input, the free play
 * status and a feature flag.
 */
#pragma once

#include "base/container/Hooks.h"
#include "game/flow/IInactiveStatusProvider.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IFreePlayStatusProvider;
class IGameFeaturesConfiguration;

// The player is inactive in a frame in which he presses nothing.
class InactiveStatusProvider final : public IInactiveStatusProvider, public INeedInitialize, public ITick
{
public:
	InactiveStatusProvider(const IFreePlayStatusProvider& freePlay, const IGameFeaturesConfiguration& features)
		: _freePlay(freePlay), _features(features) {}

	void Initialize() override { _isInitialized = true; }
	void Tick() override;

	const Property<bool>& IsInactive() const override { return _isInactive; }

private:
	const IFreePlayStatusProvider& _freePlay;
	const IGameFeaturesConfiguration& _features;
	// Until Initialize sets this, Tick returns early and neither reads the features nor changes
	// the property.
	bool _isInitialized = false;
	Property<bool> _isInactive;
};

} // namespace rooftop
