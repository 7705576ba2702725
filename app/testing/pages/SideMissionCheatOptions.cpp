/*
 * Lets testers see, start, finish and reset side missions. A chain is picked first and the list of
 * missions is built from it. Starting checks both picks, rewrites the progress of the chain, saves
 * and then tells the signal bus. The resets clear progress first and then restart, but only if a
 * side mission is running.
 */
#include "app/testing/pages/SideMissionCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/MissionCheats.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/MissionSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"

#include <algorithm>

namespace rooftop {

void SideMissionCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Side Mission", 15);
	options.Shown("Active Chain", [this] { return DescribeCurrent(); });
	options.Choice("Chain", _chain, [this] {
		std::vector<MissionChainId> chains;
		for (const SideMissionChainDatabaseEntry& chain : _database.GetAllChains())
			chains.push_back(chain.ChainId());
		return chains;
	});
	// Built from the chain picked at that time, so a mission has to be picked after its chain.
	options.Choice("Mission", _mission, [this] { return ListMissions(); });
	options.Action("Set SideMission", [this] { StartPicked(); });
	options.Action("Reset Chain", [this] {
		_progress.Get().ResetChainProgress(Chain().ChainId());
		BeginAnew();
	});
	options.Action("Complete Active Mission", [this] { _cheats.CompleteCurrentSideMissionByCheats(); });
	options.Action("Reset All Chains", [this] {
		_progress.Get().ResetAllProgress();
		BeginAnew();
	});
}

// In the middle of a side mission the player chooses again. A mission of the campaign goes on.
void SideMissionCheatOptions::BeginAnew()
{
	if (_current.CurrentMission())
		_signals.Tell(MissionRestartSignal{});
}

std::string SideMissionCheatOptions::DescribeCurrent() const
{
	const SideMissionChainDatabaseEntry* chain = _current.CurrentChain();
	if (!chain)
		return "none";
	// Relies on a current chain having a current mission too.
	const SideMissionDatabaseEntry& mission = *_current.CurrentMission();
	// The index counts from zero, hence the 1: the first of 5 missions reads 1 / 5.
	return Format("{0}  |  {1}  |  {2} / {3}", chain->ChainId(), mission.Name, _database.GetMissionIndex(mission) + 1,
		chain->MissionCount());
}

const SideMissionChainDatabaseEntry& SideMissionCheatOptions::Chain() const
{
	const SideMissionChainDatabaseEntry* chain = _database.FindChain(_chain);
	// The next line relies on this not returning when the chain is null.
	NeedChoice(chain, "Side Mission/Chain");
	return *chain;
}

std::vector<std::string> SideMissionCheatOptions::ListMissions() const
{
	std::vector<std::string> missions;
	// An unknown chain gives an empty list and no complaint, as the page is also shown before a
	// chain is picked. The size before each addition is the number of missions already listed, so
	// the third mission gets place 3.
	if (const SideMissionChainDatabaseEntry* chain = _database.FindChain(_chain))
		for (const SideMissionDatabaseEntry& mission : chain->SideMissions)
			missions.push_back(Format("{0}  {1} / {2}", mission.Name, missions.size() + 1, chain->MissionCount()));
	return missions;
}

// The missions before it count as won. Whoever starts missions hears the signal.
void SideMissionCheatOptions::StartPicked()
{
	const MissionChainId chain = Chain().ChainId();
	const std::vector<std::string> missions = ListMissions();
	// Compares the whole listed text, name and place, and not the name alone.
	const auto picked = std::ranges::find(missions, _mission);
	NeedChoice(picked != missions.end(), "Side Mission/Mission");
	SideMissionProgress progress = _progress.Get();
	// Progress starts from nothing, so that earlier wins don't add to those counted below. For the
	// third mission of the list the loop runs twice, once for each mission before it.
	progress.ResetChainProgress(chain);
	for (auto before = missions.begin(); before != picked; ++before)
		progress.CompleteMission(chain);
	progress.SelectChain(chain);
	_storage.Get().MissionChainState->IsSideMissionChainActive = true;
	// Saved before the signal, so that whoever hears it finds the new progress and the active side
	// chain already stored.
	_storage.Save();
	_signals.Tell(SetMissionCheatSignal{15});
}

} // namespace rooftop
