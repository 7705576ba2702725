/*
 * Declares the gadget tab and its upgrade part, which passes a skill tree its model. The tab
 * overrides OnUnbind as well, because it binds its family rows itself.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/heroes/GadgetSelectViewModel.h"

namespace rooftop {

class GadgetDetailsView;
class GadgetFamilySelectView;
class SkillTreeView;

class GadgetUpgradeView : public View<GadgetUpgradeView, GadgetUpgradeViewModel>
{
public:
	Ref<SkillTreeView> GadgetSkillTreeView;

	DESCRIBED(GadgetUpgradeView)

protected:
	void OnBind() override;
};

// The tab of the gadgets.
class GadgetSelectView : public View<GadgetSelectView, GadgetSelectViewModel>
{
public:
	// The type is qualified because the member bears the same name and hides it inside the class.
	Ref<rooftop::GadgetUpgradeView> GadgetUpgradeView;
	Ref<rooftop::GadgetDetailsView> GadgetDetailsView;
	List<Ref<rooftop::GadgetFamilySelectView>> GadgetFamilySelectView = Empty;

	DESCRIBED(GadgetSelectView)

protected:
	void OnBind() override;
	void OnUnbind() override;
};

} // namespace rooftop
