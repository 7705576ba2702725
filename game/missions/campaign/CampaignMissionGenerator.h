#pragma once

#include "game/missions/MissionProviders.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICampaignMissionDatabase;
class IGameFeaturesConfiguration;
class MissionsStructureConstructor;
struct CampaignMissionChain;

// Places the mission of the player's level in the city.
class CampaignMissionGenerator final : public ICampaignMissionInfoProvider, public ICampaignMissionDataProvider
{
public:
	CampaignMissionGenerator(const ICampaignLevelProvider& levels, const ICampaignMissionDatabase& campaign,
		MissionsStructureConstructor& constructor, const IGameFeaturesConfiguration& features)
		: _levels(levels), _campaign(campaign), _constructor(constructor), _features(features) {}

	void GenerateIfNotExists();

	// Forgets the mission. What stands in the city stays.
	void Reset();

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return _mission; }
	const CampaignMissionChain* CurrentChain() const { return _chain; } // null without a mission
	int CurrentMissionIndex() const { return _index; }                  // in the chain, from 0

	bool IsBoss() const override;
	bool HasCompleteScreen() const override;
	MissionChainId ChainId() const override;
	Contents GetReward(bool isMissionSuccess) const override;

private:
	const ICampaignLevelProvider& _levels;
	const ICampaignMissionDatabase& _campaign;
	MissionsStructureConstructor& _constructor;
	const IGameFeaturesConfiguration& _features;
	std::shared_ptr<const IMissionInfo> _mission;
	const CampaignMissionChain* _chain = nullptr;
	int _index = 0;
};

} // namespace rooftop
