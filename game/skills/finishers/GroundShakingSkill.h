#pragma once

#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class ICameraManager;
struct ShakeCameraSettings;

// The base of finishers that shake the ground. Their clips strike by "check4Hit", and by "shakeCam" the player feels it.
class GroundShakingSkill : public AbstractActiveSkill
{
protected:
	GroundShakingSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras, const ShakeCameraSettings& shake, const DamageObject& felt)
		: AbstractActiveSkill(unit, model, configs), _cameras(cameras), _shake(shake), _felt(felt) {}

	virtual void StrikeAround() = 0;

private:
	void AnimatorEventsListener(std::string_view event) final;

	const ICameraManager& _cameras;
	const ShakeCameraSettings& _shake;
	const DamageObject& _felt; // how strongly the player feels the ground shake
};

} // namespace rooftop
