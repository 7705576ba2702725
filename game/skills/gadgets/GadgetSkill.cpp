/*
 * Adds an upgrade stat to a skill's charges, and refills them when that stat changes.
 */
#include "game/skills/gadgets/GadgetSkill.h"

#include <algorithm>

namespace rooftop {

GadgetSkill::GadgetSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs,
	std::string_view maxChargesStat)
	: AbstractActiveSkill(unit, model, configs), _upgrades(StatsStorage()), _maxChargesStat(maxChargesStat)
{
	_upgraded = _upgrades.StatsChanged().Subscribe([this](std::span<const std::string_view> names) {
		// A refill gives back all charges, not just the added one: with 0 of 3 left it goes to 3.
		if (std::ranges::find(names, _maxChargesStat) != names.end()
			&& GetCurrentCharges() < static_cast<float>(MaxCharges()))
			SetFullCharges();
	});
}

int GadgetSkill::MaxCharges() const
{
	return AbstractActiveSkill::MaxCharges() + static_cast<int>(GetUpgrade(_maxChargesStat));
}

} // namespace rooftop
