#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Two waves run away from the unit, the second one farther. The second one also comes if the skill has ended by then.
struct VuvaVorWaveSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // the single animation, and an attack for each wave
	float FirstWaveRadius = 0; // metres
	float SecondWaveRadius = 0;
	float SecondWaveDelay = 0; // seconds after the first

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VuvaVorWaveSkillModel)
};

class VuvaVorWaveSkill final : public AbstractActiveSkill
{
public:
	VuvaVorWaveSkill(IUnit& unit, const VuvaVorWaveSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	void SendWave(float radius, int attack);
	Flow<> SendSecondWave();

	const VuvaVorWaveSkillModel& _model;
	Flows _waves{*this};
};

} // namespace rooftop
