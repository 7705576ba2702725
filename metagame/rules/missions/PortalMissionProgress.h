#pragma once

#include <memory>

namespace rooftop {

class IPortalMissionConfiguration;
struct PortalMissionProgressState;

// One portal is open at a time. The next one opens some levels after it was played, won or not, or by time.
class PortalMissionProgress
{
public:
	PortalMissionProgress(std::shared_ptr<PortalMissionProgressState> state,
		const IPortalMissionConfiguration& configuration);

	bool HasActiveMission() const;
	int LastActivatedMissionIndex() const; // -1 before the first
	int ActivatedMissionsCount() const;
	int CampaignPlusSideLevelLastPortalPlayed() const; // 0 before the first
	int CompletedMissionsCount() const;

	bool CanActivateMission(int currentCampaignLevel, int currentCampaignPlusSideLevel,
		bool isActivationOnTimer) const;
	void ActivateMission(int missionIndex);
	void CompleteMission(int currentCampaignPlusSideLevel);
	void FailMission(int currentCampaignPlusSideLevel);

private:
	void EndMission(int currentCampaignPlusSideLevel);

	std::shared_ptr<PortalMissionProgressState> _state;
	const IPortalMissionConfiguration& _configuration;
};

} // namespace rooftop
