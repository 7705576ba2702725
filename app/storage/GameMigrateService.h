/*
 * Declares the migration that fits a saved game to the running client, or replaces it if it is too
 * old.
 */
#pragma once

#include "metagame/rules/game/IGameMigrateService.h"

namespace rooftop {

class GameStateStorage;
class IContentPackConfiguration;
class IContentService;
class IDeviceSettingsProvider;
class IGameService;
class IPortalMissionDatabase;

class GameMigrateService final : public IGameMigrateService
{
public:
	// Keeps references to all that it is given, so these must outlive the service.
	GameMigrateService(GameStateStorage& gameStateStorage, const IPortalMissionDatabase& portalMissionDatabase,
		IGameService& gameService, const IDeviceSettingsProvider& deviceSettingsProvider,
		IContentService& contentService, const IContentPackConfiguration& contentPackConfiguration)
		: _gameStateStorage(gameStateStorage), _portalMissionDatabase(portalMissionDatabase),
		  _gameService(gameService), _deviceSettingsProvider(deviceSettingsProvider),
		  _contentService(contentService), _contentPackConfiguration(contentPackConfiguration) {}

	// After a reset the game passed in may be gone; the current one has to be fetched from the
	// storage.
	void Migrate(GameState& gameState) override;

private:
	void ResetProgress(const GameState& oldState);

	GameStateStorage& _gameStateStorage;
	const IPortalMissionDatabase& _portalMissionDatabase;
	IGameService& _gameService;
	const IDeviceSettingsProvider& _deviceSettingsProvider;
	// Like the portal missions above, this and the next are just handed on to the migration steps.
	IContentService& _contentService;
	const IContentPackConfiguration& _contentPackConfiguration;
};

} // namespace rooftop
