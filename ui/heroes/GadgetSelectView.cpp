/*
 * Hands the parts of the gadget tab their pieces of its view model. The upgrade and details parts
 * bind to members that live inside that model, while the family rows get fresh models, made anew
 * on each bind.
 */
#include "ui/heroes/GadgetSelectView.h"

#include "ui/heroes/GadgetDetailsView.h"
#include "ui/heroes/GadgetFamilySelectView.h"
#include "ui/heroes/SkillTreeView.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetUpgradeView, ViewBase, GadgetSkillTreeView)
DESCRIBE_DERIVED(GadgetSelectView, ViewBase, GadgetUpgradeView, GadgetDetailsView, GadgetFamilySelectView)

void GadgetUpgradeView::OnBind() { BindChild(*GadgetSkillTreeView, ViewModel()->SkillTreeViewModel); }

void GadgetSelectView::OnBind()
{
	BindChild(*GadgetUpgradeView, ViewModel()->GadgetUpgradeViewModel);
	BindChild(*GadgetDetailsView, ViewModel()->GadgetDetailsViewModel);
	auto& families = ViewModel()->GadgetFamilySelectViewModel;
	// A rebind starts from an empty list, so that entry i belongs to row i again.
	families.clear();
	for (const auto& row : GadgetFamilySelectView)
	{
		families.push_back(std::make_shared<GadgetFamilySelectViewModel>());
		row->Bind(families.back());
	}
}

void GadgetSelectView::OnUnbind()
{
	// OnBind bound the rows with Bind, so they are unbound one by one here; a null row is skipped.
	for (const auto& row : GadgetFamilySelectView)
		if (row)
			row->Unbind();
}

} // namespace rooftop
