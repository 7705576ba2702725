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

	// Whom this enemy may attack now, or else the player, asked anew each time. Null while there is nobody.
	IUnit* TokenTarget() const;

	// `TokenTarget`, or else the target that the skill has set.
	IUnit* Target() const override;

private:

	const IPlayerProvider& _players;
};

} // namespace rooftop
