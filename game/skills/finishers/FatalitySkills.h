#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// Skills that start others: finishers, which end a fight with one enemy. The unit has the finishers too. They have the same
// family and the same button, and each pays its own cost.

// Starts its finishers in turn, in an order that each unit has for itself. Nobody can hurt the unit meanwhile.
struct FatalitySkillModel final : ActiveSkillModel
{
	List<std::shared_ptr<const ActiveSkillModel>> FatalityList = Empty;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(FatalitySkillModel)
};

// Starts the last finisher that is available, which then goes on by itself.
struct FatalityLauncherModel final : ActiveSkillModel
{
	List<std::shared_ptr<const ActiveSkillModel>> Fatality = Empty;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(FatalityLauncherModel)
};

class FatalitySkill final : public AbstractActiveSkill
{
public:
	FatalitySkill(IUnit& unit, const FatalitySkillModel& model, const IConfigProviderService& configs);

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool HaveToSpendSkillEnergy() const override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	void SelectNextSkill() { _skillIndex = (_skillIndex + 1) % static_cast<int>(_shuffledSkills.size()); }

	const FatalitySkillModel& _model;
	std::vector<std::shared_ptr<const ActiveSkillModel>> _shuffledSkills;
	int _skillIndex = 0;            // the finisher whose turn it is
	Ref<IActiveSkill> _selected;    // the finisher that was available when somebody last asked
	Ref<IActiveSkill> _running;
};

class FatalityLauncher final : public AbstractActiveSkill
{
public:
	FatalityLauncher(IUnit& unit, const FatalityLauncherModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool HaveToSpendSkillEnergy() const override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnSkillComplete() override;

	const FatalityLauncherModel& _model;
	Ref<IActiveSkill> _prepared; // the finisher that was available when somebody last asked
	Ref<IActiveSkill> _launched; // the finisher that begins when this skill ends
};

} // namespace rooftop
