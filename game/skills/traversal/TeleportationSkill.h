#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

class ISkillPositionsProvider;
struct Material;

struct TeleportationSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo TpBeginAnimation;
	AnimatorTriggerInfo TpCompleteAnimation;
	float ReleaseUnitDelay = 0;      // seconds for which the unit is gone
	Owned<ISkillPositionsProvider> TpPointModel; // the place where it appears
	List<UnitAttribute> Attributes = Empty;      // the unit has these meanwhile

	// The clips send these events when nobody should see the unit.
	AnimatorEventName HideMeshEvent;
	AnimatorEventName ShowMeshEvent;
	bool HideMeshOnComplete = false; // the unit stays hidden afterwards
	std::shared_ptr<const Material> SkinMaterial; // if set, the skin keeps it from then on

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(TeleportationSkillModel)
};

// Vanishes, and appears behind somebody's back.
class TeleportationSkill final : public AbstractActiveSkill
{
public:
	TeleportationSkill(IUnit& unit, const TeleportationSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void FinalizeSkill() override { ShowUnitMesh(); }

	void ShowUnitMesh();
	void ChangeMaterial();

	const TeleportationSkillModel& _model;
};

} // namespace rooftop
