#pragma once

#include <vector>

namespace rooftop {

struct MissionChainId;
struct SideMissionDatabaseEntry;

// What the player may play beside the campaign.
class ISideMissionProvider
{
public:
	virtual ~ISideMissionProvider() = default;

	// The next one of the chosen chain; null if there is none, or none in this scene.
	virtual const SideMissionDatabaseEntry* CurrentSideMission() const = 0;

	virtual std::vector<MissionChainId> GetCompletedSideMissionChainIds() const = 0; // of those that end
};

} // namespace rooftop
