/*
 * Switches passive skills, AI, presence or health bars for one group of enemies. Each phase is a
 * plain function of its config and the services it needs, and `ActPhase` makes a phase of it.
 * Three of them pick their enemies through `ForGroup`, while the health bars are found in their
 * popup by the group's id. The functions keep no record of what they changed, so switching back
 * takes another config with the opposite `IsEnabled`.
 */
#include "game/missions/phases/EnemyGroupPhases.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/WeaponPreset.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/UnitPreset.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"

namespace rooftop {

namespace {

// Goes over a copy, since `act` may change the provider's list, for example when it switches an
// enemy off. Enemies that are gone or have no controller are passed over, so `act` can use the
// controller without a test.
void ForGroup(EnemyGroupId group, const IActiveEnemyProvider& enemies, const std::function<void(IUnit&)>& act)
{
	for (const Ref<IUnit>& enemy : std::vector(enemies.AllEnemies().begin(), enemies.AllEnemies().end()))
		if (enemy && enemy->EnemyController() && enemy->EnemyController()->EnemyGroup() == group)
			act(*enemy);
}

// Takes whatever skills the enemy has now, wherever they came from. The copy keeps the loop valid
// if deactivating one changes the list.
void SwitchOff(const IPassiveSkillsManager& skills)
{
	for (const std::shared_ptr<IPassiveSkill>& skill : std::vector(skills.Skills().begin(), skills.Skills().end()))
	{
		// Ended first, and then disabled so that it doesn't start again.
		skill->Deactivate();
		skill->SetEnabled(false);
	}
}

// Reads the preset and not the enemy's present skills. A skill gained in another way is therefore
// switched off by `SwitchOff` but isn't brought back here.
void SwitchOn(IPassiveSkillsManager& skills, const UnitPreset& preset)
{
	for (const auto& skill : preset.Skills.PassiveSkills)
		skills.Add(skill);
	// Weapons without settings for units bring no skills.
	for (const auto& weapon : preset.Weapons)
		if (weapon->SettingsForUnit)
			for (const auto& skill : weapon->SettingsForUnit->PassiveSkills)
				skills.Add(skill);
}

void SetEnemyPassiveSkillEnablePhase(
	const SetEnemyPassiveSkillEnablePhaseConfig& config, const IActiveEnemyProvider& enemies)
{
	ForGroup(config.EnemyGroupId, enemies, [&](IUnit& enemy) {
		IPassiveSkillsManager& skills = enemy.CombatManager().PassiveSkills();
		if (config.IsEnabled)
			SwitchOn(skills, enemy.Stats().Preset());
		else
			SwitchOff(skills);
	});
}

void SetEnemyAIEnablePhase(const SetEnemyAIEnablePhaseConfig& config, const IActiveEnemyProvider& enemies)
{
	ForGroup(config.EnemyGroupId, enemies,
		[&](IUnit& enemy) { enemy.EnemyController()->SetEnableAI(config.IsEnabled); });
}

void SetEnemyEnablePhase(const SetEnemyEnablePhaseConfig& config, const IActiveEnemyProvider& enemies)
{
	ForGroup(config.EnemyGroupId, enemies, [&](IUnit& enemy) {
		// Switching off skips the test for death, so bodies disappear along with the living.
		if (!config.IsEnabled || !IsDead(enemy)) // dead enemies don't appear again
			enemy.Body().Transform().SetActive(config.IsEnabled);
	});
}

void SetEliteUnitsHealthBarEnablePhase(const SetEliteUnitsHealthBarEnablePhaseConfig& config, IPopupProvider& popups)
{
	// Reaches the bars that the popup holds at this moment; one that is added later isn't touched.
	for (const auto& bar : popups.Get<HealthBarSetPopupViewModel>(true)->EliteUnits)
		if (bar->EnemyGroupId == config.EnemyGroupId.View())
			(config.IsEnabled ? bar->MakeVisible : bar->MakeInvisible).Execute();
}

} // namespace

// The switch and the group are described once in the base, and the four configs below add no
// fields of their own.
DESCRIBE_DERIVED(EnemyGroupPhaseConfig, IPhaseConfig, IsEnabled, EnemyGroupId)
DESCRIBE_DERIVED(SetEnemyPassiveSkillEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEliteUnitsHealthBarEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEnemyAIEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEnemyEnablePhaseConfig, EnemyGroupPhaseConfig)

std::shared_ptr<IPhase> SetEnemyPassiveSkillEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<SetEnemyPassiveSkillEnablePhase>>(*this);
}

std::shared_ptr<IPhase> SetEliteUnitsHealthBarEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<SetEliteUnitsHealthBarEnablePhase>>(*this);
}

std::shared_ptr<IPhase> SetEnemyAIEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<SetEnemyAIEnablePhase>>(*this);
}

std::shared_ptr<IPhase> SetEnemyEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<SetEnemyEnablePhase>>(*this);
}

} // namespace rooftop
