#pragma once

#include "base/ids/CharacterId.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/IndicatorType.h"
#include "metagame/core/MissionFamily.h"

// A car drives through the city, others may follow it, and the player has to stop it.
namespace rooftop {

struct CarConfiguration;
struct RoadSystemMask;

// How the player is helped while he aims at the car.
struct ChaseCarPhaseConfig : IPhaseConfig
{
	std::string TutorialTag;                     // the tag of what lights up while he aims
	List<CharacterId> AvailableCharacters = Empty; // only these heroes see that
	float TimeFreezeDuration = 0;                // real seconds in which time slows down when he begins to aim,
	float TimeUnfreezeDuration = 0;              // and in which it gets fast again
	float TimeScale = 1;

	DESCRIBED(ChaseCarPhaseConfig)
};

// The player hits the car until nothing is left of it.
struct DestroyCarPhaseConfig : ChaseCarPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(DestroyCarPhaseConfig)
};

// The player gets onto the car by his webs. If he misses it, the phase is lost.
struct ZipToChaseCarPhaseConfig : ChaseCarPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ZipToChaseCarPhaseConfig)
};

// The car appears, far away from the player. It vanishes together with its mission, if not before.
struct SpawnMissionCarPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const CarConfiguration> Car;
	List<std::shared_ptr<const CarConfiguration>> PoliceCars = Empty; // each behind the one before
	std::shared_ptr<const RoadSystemMask> PathMask; // the roads where they drive, and nobody else does
	bool HasEntryCinematic = false;                 // the cars wait for `FinishMissionCarCinematicStatePhaseConfig`
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::ChaseCar;
	MissionFamily Family = MissionFamily::Debug;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SpawnMissionCarPhaseConfig)
};

struct FinishMissionCarCinematicStatePhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(FinishMissionCarCinematicStatePhaseConfig)
};

struct RemoveMissionCarsPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(RemoveMissionCarsPhaseConfig)
};

} // namespace rooftop
