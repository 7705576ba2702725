#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

struct UnitPreset;

// These are no attacks, but deaths that a mission or a kind of enemy wants. Nobody can evade them.

// Kills one enemy in each frame, until none is left around.
struct KillAllEnemiesSkillModel final : ActiveSkillModel
{
	float KillAreaRadius = 0; // metres around the unit
	DamageObject Damage;      // its damage is raised to what kills
	List<std::shared_ptr<const UnitPreset>> ExcludedUnits = Empty;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(KillAllEnemiesSkillModel)
};

// Available for every request, so no unit may have it by itself: whoever wants the death adds and uses the skill.
struct SuicideSkillModel final : ActiveSkillModel
{
	DamageObject FatalDamage; // its damage is raised to what kills

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SuicideSkillModel)
};

class KillAllEnemiesSkill final : public AbstractActiveSkill
{
public:
	KillAllEnemiesSkill(IUnit& unit, const KillAllEnemiesSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState) override { StartSkillSequence(); }
	Flow<> SkillSequence() override;

	bool IsSpared(const IUnit& enemy) const;
	void Kill(IUnit& enemy);

	const KillAllEnemiesSkillModel& _model;
};

class SuicideSkill final : public AbstractActiveSkill
{
public:
	SuicideSkill(IUnit& unit, const SuicideSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view, ButtonState) override { return true; }

private:
	void OnUse(ButtonState) override { StartSkillSequence(); }
	Flow<> SkillSequence() override;

	const SuicideSkillModel& _model;
};

} // namespace rooftop
