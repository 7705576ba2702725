/*
 * Ties the player's shield service to the unit while the skill is enabled, and passes it figures
 * made of the model's values and the unit's stats.
 */
#include "game/skills/gadgets/EnergeticShieldSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(EnergeticShieldSkillModel, PassiveSkillModel, Strength, Cooldown, BreakPriority, ReflectionDamage)
MAKES(EnergeticShieldSkillModel, EnergeticShieldSkill)

// The shield's upgrades are passive skills too: whenever one comes or goes, the shield is told its new figures.
void EnergeticShieldSkill::EnableOnUnit()
{
	_shield.SetPlayer(&Unit().Stats().Preset());
	const IPassiveSkillsManager& skills = Unit().CombatManager().PassiveSkills();
	Hear(skills.OnActivated().Subscribe([this] { UpdateStats(); }));
	Hear(skills.OnDeactivated().Subscribe([this] { UpdateStats(); }));
}

// Replaces the pointer to the unit's preset that EnableOnUnit handed over.
void EnergeticShieldSkill::DisableOnUnit() { _shield.SetPlayer(nullptr); }

void EnergeticShieldSkill::UpdateStats() const
{
	const IUnitStats& stats = Unit().Stats();
	// Stats are added to the model's values: a cooldown of 5 with a stat of -1 gives 4, and a
	// strength of 3 with 1.8 gives 4, as the cast drops the fraction. Reflection is on for any
	// stat but 0.
	_shield.UpdateStats(_model.Cooldown + stats.GetStat(StatsUtility::GadgetEnergeticShieldCooldown),
		_model.Strength + static_cast<int>(stats.GetStat(StatsUtility::GadgetEnergeticShieldStrength)),
		stats.GetStat(StatsUtility::GadgetEnergeticShieldReflection) != 0, _model.BreakPriority, _reflectionDamage);
}

} // namespace rooftop
