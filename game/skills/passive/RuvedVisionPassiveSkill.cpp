/*
 * Shows a vignette when the skill is enabled and hides it when the skill is disabled, both by
 * commands to a view model got from the popups.
 */
#include "game/skills/passive/RuvedVisionPassiveSkill.h"

#include "game/skills/Makes.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/navigation/IPopupProvider.h"

namespace rooftop {

DESCRIBE_DERIVED(RuvedVisionPassiveSkillModel, PassiveSkillModel, VignetteId)
MAKES(RuvedVisionPassiveSkillModel, RuvedVisionPassiveSkill)

RuvedVisionPassiveSkill::RuvedVisionPassiveSkill(
	IUnit& unit, const RuvedVisionPassiveSkillModel& model, IPopupProvider& popups)
	: AbstractPassiveSkill(unit, model), _model(model), _vignette(popups.Get<CharacterVignetteViewModel>(true))
{
}

void RuvedVisionPassiveSkill::EnableOnUnit() { _vignette->ShowVignette.Execute(_model.VignetteId); }
// Hiding takes no id, so it doesn't say which vignette is meant.
void RuvedVisionPassiveSkill::DisableOnUnit() { _vignette->HideVignette.Execute(); }

} // namespace rooftop
