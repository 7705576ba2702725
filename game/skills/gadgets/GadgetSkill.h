#pragma once

#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// A gadget with a button of its own. Its upgrades change the stats of this skill.
class GadgetSkill : public AbstractActiveSkill
{
public:
	int MaxCharges() const override;

protected:
	// The stat adds charges. Whenever it changes, missing charges come back.
	GadgetSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs,
		std::string_view maxChargesStat);

	float GetUpgrade(std::string_view stat) const { return _upgrades.GetStat(stat); }

private:
	const IStatsStorage& _upgrades;
	const std::string_view _maxChargesStat;
	Subscription _upgraded;
};

} // namespace rooftop
