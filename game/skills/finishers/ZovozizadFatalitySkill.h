#pragma once

#include "base/ids/CharacterVignetteId.h"
#include "base/ids/EquipmentId.h"
#include "base/maths/Color.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// The hero loses his temper: for a while he strikes harder, has claws, and sees his enemies highlighted. Times are seconds.
struct ZovozizadFatalityAttackBuffSkillModel final : PassiveSkillModel
{
	float DamageMultiplier = 1.3f; // added to the hero's own
	float HighlightEnemiesDistance = 100; // metres
	CharacterVignetteId VignetteId;
	Color FresnelColor = {1, 0, 0, 1};
	float FresnelActivationDuration = 0.25f;
	float FresnelFadeOutDuration = 0.2f;
	Color OverlayColor = {1, 0, 0, 1};
	float OverlayStrength = 0.35f;
	float OverlayBlending = 1;
	float OverlayActivationDuration = 0.3f;
	float OverlayFadeOutDuration = 0.2f;
	List<EquipmentId> Claws = Empty;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ZovozizadFatalityAttackBuffSkillModel)
};

struct ZovozizadFatalitySkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo FatalityAnimation;
	std::shared_ptr<const ZovozizadFatalityAttackBuffSkillModel> AttackBuff; // begins when the finisher is over

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ZovozizadFatalitySkillModel)
};

class ZovozizadFatalitySkill final : public AbstractActiveSkill
{
public:
	ZovozizadFatalitySkill(IUnit& unit, const ZovozizadFatalitySkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;

	const ZovozizadFatalitySkillModel& _model;
};

} // namespace rooftop
