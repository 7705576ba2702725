/*
 * Implements the start of a game on top of the storage and the content service. The configurations
 * say what a new game begins with, the storage keeps the state, and the content service hands out
 * what was drawn. Nothing about the game is cached here, so answers follow the storage when
 * another game takes its place.
 */
#pragma once

#include "metagame/contents/Contents.h"
#include "metagame/rules/game/IGameService.h"

namespace rooftop {

class ICharacterUnlockConfiguration;
class IContentPackConfiguration;
class IContentService;
class IDateTimeProvider;
class IGameConfiguration;
class IGameStateStorage;

class GameService final : public IGameService
{
public:
	GameService(IContentService& contents, IGameStateStorage& storage, const IGameConfiguration& configuration,
		const IContentPackConfiguration& contentPacks, const ICharacterUnlockConfiguration& heroUnlocks,
		const IDateTimeProvider& clock)
		: _contents(contents), _storage(storage), _configuration(configuration), _contentPacks(contentPacks),
		  _heroUnlocks(heroUnlocks), _clock(clock) {}

	// The one question that may be asked before a game was read or created.
	bool IsGameCreated() const override;
	void CreateGame(const CreateGameData& data) override;
	void GiveFirstHero() override;
	Duration TimeSinceGameCreated() const override;
	bool IsNoAdsPurchased() const override;

private:
	// Shared by `CreateGame` and `GiveFirstHero`, so both draw from the same initial pack.
	Contents DrawStartingContents() const;

	// The random source isn't among these references: it is fetched from `RandomServiceProvider`
	// whenever it is needed.
	IContentService& _contents;
	IGameStateStorage& _storage;
	const IGameConfiguration& _configuration;
	const IContentPackConfiguration& _contentPacks;
	const ICharacterUnlockConfiguration& _heroUnlocks;
	const IDateTimeProvider& _clock;
};

} // namespace rooftop
