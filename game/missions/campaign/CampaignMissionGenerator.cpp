/*
 * Holds the next campaign mission from its placing until somebody takes it over.
 * GenerateIfNotExists chooses by the current level, the getters describe what was placed, and
 * TakeMission hands it out and leaves the generator empty for the next one. While it is empty, the
 * getters give null, false or empty values.
 */
#include "game/missions/campaign/CampaignMissionGenerator.h"

#include "base/random/RandomUtility.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/core/MissionType.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

namespace rooftop {

void CampaignMissionGenerator::GenerateIfNotExists()
{
	// Repeated calls keep the mission, so its random start point doesn't change before it is
	// taken.
	if (_mission)
		return;
	const int level = _levels.CurrentLevel();
	const MissionDatabaseEntry& entry = _campaign.GetMission(level);
	// An entry without an alternative keeps its usual indicator even if the feature is enabled.
	const bool isMarkedOtherwise =
		_features.Get().IsAlternativeIndicatorsEnabled && entry.AlternativeIndicatorType != IndicatorType::None;
	_mission = _missions.Place(
		{.Family = MissionFamily::Campaign,
			.StartPoint = RandomUtility::GetRandom(entry.MissionPoints),
			.Reward = ContentsOf(entry.RegularReward),
			.CompleteScreenType = entry.MetaGameType,
			.IndicatorType = isMarkedOtherwise ? entry.AlternativeIndicatorType : entry.IndicatorType},
		entry.MissionPrefabs.Items());
	// Remembered with the mission, so that the chain and index still belong to it if the current
	// level moves on.
	_chain = &_campaign.GetMissionChain(level);
	_index = _campaign.GetMissionIndex(level);
}

// The caller becomes the owner. ChainId must be read before this, since it is empty afterwards.
std::shared_ptr<PlacedMission> CampaignMissionGenerator::TakeMission()
{
	_chain = nullptr;
	_index = 0;
	return std::exchange(_mission, nullptr);
}

std::shared_ptr<const IMissionInfo> CampaignMissionGenerator::CurrentMissionInfo() const
{
	return _mission ? _mission->Info() : nullptr;
}

bool CampaignMissionGenerator::IsBoss() const { return _mission && _mission->Info()->Type() == MissionType::BossFight; }
bool CampaignMissionGenerator::HasCompleteScreen() const { return _mission && _mission->Info()->HasCompleteScreen(); }
MissionChainId CampaignMissionGenerator::ChainId() const { return _chain ? _chain->ChainId() : MissionChainId(); }

Contents CampaignMissionGenerator::GetReward(bool isMissionSuccess) const
{
	return _mission ? _mission->Info()->GetReward(isMissionSuccess) : Contents();
}

} // namespace rooftop
