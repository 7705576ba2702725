#pragma once

#include "base/events/Subscription.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <array>

namespace rooftop {

class ICharacterProvider;
class IConfigProviderService;
class IGadgetProvider;
class IPlayerProvider;
class ISkillProvider;
class SignalBus;

// Skills and gadgets that the player gets while he is on the street work at once. A hero gets those that are his.
class PlayerSkillsObserver final : public INeedInitialize
{
public:
	PlayerSkillsObserver(const IConfigProviderService& configs, SignalBus& game, const IPlayerProvider& players,
		const ICharacterProvider& heroes, const IGadgetProvider& gadgets, const ISkillProvider& skills);

	void Initialize() override;

private:
	void ActivateSkill(SkillId skillId, int skillLevel);
	void DeactivateSkill(SkillId skillId, int skillLevel);
	bool IsCarried(SkillId skillId) const;

	// Calls `change` with each model that a level of a skill gives the hero, and with who keeps it.
	template<class Change> void ChangeSkills(SkillId skillId, int skillLevel, Change change);

	const IConfigProviderService& _configs;
	SignalBus& _game;
	const IPlayerProvider& _players;
	const ICharacterProvider& _heroes;
	const IGadgetProvider& _gadgets;
	const ISkillProvider& _skills;
	std::array<Subscription, 4> _subscriptions;
};

} // namespace rooftop
