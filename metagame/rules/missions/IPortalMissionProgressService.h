#pragma once

namespace rooftop {

// Portals open from time to time, one at once. Their rewards are given elsewhere.
class IPortalMissionProgressService
{
public:
	virtual ~IPortalMissionProgressService() = default;

	virtual bool CanActivateMission(bool isActivationOnTimer) const = 0;
	virtual void ActivateMission(int missionIndex, bool isActivationOnTimer) = 0;
	virtual void ActivateMissionByCheat(int missionIndex) = 0; // whether it can or not
	virtual void CompleteMission() = 0;
	virtual void FailMission() = 0;
};

} // namespace rooftop
