/*
 * Declares the collector of the values common to product events. Get is its one entry point and
 * puts the result together from the private helpers. Nothing is cached between calls, so two
 * events sent one after the other can tell different situations.
 */
#pragma once

#include "game/analytics/EventData.h"

namespace rooftop {

class IAdsService;
class IBattlePassProvider;
class IDistrictProgressionProvider;
class IEnvironmentService;
class IGameConfigVersionProvider;
class IGameStateStorage;
class IHeroesSquadService;
class IInventoryService;
class IPerformanceService;
class IPlayerProvider;
class IPlayerTagsService;
class OstrelAnalyticProvider;

// What every product event tells besides its own: how far the player is, where he stands and what he owns.
class PlayerSituation
{
public:
	PlayerSituation(const OstrelAnalyticProvider& statistics, IGameStateStorage& storage, const IPlayerProvider& players,
		const IHeroesSquadService& squad, const IInventoryService& inventory, const IPlayerTagsService& tags,
		const IDistrictProgressionProvider& districts, const IBattlePassProvider& battlePass, const IAdsService& ads,
		const IPerformanceService& performance, const IEnvironmentService& environment, IGameConfigVersionProvider& version)
		: _statistics(statistics), _storage(storage), _players(players), _squad(squad), _inventory(inventory), _tags(tags),
		  _districts(districts), _battlePass(battlePass), _ads(ads), _performance(performance),
		  _environment(environment), _version(version) {}

	// Throws if a saved game exists but hasn't got its battle pass part yet, so it must not be
	// called before an older game is brought up to date.
	EventData Get() const;

private:
	// Returns a record of its own, which Get places under a single key.
	EventData BodyPosition() const;
	// Never empty for want of a selection: a fixed text stands for no hero.
	std::string SelectedHero() const;
	EventData ProgressionScore() const;
	// Writes into the data given and needs no game, since it can fall back on a new one.
	void AddProgress(EventData& data) const;

	// Most of these are only read, and none is owned: they must outlive this object.
	const OstrelAnalyticProvider& _statistics;
	IGameStateStorage& _storage;
	const IPlayerProvider& _players;
	const IHeroesSquadService& _squad;
	const IInventoryService& _inventory;
	const IPlayerTagsService& _tags;
	const IDistrictProgressionProvider& _districts;
	const IBattlePassProvider& _battlePass;
	const IAdsService& _ads;
	const IPerformanceService& _performance;
	const IEnvironmentService& _environment;
	IGameConfigVersionProvider& _version;
};

} // namespace rooftop
