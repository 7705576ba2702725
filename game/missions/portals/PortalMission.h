#pragma once

#include "engine/flow/Flow.h"
#include "game/missions/PortalMissionStatus.h"

#include <memory>

namespace rooftop {

class IMissionInfo;
class IPortalMissionConfiguration;
class PlacedMission;
class SignalBus;
struct Vector3;

// A portal that has opened. It is accepted by whoever comes near it, and fails if he leaves then.
class PortalMission : public std::enable_shared_from_this<PortalMission>
{
public:
	PortalMission(std::shared_ptr<PlacedMission> mission, int activationNumber, const IPortalMissionConfiguration& configuration,
		SignalBus& signals);

	const std::shared_ptr<const IMissionInfo>& Info() const;
	PortalMissionStatus Status() const { return _status; }

	bool IsAtAcceptDistance(const Vector3& player) const;
	bool IsFailedByDistance(const Vector3& player) const;
	bool IsOver() const;
	bool IsWon() const;

	void Open();
	Flow<> Accept();
	Flow<> End(PortalMissionStatus status); // won or failed
	Flow<> Remove();                        // neither won nor failed, so it opens again
	void CompleteByCheats();

private:
	void SetStatus(PortalMissionStatus status);
	void HideMark();

	std::shared_ptr<PlacedMission> _mission;
	int _activationNumber;
	const IPortalMissionConfiguration& _configuration;
	SignalBus& _signals;
	double _activateTime; // real
	PortalMissionStatus _status = PortalMissionStatus::Active;
};

} // namespace rooftop
