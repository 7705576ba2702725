#pragma once

namespace rooftop {

struct GameFeaturesConfig;

// The switches of the game, to be read at the moment when one matters:
//
//     if (_features.Get().IsBattlePassEnabled)
class IGameFeaturesConfiguration
{
public:
	virtual ~IGameFeaturesConfiguration() = default;

	virtual const GameFeaturesConfig& Get() const = 0;
};

} // namespace rooftop
