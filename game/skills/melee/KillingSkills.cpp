/*
 * Kills by way of ordinary hits whose damage is overwritten with an amount beyond the victim's
 * health. One skill goes through the enemies around the unit, the other turns the hit on the unit
 * itself.
 */
#include "game/skills/melee/KillingSkills.h"

#include "base/maths/Saturate.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/Makes.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(KillAllEnemiesSkillModel, ActiveSkillModel, KillAreaRadius, Damage, ExcludedUnits)
MAKES(KillAllEnemiesSkillModel, KillAllEnemiesSkill)
DESCRIBE_DERIVED(SuicideSkillModel, ActiveSkillModel, FatalDamage)
MAKES(SuicideSkillModel, SuicideSkill)

Flow<> KillAllEnemiesSkill::SkillSequence()
{
	const auto around = Unit().CombatManager().EnemyAround();
	// A copy, because the loop waits a frame after each kill and the manager's own list may change
	// meanwhile. Enemies who arrive later are not included.
	const std::vector<Ref<IUnit>> enemies(around.begin(), around.end());
	for (const Ref<IUnit>& enemy : enemies)
		if (enemy && !IsSpared(*enemy) && DistanceBetweenCenters(Unit(), *enemy) <= _model.KillAreaRadius)
		{
			Kill(*enemy);
			co_await NextFrame();
		}
}

bool KillAllEnemiesSkill::IsSpared(const IUnit& enemy) const
{
	// Presets are compared by Id, and empty entries in the list are skipped.
	return std::ranges::any_of(_model.ExcludedUnits,
		[&](const auto& spared) { return spared && spared->Id == enemy.Stats().Preset().Id; });
}

void KillAllEnemiesSkill::Kill(IUnit& enemy)
{
	const auto hit = ConstructDamage(_model.Damage);
	// 500 hit points make a hit of 1000; a huge maximum is capped instead of overflowing.
	hit->Damage = static_cast<float>(SaturatedMultiply(enemy.Health().MaxHp(), 2));
	enemy.CombatManager().TakeHit(hit);
}

Flow<> SuicideSkill::SkillSequence()
{
	const auto hit = ConstructDamage(_model.FatalDamage);
	hit->Damage = 2147483648.0f; // more than anybody can have
	hit->Inflictor = {};
	hit->Priority = std::numeric_limits<int>::max();
	Unit().CombatManager().TakeHit(hit);
	co_await NextFrame();
}

} // namespace rooftop
