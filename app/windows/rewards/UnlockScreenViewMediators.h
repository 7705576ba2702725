/*
 * Declares the mediators for screens that present an unlock: a plain class for features, and a
 * template for items that also holds the hero guide. Both keep references to the services handed
 * in, which must outlive them. The template's members are defined in the source file, so a further
 * screen type needs its own Name, ShowItem and instantiation there.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockGadgetScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

namespace rooftop {

class HeroesScreenGuide;
class IUINavigator;

// Screens that present something new. Whoever shows one has filled it.

class UnlockFeatureViewMediator final : public PausingWindowMediator<UnlockFeatureScreenViewModel>
{
public:
	UnlockFeatureViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator)
		: PausingWindowMediator("UnlockFeatureViewMediator"_window, windows, tracking, pause), _navigator(navigator) {}

protected:
	void OnShow() override;

private:
	Flow<> LetClose();

	IUINavigator& _navigator;
};

// From these the player goes back to play, and on to the hero who has got it.
template<class Screen>
class UnlockedItemViewMediator final : public PausingWindowMediator<Screen>
{
public:
	UnlockedItemViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator, HeroesScreenGuide& guide)
		: PausingWindowMediator<Screen>(Name, windows, tracking, pause), _navigator(navigator), _guide(guide) {}

protected:
	void OnShow() override;

private:
	// Static because the constructor hands it to the base class, before any ordinary member is
	// initialized.
	static const char* const Name;

	// Has no general body, since each model keeps its id under another name, such as GadgetId or
	// SkinId.
	void ShowItem();

	IUINavigator& _navigator;
	HeroesScreenGuide& _guide;
};

using UnlockGadgetViewMediator = UnlockedItemViewMediator<UnlockGadgetScreenViewModel>;
using UnlockSkillViewMediator = UnlockedItemViewMediator<UnlockSkillScreenViewModel>;
using UnlockSkinViewMediator = UnlockedItemViewMediator<UnlockSkinScreenViewModel>;

} // namespace rooftop
