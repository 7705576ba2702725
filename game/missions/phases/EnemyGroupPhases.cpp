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

class EnemyGroupPhase : public FunctionPhase
{
public:
	EnemyGroupPhase(const EnemyGroupPhaseConfig& config, const IActiveEnemyProvider& enemies)
		: FunctionPhase(config), _config(config), _enemies(enemies) {}

private:
	virtual void Change(IUnit& enemy, bool isEnabled) = 0;

	Flow<> Play() final
	{
		for (const Ref<IUnit>& enemy : std::vector(_enemies.AllEnemies().begin(), _enemies.AllEnemies().end()))
			if (enemy && enemy->EnemyController() && enemy->EnemyController()->EnemyGroup() == _config.EnemyGroupId)
				Change(*enemy, _config.IsEnabled);
		co_return;
	}

	const EnemyGroupPhaseConfig& _config;
	const IActiveEnemyProvider& _enemies;
};

class SetEnemyPassiveSkillEnablePhase final : public EnemyGroupPhase
{
	using EnemyGroupPhase::EnemyGroupPhase;

	void Change(IUnit& enemy, bool isEnabled) override
	{
		IPassiveSkillsManager& skills = enemy.CombatManager().PassiveSkills();
		if (!isEnabled)
			return SwitchOff(skills);
		const UnitPreset& preset = enemy.Stats().Preset();
		for (const auto& skill : preset.Skills.PassiveSkills)
			skills.Add(skill);
		for (const auto& weapon : preset.Weapons)
			if (weapon->SettingsForUnit)
				for (const auto& skill : weapon->SettingsForUnit->PassiveSkills)
					skills.Add(skill);
	}

	static void SwitchOff(const IPassiveSkillsManager& skills)
	{
		for (const std::shared_ptr<IPassiveSkill>& skill : std::vector(skills.Skills().begin(), skills.Skills().end()))
		{
			skill->Deactivate();
			skill->SetEnabled(false);
		}
	}
};

class SetEnemyAIEnablePhase final : public EnemyGroupPhase
{
	using EnemyGroupPhase::EnemyGroupPhase;

	void Change(IUnit& enemy, bool isEnabled) override { enemy.EnemyController()->SetEnableAI(isEnabled); }
};

class SetEnemyEnablePhase final : public EnemyGroupPhase
{
	using EnemyGroupPhase::EnemyGroupPhase;

	void Change(IUnit& enemy, bool isEnabled) override
	{
		if (!isEnabled || !IsDead(enemy)) // dead enemies don't appear again
			enemy.Body().Transform().SetActive(isEnabled);
	}
};

class SetEliteUnitsHealthBarEnablePhase final : public FunctionPhase
{
public:
	SetEliteUnitsHealthBarEnablePhase(const SetEliteUnitsHealthBarEnablePhaseConfig& config, IPopupProvider& popups)
		: FunctionPhase(config), _config(config), _popups(popups) {}

private:
	Flow<> Play() override
	{
		for (const auto& bar : _popups.Get<HealthBarSetPopupViewModel>(true)->EliteUnits)
			if (bar->EnemyGroupId == _config.EnemyGroupId.View())
				(_config.IsEnabled ? bar->MakeVisible : bar->MakeInvisible).Execute();
		co_return;
	}

	const SetEliteUnitsHealthBarEnablePhaseConfig& _config;
	IPopupProvider& _popups;
};

} // namespace

DESCRIBE_DERIVED(EnemyGroupPhaseConfig, IPhaseConfig, IsEnabled, EnemyGroupId)
DESCRIBE_DERIVED(SetEnemyPassiveSkillEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEliteUnitsHealthBarEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEnemyAIEnablePhaseConfig, EnemyGroupPhaseConfig)
DESCRIBE_DERIVED(SetEnemyEnablePhaseConfig, EnemyGroupPhaseConfig)

std::shared_ptr<IPhase> SetEnemyPassiveSkillEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetEnemyPassiveSkillEnablePhase>(*this);
}

std::shared_ptr<IPhase> SetEliteUnitsHealthBarEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetEliteUnitsHealthBarEnablePhase>(*this);
}

std::shared_ptr<IPhase> SetEnemyAIEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetEnemyAIEnablePhase>(*this);
}

std::shared_ptr<IPhase> SetEnemyEnablePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetEnemyEnablePhase>(*this);
}

} // namespace rooftop
