/*
 * Compares the campaign's missions with the game configuration and the pictures. CheckCampaign
 * goes through the loaded configurations, has CheckOrder match the chains by name, and
 * CheckMission look at single missions. It also makes sure that some mission repeats, which needs
 * a view over all chains and so can't be done per mission. Findings go to the reader.
 */
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/AssetSet.h"
#include "game/core/ConfigData.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/JournalIcon.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/CampaignConfig.h"

#include <algorithm>
#include <set>

namespace rooftop {

namespace {

// The configuration says in which order the chains are played, so both must have the same ones.
void CheckOrder(const CampaignMissionDatabase& campaign, const GameConfig& config, ContentReader& reader)
{
	// The views point into the names of the configuration and the campaign, which stay in place
	// during the check. Without a Campaign, wanted stays empty and each chain is refused.
	std::set<std::string_view> wanted, known;
	if (config.Campaign)
		for (const CampaignChainOverrideConfig& chain : Records(config.Campaign->CampaignChainOverrideSet))
			wanted.insert(chain.CampaignMissionChainId.View());
	bool isAnyOther = false;
	// The insertion comes first so that the name is noted as known in either case; it fails for a
	// name that occurred before.
	for (const CampaignMissionChain& chain : Records(campaign.Chains))
		if (!known.insert(chain.Name).second || !wanted.contains(chain.Name))
		{
			isAnyOther = true;
			reader.Refuse(chain.Name, Format("CampaignChainOverrideSet must name each chain, and each once.{0}",
				NearestName(chain.Name, wanted, std::identity()).Question()));
		}
	// Stays silent once a chain was refused above, because a misspelt name would otherwise be
	// reported twice: as an unknown chain and as a missing one.
	for (std::string_view chain : wanted)
		if (!known.contains(chain) && !isAnyOther)
			reader.Refuse(campaign.Chains, Format("The chain {0} of CampaignChainOverrideSet is missing.", chain));
}

void CheckMission(const MissionDatabaseEntry& mission, const AssetSet& pictures, ContentReader& reader)
{
	// The generator draws a start point from MissionPoints and passes on MissionPrefabs, so
	// neither may be empty.
	if (mission.MissionPrefabs.IsEmpty() || mission.MissionPoints.IsEmpty())
		reader.Refuse(mission, "A mission needs MissionPrefabs and MissionPoints to choose from.");
	// Which of the two types marks the mission depends on a feature switch, so both need their
	// picture. None needs no picture.
	for (IndicatorType type : {mission.IndicatorType, mission.AlternativeIndicatorType})
		if (const SpriteAssetId icon = JournalIconOf(type);
			type != IndicatorType::None && std::ranges::find(pictures.Sprites, icon) == pictures.Sprites.end())
			reader.AddError(mission, Format("AssetSet lacks {0}, the mission's picture in the journal.", icon));
}

void CheckCampaign(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ConfigData* configs : loaded.All<ConfigData>())
	{
		if (!configs->LevelsGeneratorConfig || !configs->LevelsGeneratorConfig->CampaingMissions || !configs->GameConfig)
			continue;
		const CampaignMissionDatabase& campaign = *configs->LevelsGeneratorConfig->CampaingMissions;
		CheckOrder(campaign, *configs->GameConfig, reader);
		const std::shared_ptr<const AssetSet> pictures = assets.Find<AssetSet>("AssetSet");
		bool isRepeating = false;
		for (const CampaignMissionChain& chain : Records(campaign.Chains))
			for (const SceneMissionSet& scene : chain.Levels)
				for (const MissionDatabaseEntry& mission : Records(scene.MissionDatabaseEntries))
				{
					// Without an AssetSet the single missions aren't checked, but the search for a
					// repeating one goes on.
					if (pictures)
						CheckMission(mission, *pictures, reader);
					// The LoopType of the mission counts here, not that of its chain, as in the
					// lookup of a level.
					isRepeating |= mission.LoopType != LoopType::FirstPassOnly;
				}
		if (!isRepeating)
			reader.AddError(campaign.Chains, "Some mission must repeat, or the campaign ends after its first pass.");
	}
}

const ContentCheck campaignCheck(&CheckCampaign);

} // namespace

} // namespace rooftop
