/*
 * Supplies what the shared skill tree needs to know about gadgets: where their tree model sits,
 * which skills form its first tier, and what analytics hears of a purchase. The base class asks
 * for the roots while it builds the tiers, and reports a skill right after obtaining it.
 */
#include "app/windows/heroes/GadgetSkillTreeViewMediator.h"

#include "app/analytics/GadgetsAnalyticProvider.h"
#include "app/windows/ViewSelectionProviders.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/gadgets/Gadget.h"
#include "metagame/rules/gadgets/IGadgetProvider.h"
#include "metagame/rules/skills/IGadgetSkillService.h"

namespace rooftop {

namespace {

// Handed to the base as a plain function, which calls it once while it is constructed. The
// reference points into the screen model that the base keeps.
SkillTreeViewModel& TreeOfGadget(SkillsScreenViewModel& screen)
{
	return screen.GadgetSelectViewModel.GadgetUpgradeViewModel.SkillTreeViewModel;
}

} // namespace

GadgetSkillTreeViewMediator::GadgetSkillTreeViewMediator(SkillTreeServices& services,
	const ViewGadgetSelectionProvider& selection, IGadgetSkillService& skills,
	const IGadgetSkillConfiguration& configuration, const IGadgetProvider& gadgets,
	const IGadgetConfiguration& owners, const GadgetsAnalyticProvider& counts)
	: SkillTreeViewMediatorBase(services, selection, skills, configuration, TreeOfGadget), _gadgets(gadgets),
	  _owners(owners), _counts(counts)
{
}

std::vector<SkillSlot> GadgetSkillTreeViewMediator::GetRootSkills(const GadgetId& gadget) const
{
	std::vector<SkillSlot> roots;
	const std::optional<Gadget> owner = _gadgets.Find(gadget);
	// An unknown gadget yields no roots, so the base builds a tree without tiers.
	if (!owner)
		return roots;
	// The default skills are skipped by starting one step below them: if A is a default skill and
	// opens B and C, the roots are B and C.
	for (const SkillId& skill : owner->DefaultSkills())
		for (SkillSlot& child : _skills.GetChildSkills(skill))
			roots.push_back(std::move(child));
	return roots;
}

// The player may look at something else by now.
void GadgetSkillTreeViewMediator::ReportObtained(const SkillId& skill, bool)
{
	const GadgetId gadget = _configuration.GetOwnerId(skill);
	_services.Analytics.GadgetUpgraded(
		_owners.GetCharacter(gadget), gadget, skill, _counts.OpenedGadgetUpgradeAmount(gadget));
}

} // namespace rooftop
