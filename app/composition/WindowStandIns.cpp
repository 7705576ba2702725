#include "app/composition/WindowStandIns.h"

#include "engine/flow/Waits.h"
#include "ui/battle/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/ArenaMissionCompleteViewModel.h"
#include "ui/battle/ArenaProgressViewModel.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/CashIncomeViewModel.h"
#include "ui/battle/CinematicFadePopupModel.h"
#include "ui/battle/CombatMessagesViewModel.h"
#include "ui/battle/ConversationScreenViewModel.h"
#include "ui/battle/DefendObjectMissionPopupViewModel.h"
#include "ui/battle/DialoguePopupViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/HealthBarSetPopupViewModel.h"
#include "ui/battle/IndicatorsPopupViewModel.h"
#include "ui/battle/InteractionsPopupViewModel.h"
#include "ui/battle/LootBoxPopupViewModel.h"
#include "ui/battle/NextArenaLevelPopupViewModel.h"
#include "ui/battle/QuickTimeEventsPopupViewModel.h"
#include "ui/battle/SideMissionSelectionViewModel.h"
#include "ui/battle/TutorialPopupViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/shop/InstantMoneyViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"

namespace rooftop {

namespace {

template<class T> constexpr const WindowKind* Window = &WindowKindOf<T>;

struct KnownWindow
{
	const WindowKind* Kind;
	const char* Name = ""; // by which others ask for the window on top
};

const KnownWindow Shown[] = {
	{Window<EmptyScreenViewModel>, "EmptyScreenMediator"},
	{Window<SideMissionSelectionViewModel>},
	{Window<ArenaMissionCompleteViewModel>},
	{Window<IndicatorsPopupViewModel>},
	{Window<HealthBarSetPopupViewModel>},
	{Window<CombatMessagesViewModel>},
	{Window<DialoguePopupViewModel>},
	{Window<LootBoxPopupViewModel>},
	{Window<InteractionsPopupViewModel>},
	{Window<TutorialPopupViewModel>},
	{Window<DefendObjectMissionPopupViewModel>},
	{Window<InstantMoneyViewModel>},
	{Window<CashIncomeViewModel>},
	{Window<ArenaProgressViewModel>},
	{Window<ArenaMissionCompleteProgressPopupViewModel>},
	{Window<NextArenaLevelPopupViewModel>},
	{Window<QuickTimeEventsPopupViewModel>},
	{Window<CinematicFadePopupModel>},
};

const KnownWindow ClosedPopups[] = {
	{Window<SettingsPopupViewModel>, "SettingsPopupViewMediator"},
	{Window<PremiumSubscriptionDailyRewardViewModel>, "PremiumSubscriptionDailyRewardViewMediator"},
	{Window<PremiumSubscriptionOfferViewModel>},
	{Window<PromoCharacterOfferViewModel>, "PromoCharacterOfferViewMediator"},
	{Window<PromoNoAdsOfferViewModel>, "PromoNoAdsOfferViewMediator"},
};

// From here the player goes back to play.
const KnownWindow OtherScreens[] = {
	{Window<ConversationScreenViewModel>, "ConversationScreenViewMediator"},
};

class PassingMediator final : public AnyWindowMediator
{
public:
	PassingMediator(std::string name, std::shared_ptr<WindowViewModelBase> window,
		IViewNavigationTrackingService& tracking, std::function<void()> leave)
		: AnyWindowMediator(std::move(name), std::move(window), tracking), _leave(std::move(leave)) {}

private:
	void OnShow() override { WhileShown(Leave()); }

	Flow<> Leave()
	{
		co_await NextUpdate();
		_leave();
	}

	std::function<void()> _leave;
};

} // namespace

WindowStandIns::WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IUINavigator& navigator)
	: _showScreen(navigator.OnShowScreen.Subscribe([this](WindowViewModelBase& shown) { _navigated = &shown; }))
{
	auto pass = [&](const KnownWindow& known, std::function<void()> leave) {
		_mediators.push_back(std::make_unique<PassingMediator>(known.Name, windows.Build(*known.Kind, true),
			tracking, std::move(leave)));
	};
	for (const KnownWindow& known : Shown)
		_mediators.push_back(std::make_unique<AnyWindowMediator>(known.Name,
			windows.Build(*known.Kind, true), tracking));
	for (const KnownWindow& known : ClosedPopups)
		pass(known, [this, &navigator, popup = windows.Build(*known.Kind, true)] {
			if (_navigated == popup.get()) // there is a way back, which it must go
				navigator.Back();
			else
				popup->Hide.Execute();
		});
	for (const KnownWindow& known : OtherScreens)
		pass(known, [&navigator] { navigator.Show<BattleScreenViewModel>(); });
}

} // namespace rooftop
