/*
 * Declares a passive skill that acts on the player's screen and not on the unit, with the model
 * that names the frame to show.
 */
#pragma once

#include "base/ids/CharacterVignetteId.h"
#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"

namespace rooftop {

class IPopupProvider;
struct CharacterVignetteViewModel;

// Shows a frame around the player's screen.
struct RuvedVisionPassiveSkillModel : PassiveSkillModel
{
	CharacterVignetteId VignetteId;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RuvedVisionPassiveSkillModel)
};

class RuvedVisionPassiveSkill : public AbstractPassiveSkill
{
public:
	RuvedVisionPassiveSkill(IUnit& unit, const RuvedVisionPassiveSkillModel& model, IPopupProvider& popups);

private:
	void EnableOnUnit() override;
	void DisableOnUnit() override;

	// A reference, so the model must outlive the skill.
	const RuvedVisionPassiveSkillModel& _model;
	// Got once in the constructor, so showing and hiding reach the same view model.
	const std::shared_ptr<CharacterVignetteViewModel> _vignette;
};

} // namespace rooftop
