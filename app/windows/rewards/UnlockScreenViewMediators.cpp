/*
 * Wires the Close button of the unlock screens: it leads back to the battle screen, and the item
 * screens then open the hero guide at the gadget, skill or skin. The item logic is one template,
 * whose Name and ShowItem are specialized for each screen type.
 */
#include "app/windows/rewards/UnlockScreenViewMediators.h"

#include "app/windows/HeroesScreenGuide.h"
#include "engine/flow/Waits.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

void UnlockFeatureViewMediator::OnShow()
{
	WhileShown(LetClose());
}

// Nobody shall tap it away before he has read it.
Flow<> UnlockFeatureViewMediator::LetClose()
{
	// Close has no subscription here until this wait ends, so an earlier tap goes unheard.
	co_await RealSeconds(2);
	WhileShown(Window.Close.Subscribe([this] { _navigator.Show<BattleScreenViewModel>(); }));
}

template<class Screen>
void UnlockedItemViewMediator<Screen>::OnShow()
{
	this->WhileShown(this->Window.Close.Subscribe([this] {
		_navigator.Show<BattleScreenViewModel>();
		ShowItem();
	}));
}

template<> const char* const UnlockGadgetViewMediator::Name = "UnlockGadgetViewMediator"_window;
template<> const char* const UnlockSkillViewMediator::Name = "UnlockSkillViewMediator"_window;
template<> const char* const UnlockSkinViewMediator::Name = "UnlockSkinViewMediator"_window;

template<> void UnlockGadgetViewMediator::ShowItem() { _guide.ShowGadget(Window.GadgetId.Value()); }
template<> void UnlockSkillViewMediator::ShowItem() { _guide.ShowSkill(Window.SkillId.Value()); }
template<> void UnlockSkinViewMediator::ShowItem() { _guide.ShowSkin(Window.SkinId); }

// These stand after the specializations because C++ wants a specialization declared before
// anything instantiates the member, and OnShow calls ShowItem.
template class UnlockedItemViewMediator<UnlockGadgetScreenViewModel>;
template class UnlockedItemViewMediator<UnlockSkillScreenViewModel>;
template class UnlockedItemViewMediator<UnlockSkinScreenViewModel>;

} // namespace rooftop
