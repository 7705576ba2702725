/*
 * Declares the gadget version of the skill tree, which fills in two hooks of
 * SkillTreeViewMediatorBase and leaves tiers, details and purchases to it. Both overrides are
 * private, as the base is what calls them.
 */
#pragma once

#include "app/windows/heroes/SkillTreeViewMediatorBase.h"

namespace rooftop {

class GadgetsAnalyticProvider;
class IGadgetConfiguration;
class IGadgetProvider;
class IGadgetSkillConfiguration;
class IGadgetSkillService;
class ViewGadgetSelectionProvider;

// The skills that a gadget has from the start aren't shown.
class GadgetSkillTreeViewMediator final : public SkillTreeViewMediatorBase<GadgetId>
{
public:
	GadgetSkillTreeViewMediator(SkillTreeServices& services, const ViewGadgetSelectionProvider& selection,
		IGadgetSkillService& skills, const IGadgetSkillConfiguration& configuration, const IGadgetProvider& gadgets,
		const IGadgetConfiguration& owners, const GadgetsAnalyticProvider& counts);

private:
	std::vector<SkillSlot> GetRootSkills(const GadgetId& gadget) const override;
	void ReportObtained(const SkillId& skill, bool isForAd) override;

	// These three are held by reference and must outlive the mediator.
	const IGadgetProvider& _gadgets;
	const IGadgetConfiguration& _owners;
	const GadgetsAnalyticProvider& _counts;
};

} // namespace rooftop
