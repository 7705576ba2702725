/*
 * Checks the loaded side mission content for what the game relies on and reports each fault at the
 * record concerned. The constant at the end hands CheckSideMissions to a ContentCheck during
 * static initialisation, so nothing needs to call it by name.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/AssetSet.h"
#include "game/missions/FamilyMissions.h"

#include <algorithm>

namespace rooftop {

namespace {

// Each type must be there once, and each chain must belong to exactly one type.
void CheckTypes(const SideMissionDatabase& database, ContentReader& reader)
{
	for (ChainType type : {ChainType::Infinite, ChainType::Finite, ChainType::InfiniteConditional})
		if (std::ranges::count(database.SideMissionChainTypes, type, &SideMissionChainType::Type) != 1)
			reader.AddError(database.SideMissionChainTypes, Format("The type {0} must stand here once.", type));
	for (const SideMissionChainDatabaseEntry& chain : database.SideMissionChains)
	{
		// Counts across all types: a chain listed twice in one type, or once in each of two, gives
		// 2, and an unlisted one gives 0.
		int types = 0;
		for (const SideMissionChainType& type : database.SideMissionChainTypes)
			types += static_cast<int>(std::ranges::count(type.MissionChains, chain.ChainId()));
		// If two chains share an id, FindChain can return only one of them, so the address of the
		// other differs.
		if (types != 1 || database.FindChain(chain.ChainId()) != &chain)
			reader.AddError(chain, "A chain needs a Name of its own, which stands once in SideMissionChainTypes.");
	}
}

void CheckSideMissions(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
{
	// May be null; then the pictures go unchecked, but the rest is still checked.
	const std::shared_ptr<const AssetSet> pictures = assets.Find<AssetSet>("AssetSet");
	for (const SideMissionDatabase* database : loaded.All<SideMissionDatabase>())
	{
		CheckTypes(*database, reader);
		for (const SideMissionChainDatabaseEntry& chain : database->SideMissionChains)
		{
			for (const SpriteAssetId* picture :
				{&chain.SideMissionSpriteId, &chain.SideMissionTypeSpriteId, &chain.SideMissionBorderSpriteId})
				if (pictures && std::ranges::find(pictures->Sprites, *picture) == pictures->Sprites.end())
					reader.AddError(*picture, Format("AssetSet lacks {0}, a picture of the card.", *picture));
			// SideMissionService::Place draws from the points at random and hands on the prefabs.
			for (const SideMissionDatabaseEntry& mission : chain.SideMissions)
				if (mission.MissionPrefabs.IsEmpty() || mission.MissionPoints.IsEmpty())
					reader.AddError(mission, "A mission needs MissionPrefabs and MissionPoints to choose from.");
		}
	}
}

const ContentCheck sideMissionsCheck(&CheckSideMissions);

} // namespace

} // namespace rooftop
