/*
 * Stores only the configuration provider and asks it at each Create, so a goal follows the
 * configuration that is current when it is made.
 */
#pragma once

#include "metagame/rules/skins/ICharacterSkinGoalFactory.h"

namespace rooftop {

class IGameConfigProvider;

class CharacterSkinGoalFactory final : public ICharacterSkinGoalFactory
{
public:
	explicit CharacterSkinGoalFactory(IGameConfigProvider& provider) : _provider(provider) {}

	std::unique_ptr<IGoal> Create(CharacterSkinId characterSkinId, std::shared_ptr<GoalState> goalState) override;

private:
	IGameConfigProvider& _provider;
};

} // namespace rooftop
