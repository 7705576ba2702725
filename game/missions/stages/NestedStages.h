#pragma once

#include "game/missions/stages/IStage.h"

namespace rooftop {

// Several stages, where a single one is expected.
struct NestedStages : IStage
{
	List<Owned<IStage>> Stages = Empty;

	void Check(ContentReader& reader) const final;

	DESCRIBED(NestedStages)
};

// Plays its stages one after another.
struct SequenceStages : NestedStages
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SequenceStages)
};

// Plays its stages all at once, until the last one is over.
struct ParallelStages : NestedStages
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(ParallelStages)
};

} // namespace rooftop
