/*
 * Declares a component that sets up a single car on a reserved route and takes it down again.
 * Construct must come before StartMission, which uses the services unchecked.
 */
#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ICar;
class ICarTrafficService;
class IPlayerProvider;
class IRoadsSystemService;
class ITrafficLightService;
struct CarConfiguration;
struct RoadSystemMask;

// Tries the route of a chase without its mission.
class TestMissionCarController : public Component
{
public:
	std::shared_ptr<const CarConfiguration> CarForMissions;
	// Identifies the reservation when it is given back, so it must stay the same from start to
	// stop.
	std::shared_ptr<const RoadSystemMask> MissionPath;
	bool DisableTrafficLights = false; // all other cars wait

	void Construct(ICarTrafficService& traffic, IRoadsSystemService& roads, ITrafficLightService& lights,
		const IPlayerProvider& player);

	void StartMission();
	void StopMission();

	DESCRIBED(TestMissionCarController)

private:
	ICarTrafficService* _traffic = nullptr;
	IRoadsSystemService* _roads = nullptr;
	ITrafficLightService* _lights = nullptr;
	const IPlayerProvider* _player = nullptr;
	Ref<ICar> _missionCar;
};

} // namespace rooftop
