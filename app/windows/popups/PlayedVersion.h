#pragma once

#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IAppBuildInfoProvider;
class IGameConfigVersionProvider;
class IGameStateStorage;
class IWindowModelsFactory;

// Tells among the settings who plays which version, for whoever asks the studio for help.
class PlayedVersion final : public INeedInitialize
{
public:
	PlayedVersion(IWindowModelsFactory& windows, IGameStateStorage& game, IGameConfigVersionProvider& configuration,
		const IAppBuildInfoProvider& build)
		: _windows(windows), _game(game), _configuration(configuration), _build(build) {}

	void Initialize() override;

private:
	IWindowModelsFactory& _windows;
	IGameStateStorage& _game;
	IGameConfigVersionProvider& _configuration;
	const IAppBuildInfoProvider& _build;
};

} // namespace rooftop
