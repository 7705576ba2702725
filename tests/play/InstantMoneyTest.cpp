/*
 * Follows the clock that offers cash for an ad: it rings after a cooldown, stops after a while,
 * waits while a menu is open and pays when its button is tapped. The fixture shortens its times to
 * seconds and writes each start and stop into Story, so a test can compare the whole course as one
 * text. Find fetches a window's view to compare where the buttons lie.
 */
#include "engine/canvas/Canvas.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/ads/InstantMoneyConfig.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/cash/LootBoxPopupView.h"
#include "ui/battle/cash/OpenBoxInputView.h"
#include "ui/battle/marks/InteractionsPopupView.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/shop/InstantMoneyView.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// The hero stands in the street between two missions, and the clock rings soon.
struct InstantMoneyTest : UnitWorld
{
	// The field initialisers run before this body. The hero, the clock and both subscriptions
	// therefore exist before the times are shortened and the battle screen opens.
	InstantMoneyTest()
	{
		InstantMoneyConfig& money = *Get<IGameConfigProvider>().Get().InstantMoney;
		// With the least and the greatest cooldown equal, the wait is 2 s each time and can be
		// foretold.
		money.MinCooldownTime = money.MaxCooldownTime = 2;
		money.CollectRewardTime = 3;
		Get<IGameStateStorage>().Get().MissionChainState->IsSideMissionChainActive = true;
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
	}

	// Presses and releases the first pressable part of that name. If there is none, the failure is
	// noted but the test goes on.
	static void Tap(std::string_view button)
	{
		for (PointerEvents* part : EventSystem::Current().FindPressable())
			if (part->Object().Name() == button)
			{
				EventSystem::Current().Press(*part);
				return EventSystem::Current().Release(*part);
			}
		ADD_FAILURE() << button << " isn't there";
	}

	// The window's view, also when that isn't shown.
	template<class View>
	View& Find()
	{
		Get<IWindowProvider>().GetPopup<typename View::Model>(true);
		return *Scenes::Current().Find<Canvas>()->Object().FindInChildren<View>();
	}

	// Of its lower edge, or with 1 of its upper one, in pixels.
	static float HeightOf(const Component& part, float share)
	{
		const Rectangle& place = *part.Object().Find<Rectangle>();
		// Share 0 gives the lower edge and 1 the upper one: with y at -20 and a height of 40 these
		// are -20 and 20, before the change to screen pixels.
		return place.ToScreen({0, place.Area().y + place.Area().height * share}).y;
	}

	int CashInHand() { return Game.Get<IInventoryService>()->GetCash().Amount.Value(); }

	IUnit& Hero = SpawnHero("Korvex");
	std::shared_ptr<InstantMoneyViewModel> Clock = Get<IWindowProvider>().GetPopup<InstantMoneyViewModel>(true);
	std::string Story; // of the clock
	// Declared after Clock and Story, which it uses. Fields are destroyed in reverse order, so the
	// subscription also ends before the text it writes to.
	Subscription Rings = Clock->ShowAnimation.Subscribe([this] { Story += "rings "; });
	Subscription Stops = Clock->AnimationCompleted.Subscribe([this] { Story += "stops "; });
};

} // namespace

TEST_F(InstantMoneyTest, TheClockRingsNowAndThenAndPaysForAnAd)
{
	// With 2 s of cooldown and 3 s of ringing, the clock is silent at 1.5 s, rings by 2.5 s and
	// has stopped by 5.5 s.
	Pass(1.5f);
	EXPECT_EQ(Story, "");
	Pass(1);
	EXPECT_EQ(Story, "rings ");
	Pass(3);
	EXPECT_EQ(Story, "rings stops ");
	Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
	// These 3 s would be enough for the next cooldown to end if it ran on behind the menu.
	Pass(3);
	EXPECT_EQ(Story, "rings stops ") << "time stands still in a menu";
	Get<IUINavigator>().Back();
	Pass(2.5f);
	EXPECT_EQ(Story, "rings stops rings ");

	const float clock = HeightOf(*Find<InstantMoneyView>().WatchButton, 0);
	// The clock's lower edge must be above the upper edge of the other button, so that the two
	// can't overlap.
	EXPECT_GT(clock, HeightOf(*Find<LootBoxPopupView>().OpenLootBoxButton, 1)) << "who opens a chest wants no ad";
	EXPECT_GT(clock, HeightOf(*Find<InteractionsPopupView>().Button, 1));
	const int cash = CashInHand();
	Tap("WatchButton");
	Pass(2);
	EXPECT_EQ(CashInHand(), cash + 200);
	EXPECT_EQ(Story, "rings stops rings stops ");
	EXPECT_THAT(Complaints(), IsEmpty());
}
