#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"

namespace rooftop {

// Throws somebody up by one blow, after a dash to him if he is far. With the stat "airLaunchBonusAttack" everybody else around
// is hit too.
struct AirLauncherSkillModel final : ActiveSkillModel
{
	rooftop::DashConfig DashConfig;
	float MinDashDistance = 0; // metres between the two
	ComboModel AirLaunchCombo; // its first attack, whose reactions throw him up
	bool IsRootMotionEnabled = true; // if false, the blow's animation moves nobody
	float BonusAttackRadius = 0; // metres between the bodies
	DamageObject BonusAttack;
	PoolableElementId BonusEffectUnderFeetId;

	void Check() const { AirLaunchCombo.CheckHasAttacks(1); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AirLauncherSkillModel)
};

class AirLauncherSkill final : public AbstractActiveSkill
{
public:
	AirLauncherSkill(IUnit& unit, const AirLauncherSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _selectedTarget = nullptr; }
	void AnimatorEventsListener(std::string_view event) override;

	void Launch();
	bool HasBonusAttack() const;
	void StrikeOthers(const IUnit* launched);

	const AirLauncherSkillModel& _model;
	Ref<IUnit> _selectedTarget; // somebody whom the parameters name, until the skill begins; then the best found
};

} // namespace rooftop
