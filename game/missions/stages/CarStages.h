#pragma once

#include "game/missions/chase/Chase.h"
#include "game/missions/stages/IStage.h"

// The parts of a chase through the city.
namespace rooftop {

// The player gets hold of the car. Afterwards all roads are open again.
struct ChaseCarStage : IStage, Chase
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { CheckChase(reader); }

	DESCRIBED(ChaseCarStage)
};

struct SpawnMissionCarStage : IStage, ChaseCars
{
	bool HasEntryCinematic = false; // the cars wait for a `FinishMissionCarCinematicStage`

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { CheckCars(reader); }

	DESCRIBED(SpawnMissionCarStage)
};

struct FinishMissionCarCinematicStage : IStage
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(FinishMissionCarCinematicStage)
};

struct RemoveMissionCarsStage : IStage
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(RemoveMissionCarsStage)
};

// All traffic lights are red, or change as usual again.
struct SetTrafficLightsStage : IStage
{
	bool IsRedLightsEnabled = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetTrafficLightsStage)
};

} // namespace rooftop
