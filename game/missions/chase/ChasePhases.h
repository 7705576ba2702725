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
	std::string TutorialTag;                     // of what lights up then,
	List<CharacterId> AvailableCharacters = Empty; // for these heroes
	float TimeFreezeDuration = 0;                // real seconds
	float TimeUnfreezeDuration = 0;
	float TimeScale = 1;

	DESCRIBED(ChaseCarPhaseConfig)
};

// He hits it until nothing is left of it.
struct DestroyCarPhaseConfig : ChaseCarPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(DestroyCarPhaseConfig)
};

// He gets onto it by his webs. Who misses it has lost.
struct ZipToChaseCarPhaseConfig : ChaseCarPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ZipToChaseCarPhaseConfig)
};

// The car comes, far away from the player. It goes with its mission, if nobody has taken it away before.
struct SpawnMissionCarPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const CarConfiguration> Car;
	List<std::shared_ptr<const CarConfiguration>> PoliceCars = Empty; // each behind the one before
	std::shared_ptr<const RoadSystemMask> PathMask; // where they drive, and nobody else
	bool HasEntryCinematic = false;                 // they wait for `FinishMissionCarCinematicStatePhaseConfig`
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
