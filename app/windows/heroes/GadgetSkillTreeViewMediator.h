#pragma once

#include "app/windows/heroes/SkillTreeViewMediatorBase.h"

namespace rooftop {

class GadgetsAnalyticProvider;
class IGadgetProvider;
class IGadgetSkillConfiguration;
class IGadgetSkillService;
class IViewCharacterSelectionProvider;
class ViewGadgetSelectionProvider;

// The skills that a gadget has from the start aren't shown.
class GadgetSkillTreeViewMediator final : public SkillTreeViewMediatorBase<GadgetId>
{
public:
	GadgetSkillTreeViewMediator(SkillTreeServices& services, const ViewGadgetSelectionProvider& selection,
		IGadgetSkillService& skills, const IGadgetSkillConfiguration& configuration, const IGadgetProvider& gadgets,
		const IViewCharacterSelectionProvider& heroes, const GadgetsAnalyticProvider& counts);

private:
	std::vector<SkillSlot> GetRootSkills(const GadgetId& gadget) const override;
	void ReportObtained(const SkillId& skill, bool isForAd) override;

	const ViewGadgetSelectionProvider& _selectedGadget;
	const IGadgetProvider& _gadgets;
	const IViewCharacterSelectionProvider& _heroes;
	const GadgetsAnalyticProvider& _counts;
};

} // namespace rooftop
