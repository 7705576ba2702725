#pragma once

#include <span>
#include <vector>

namespace rooftop {

struct MissionChainId;
struct SideMissionChainDatabaseEntry;
struct SideMissionDatabaseEntry;

// What the player may play beside the campaign, in the current scene.
class ISideMissionProvider
{
public:
	virtual ~ISideMissionProvider() = default;

	// The chains that may be offered to him.
	virtual std::vector<const SideMissionChainDatabaseEntry*> GetAvailable(std::span<const MissionChainId> excluded) const = 0;

	// The chain's next mission; null if there is none, or none here.
	virtual const SideMissionDatabaseEntry* FindNextMission(const MissionChainId& chainId) const = 0;
	virtual const SideMissionDatabaseEntry* CurrentSideMission() const = 0; // of the chain that he has chosen

	virtual std::vector<MissionChainId> GetCompletedSideMissionChainIds() const = 0; // only chains that end
};

} // namespace rooftop
