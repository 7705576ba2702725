#pragma once

#include <vector>

namespace rooftop {

struct CampaignMissionChain;
struct MissionDatabaseEntry;
struct SceneId;

// The campaign: its missions chain by chain, once in full, then those again that repeat. Levels count from 1.
class ICampaignMissionDatabase
{
public:
	virtual ~ICampaignMissionDatabase() = default;

	virtual const SceneId& GetSceneId(int level) const = 0;
	virtual const MissionDatabaseEntry& GetMission(int level) const = 0;
	virtual const CampaignMissionChain& GetMissionChain(int level) const = 0;

	// The mission's place in its chain, from 0. From the level on that ends the first pass, it goes on counting by whole chains.
	virtual int GetMissionIndex(int level) const = 0;

	virtual bool HasNextMissionInChain(int level) const = 0;

	// Whether side missions begin when this level's chain is completed.
	virtual bool IsSideMissionsEnabledOnComplete(int level) const = 0;

	// The chains of the campaign in the order in which they are played, and those that content may put in their place for tests.
	virtual std::vector<const CampaignMissionChain*> GetAllChains() const = 0;
	virtual std::vector<const CampaignMissionChain*> GetAllDebugChains() const = 0;
};

} // namespace rooftop
