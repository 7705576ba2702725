#pragma once

#include "game/missions/DazuCampStatus.h"

#include <memory>

namespace rooftop {

class IBeaconService;
class IDazuCampMissionConfiguration;
class IMissionInfo;
class PlacedMission;
class SignalBus;
struct Vector3;

enum class DazuCampFailReason
{
	MissionRestart = 0,
	Distance = 1,
	PlayerDead = 2,
};

// One camp of enemies in the streets.
class DazuCamp
{
public:
	DazuCamp(int index, std::shared_ptr<PlacedMission> mission, const IDazuCampMissionConfiguration& configuration,
		IBeaconService& beacons, SignalBus& signals)
		: Index(index), _mission(std::move(mission)), _configuration(configuration), _beacons(beacons), _signals(signals) {}

	const int Index; // by which the game remembers that it is done
	bool IsForceCompleted = false; // by testers, who see it vanish
	const std::shared_ptr<PlacedMission>& Mission() const { return _mission; }
	const std::shared_ptr<const IMissionInfo>& Info() const;
	DazuCampStatus Status() const { return _status; }

	bool IsWithin(float distance, const Vector3& player) const;

	void Activate();
	void SetStatus(DazuCampStatus status); // also reports it
	void ShowWhenNear(const Vector3& player);
	void Mark();
	void Unmark(); // removes only its own beacon, since camps stand side by side

private:
	std::shared_ptr<PlacedMission> _mission;
	const IDazuCampMissionConfiguration& _configuration;
	IBeaconService& _beacons;
	SignalBus& _signals;
	DazuCampStatus _status = DazuCampStatus::Initialize;
	double _activateTime = 0; // in real seconds
};

} // namespace rooftop
