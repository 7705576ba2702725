/*
 * Declares the page that starts, completes and resets side missions. It keeps two picks, and the
 * mission has a meaning only within the chain picked beside it. The services are references and
 * must outlive the page.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/MissionChainId.h"

#include <string>
#include <vector>

namespace rooftop {

class IGameStateStorage;
class ISideMissionCheatService;
class ISideMissionDataProvider;
class ISideMissionDatabase;
class ISideMissionProgressProvider;
class SignalBus;
struct SideMissionChainDatabaseEntry;

// Any mission of any chain, as if the player had chosen it.
class SideMissionCheatOptions final : public ICheatOptions
{
public:
	SideMissionCheatOptions(SignalBus& signals, const ISideMissionDatabase& database, const ISideMissionProgressProvider& progress,
		const ISideMissionDataProvider& current, ISideMissionCheatService& cheats, IGameStateStorage& storage)
		: _signals(signals), _database(database), _progress(progress), _current(current), _cheats(cheats), _storage(storage) {}

	void ListOptions(DebugOptions& options) override;

private:
	std::string DescribeCurrent() const;
	// Asks for a choice through NeedChoice if the database doesn't know the pick.
	const SideMissionChainDatabaseEntry& Chain() const; // that which was picked
	// Serves both the list on the page and the search in StartPicked, so the two use the same
	// texts in the same order.
	std::vector<std::string> ListMissions() const;
	void StartPicked();
	void BeginAnew();

	SignalBus& _signals;
	const ISideMissionDatabase& _database;
	const ISideMissionProgressProvider& _progress;
	const ISideMissionDataProvider& _current;
	ISideMissionCheatService& _cheats;
	IGameStateStorage& _storage;
	MissionChainId _chain;
	std::string _mission; // as it is listed
};

} // namespace rooftop
