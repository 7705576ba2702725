#pragma once

#include "game/missions/ICampaignMissionDatabase.h"

#include <vector>

namespace rooftop {

class ICampaignConfiguration;
struct LevelsGeneratorConfig;
struct MissionChainId;
struct SceneMissionSet;

// Puts the chains into the order of the configuration when somebody first asks, since the studio may change that until
// the player is in.
class CampaignMissionDatabaseProvider final : public ICampaignMissionDatabase
{
public:
	CampaignMissionDatabaseProvider(const LevelsGeneratorConfig& missions, const ICampaignConfiguration& order)
		: _missions(missions), _order(order) {}

	const SceneId& GetSceneId(int level) const override;
	const MissionDatabaseEntry& GetMission(int level) const override { return *Find(level).Entry; }
	const CampaignMissionChain& GetMissionChain(int level) const override { return *Find(level).Chain; }
	int GetMissionIndex(int level) const override;
	bool HasNextMissionInChain(int level) const override;
	bool IsSideMissionsEnabledOnComplete(int level) const override { return Find(level).IsSideMissionsEnabledOnComplete; }
	std::vector<const CampaignMissionChain*> GetAllChains() const override;
	std::vector<const CampaignMissionChain*> GetAllDebugChains() const override;

private:
	struct Mission
	{
		const MissionDatabaseEntry* Entry = nullptr;
		const SceneMissionSet* Scene = nullptr;
		const CampaignMissionChain* Chain = nullptr;
		int Index = 0; // in the chain
		bool IsSideMissionsEnabledOnComplete = false;
	};

	const Mission& Find(int level) const;
	const CampaignMissionChain& GetChain(const MissionChainId& id) const;
	void PutInOrder() const;
	void Add(const CampaignMissionChain& chain, bool isSideMissionsEnabledOnComplete) const;

	const LevelsGeneratorConfig& _missions;
	const ICampaignConfiguration& _order;
	mutable std::vector<Mission> _levels;
	mutable int _firstPassOnlyCount = 0; // missions of chains that are played once
	mutable int _anyCount = 0;           // and of those that repeat
};

} // namespace rooftop
