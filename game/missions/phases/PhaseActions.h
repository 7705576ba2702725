#pragma once

#include "base/records/Describe.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

// A small thing that happens at once when a phase is over, as its author wrote it.
struct IPhaseAction : Polymorphic
{
	virtual void Invoke(Container& services) const = 0;

	DESCRIBED(IPhaseAction)
};

// The player stands somewhere else, without a step.
struct MovePlayerToPointAction : IPhaseAction
{
	SpawnPointId PointId;

	void Invoke(Container& services) const override;

	DESCRIBED(MovePlayerToPointAction)
};

// Things in the scene play an animation: all that are registered under the name.
struct SetAnimatorTriggerAction : IPhaseAction
{
	std::string AnimatorGameObjectName;
	std::string TriggerName;

	void Invoke(Container& services) const override;

	DESCRIBED(SetAnimatorTriggerAction)
};

} // namespace rooftop
