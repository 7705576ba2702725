#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/LayerMask.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Blades of light from both hands. From "enableLasers" to "disableLasers" they cut whom they meet, and whoever stands around is
// hit too. Times are seconds, lengths metres.
struct VuvaVorLightBladesSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // the single animation, and its first attack
	float LasersLength = 0;
	float LasersAttackDelay = 0; // from one cut to the next
	float SplashDistance = 0;    // from the unit
	float SplashDelay = 0;
	LayerMask AttackLayer;       // what the blades meet
	Vector3 LeftHandExtraRotation;  // degrees by which the blade is turned against the hand
	Vector3 RightHandExtraRotation;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VuvaVorLightBladesSkillModel)
};

class VuvaVorLightBladesSkill final : public AbstractActiveSkill
{
public:
	VuvaVorLightBladesSkill(IUnit& unit, const VuvaVorLightBladesSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _isDamaging = false; }
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> Cut();
	Flow<> Splash();
	void AddCut(std::vector<Ref<IUnit>>& cut, HumanBone hand, const Vector3& extraRotation) const;

	const VuvaVorLightBladesSkillModel& _model;
	bool _isDamaging = false;
};

} // namespace rooftop
