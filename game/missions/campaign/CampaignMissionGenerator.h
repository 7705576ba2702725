#pragma once

#include "game/missions/MissionProviders.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICampaignMissionDatabase;
class IGameFeaturesConfiguration;
class PlacedMission;
class PlacedMissions;
struct CampaignMissionChain;

// Places the mission of the player's level in the city.
class CampaignMissionGenerator final : public ICampaignMissionInfoProvider, public ICampaignMissionDataProvider
{
public:
	CampaignMissionGenerator(const ICampaignLevelProvider& levels, const ICampaignMissionDatabase& campaign,
		PlacedMissions& missions, const IGameFeaturesConfiguration& features)
		: _levels(levels), _campaign(campaign), _missions(missions), _features(features) {}

	void GenerateIfNotExists();

	const std::shared_ptr<PlacedMission>& Mission() const { return _mission; }

	// Hands the mission over. From now on there is none, but what stands in the city stays.
	std::shared_ptr<PlacedMission> TakeMission();

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;
	const CampaignMissionChain* CurrentChain() const { return _chain; } // null without a mission
	int CurrentMissionIndex() const { return _index; }                  // in the chain, from 0

	bool IsBoss() const override;
	bool HasCompleteScreen() const override;
	MissionChainId ChainId() const override;
	Contents GetReward(bool isMissionSuccess) const override;

private:
	const ICampaignLevelProvider& _levels;
	const ICampaignMissionDatabase& _campaign;
	PlacedMissions& _missions;
	const IGameFeaturesConfiguration& _features;
	std::shared_ptr<PlacedMission> _mission;
	const CampaignMissionChain* _chain = nullptr;
	int _index = 0;
};

} // namespace rooftop
