#pragma once

#include "base/ids/CharacterSkinId.h"

#include <memory>

namespace rooftop {

class IGoal;
struct GoalState;

class ICharacterSkinGoalFactory
{
public:
	virtual ~ICharacterSkinGoalFactory() = default;

	// The goal that is configured for the skin, which counts in this record.
	virtual std::unique_ptr<IGoal> Create(CharacterSkinId characterSkinId,
		std::shared_ptr<GoalState> goalState) = 0;
};

} // namespace rooftop
