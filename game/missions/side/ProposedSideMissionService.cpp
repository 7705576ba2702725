/*
 * Picks the side mission chains to offer and turns them into the cards that the player sees.
 * Generate chooses at most three chains and stores them through _progress, so the offer lives
 * there and not in this class. Get reads that list back and asks the provider and the database
 * anew for each card, which lets mission and index follow the progress while the offer stays the
 * same.
 */
#include "game/missions/side/ProposedSideMissionService.h"

#include "base/random/RandomUtility.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/ISideMissionProvider.h"
#include "metagame/info/ProposedSideMissionChainInfo.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"

namespace rooftop {

// Offers the chain that the player chose last, then one that wasn't offered just before, then any other.
void ProposedSideMissionService::Generate()
{
	std::vector<MissionChainId> chosen;
	// Adds nothing if every chain is excluded or none is available, so the offer may hold fewer
	// than three.
	const auto addOneBut = [&](const std::vector<MissionChainId>& excluded) {
		if (const auto chains = _available.GetAvailable(excluded); !chains.empty())
			chosen.push_back(RandomUtility::GetRandom(chains)->ChainId());
	};

	// Only a next mission counts here; GetAvailable's look at the district is not taken.
	if (const MissionChainId last = _progress.LastAcceptedChainId(); _available.FindNextMission(last))
		chosen.push_back(last);
	// With A accepted last, A, B and C offered before and D available too, the first call can only
	// add D, the second B or C.
	std::vector<MissionChainId> known = chosen;
	for (const MissionChainId& proposed : _progress.ProposedChains())
		known.push_back(proposed);
	addOneBut(known);
	addOneBut(chosen);
	_progress.SetProposedChains(List<MissionChainId>(std::move(chosen)));
}

std::vector<ProposedSideMissionChainInfo> ProposedSideMissionService::Get()
{
	// A kept offer is reused, so the cards don't change at random from call to call.
	if (_progress.ProposedChains().IsEmpty())
		Generate();
	const MissionChainId accepted = _progress.LastAcceptedChainId();
	const MissionChainId completed = _progress.LastCompletedChainId();

	std::vector<ProposedSideMissionChainInfo> cards;
	for (const MissionChainId& proposed : _progress.ProposedChains())
	{
		const SideMissionDatabaseEntry* mission = _available.FindNextMission(proposed);
		if (!mission)
			continue; // a later version of the game may lack it, and so may this scene
		const SideMissionChainDatabaseEntry& chain = *_database.FindChain(proposed);
		// Compares addresses, so it means the first place in the stored list. If that chain is
		// skipped, no other card takes its role.
		const bool isFirst = &proposed == _progress.ProposedChains().begin();
		const int index = _database.GetMissionIndex(*mission);
		cards.push_back({
			.ChainId = proposed,
			.ChainLocalizedName = chain.LocalizedNameString,
			.ChainLocalizedDescription = chain.LocalizedDescriptionString,
			.MissionIndex = index,
			.MissionCount = chain.MissionCount(),
			.BorderSprite = chain.SideMissionBorderSpriteId,
			.ChainSprite = chain.SideMissionSpriteId,
			.ChainTypeSprite = chain.SideMissionTypeSpriteId,
			.Continue = isFirst && index > 0 && _available.FindNextMission(completed),
			.Replay = isFirst && accepted == proposed && accepted != completed,
		});
	}
	return cards;
}

} // namespace rooftop
