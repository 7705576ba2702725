#pragma once

#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class IPlayerProvider;

// The base of enemies' skills that go for whoever it is their turn to attack, or else for the player.
class TargetFromTokenSkill : public AbstractActiveSkill
{
protected:
	TargetFromTokenSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players);

	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState) override { StartSkillSequence(); }

	// Whose turn it is now, each time it is asked. Null while there is nobody.
	IUnit* TokenTarget() const;

	// The same, or else whom the skill has set.
	IUnit* Target() const override;

private:

	const IPlayerProvider& _players;
};

} // namespace rooftop
