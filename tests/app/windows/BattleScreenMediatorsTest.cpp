/*
 * Checks the battle screen from the outside: the tests act on view models, named input actions and
 * signals, then read what the screen's properties, the hero spinner or the navigator show. The
 * fixture logs in and opens the screen, so a test starts with Korvex alone in the squad. The
 * spinner is compared as one string, which makes both the order of its entries and the marked copy
 * part of the expectation.
 */
#include "app/windows/shop/ShopChest.h"
#include "base/events/SignalBus.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IInputManager.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/app/GameRuns.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationViews.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/squad/RespawnViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowModelsFactory.h"

#include <algorithm>

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct BattleScreenMediatorsTest : GameRuns
{
	GameRun Game{Folder};
	std::shared_ptr<BattleScreenViewModel> Screen;
	HeroSquadViewModel* Spinner = nullptr;

	BattleScreenMediatorsTest()
	{
		EXPECT_TRUE(Game.Login());
		Game.Engine.Frames(2);
		Screen = Game.Get<IWindowModelsFactory>()->Build<BattleScreenViewModel>(true);
		Spinner = &Screen->HeroSquadViewModel;
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	}

	void Give(std::initializer_list<CharacterId> heroes)
	{
		for (CharacterId hero : heroes)
			Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(hero, 1));
	}

	template<class Signal>
	void Tell(const Signal& signal) { Game.Engine.Services().Signals().Tell(signal); }

	// The heroes of the spinner by their first letters, the marked one in brackets.
	std::string Heroes() const
	{
		std::string heroes;
		for (const auto& entry : Spinner->SpinnerMembers)
		{
			// Drops the five characters of "Icon_" and keeps three, so Icon_Varu becomes Var. The
			// prefix itself isn't checked, and an icon name shorter than five characters makes
			// substr throw.
			const std::string hero(entry->Icon.Value().View().substr(std::string_view("Icon_").size(), 3));
			heroes += entry->State.Value() == HeroSquadMemberSpinnerViewModel::HeroSquadMemberState::Selected
				? "[" + hero + "] "
				: hero + " ";
		}
		return heroes;
	}

	void PressKey(std::string_view action)
	{
		const auto settings = Assets::Current().Get<PlayerInputSettings>("PlayerInput");
		// Press below takes the action's name, not a key, so it says nothing about the keyboard.
		// This count demands exactly one control for the action; none or two fail the test.
		EXPECT_EQ(std::ranges::count(settings->KeyboardConfig.KeyboardControls, action, &KeyboardInputControl::ActionId), 1)
			<< "no key stands for " << action << " on a PC";
		Game.Get<IInputManager>()->Press(action);
		Game.Get<IInputManager>()->Release(action);
		Game.Engine.Frames(2);
	}
};

} // namespace

TEST_F(BattleScreenMediatorsTest, ASmallSquadStandsInTheSpinnerSeveralTimes)
{
	EXPECT_EQ(Heroes(), "[Kor] ");
	EXPECT_FALSE(Spinner->IsSpinnerSelectorOn.Value());
	// Two heroes are repeated three times and three heroes twice, six entries either way, while a
	// single hero gets one entry and no selector. Every copy of Korvex is marked here, since no
	// entry was picked yet.
	Give({CharacterId::Varu});
	EXPECT_EQ(Heroes(), "[Kor] Var [Kor] Var [Kor] Var ");
	EXPECT_TRUE(Spinner->IsSpinnerSelectorOn.Value());
	Give({CharacterId::Ruved});
	EXPECT_EQ(Heroes(), "[Kor] Var Ruv [Kor] Var Ruv ");

	// Index 4 is the Varu of the second run (Kor 0, Var 1, Ruv 2, Kor 3, Var 4, Ruv 5). After the
	// tap only this entry is marked, not his copy at 1.
	const auto asked = Spinner->SpinnerMembers[4];
	asked->TrySelect.Execute(asked, HeroSquadMemberSelectType::Tap);
	EXPECT_EQ(Heroes(), "Kor Var Ruv Kor [Var] Ruv ") << "the one that was asked for";
	const auto copy = Spinner->SpinnerMembers[1];
	copy->TrySelect.Execute(copy, HeroSquadMemberSelectType::Tap);
	PressKey("Hero2");
	EXPECT_EQ(Heroes(), "Kor Var [Ruv] Kor Var Ruv ") << "the second of those who aren't played";
	// Only Korvex and Varu are left unplayed, so there is no third to choose and the row stays as
	// it is.
	PressKey("Hero3");
	EXPECT_EQ(Heroes(), "Kor Var [Ruv] Kor Var Ruv ");

	Screen->Hide.Execute();
	asked->TrySelect.Execute(asked, HeroSquadMemberSelectType::Tap);
	PressKey("Hero1");
	EXPECT_EQ(Heroes(), "Kor Var [Ruv] Kor Var Ruv ") << "not behind another window";
	// Without showing the screen again, the film check would pass merely because the window is
	// hidden.
	Screen->TryShow.Execute();
	IUnitAttributesState& attributes = Game.Get<IPlayerProvider>()->Player()->State().Attributes();
	attributes.TryApply(UnitAttribute::CinematicPlaying);
	asked->TrySelect.Execute(asked, HeroSquadMemberSelectType::Tap);
	PressKey("Hero1");
	EXPECT_EQ(Heroes(), "Kor Var [Ruv] Kor Var Ruv ") << "nor in a film";
	attributes.TryRemove(UnitAttribute::CinematicPlaying);

	auto& squad = *Game.Get<IHeroesSquadService>();
	squad.TryRemoveMember(CharacterId::Varu);
	// Varu's entries are taken out and the others keep their order: four remain, not the six that
	// two heroes got from Give.
	EXPECT_EQ(Heroes(), "Kor [Ruv] Kor Ruv ");
}

TEST_F(BattleScreenMediatorsTest, WhoAsksForADeadHeroIsOfferedToReviveHim)
{
	Give({CharacterId::Varu});
	auto& squad = *Game.Get<IHeroesSquadService>();
	auto window = Game.Get<IWindowModelsFactory>()->Build<RespawnViewModel>(true);
	int offers = 0;
	Subscription show = window->Show.Subscribe([&] { ++offers; });
	const auto varu = Spinner->SpinnerMembers[1];
	// Members()[1] is Varu, who joined after Korvex. The subscription has to stand before the tap,
	// or the offer would go uncounted.
	squad.Members()[1]->HealthNormalized().Set(0);
	varu->TrySelect.Execute(varu, HeroSquadMemberSelectType::Tap);
	Game.Engine.Frames(5);
	EXPECT_EQ(offers, 1);
	window->Retry.Execute(); // not now
	EXPECT_EQ(squad.SelectedMember().CharacterId(), CharacterId::Korvex);

	squad.RestoreMemberHealth(CharacterId::Varu);
	PressKey("Hero1");
	EXPECT_EQ(Heroes(), "Kor [Var] Kor Var Kor Var ") << "his first, since nobody asked for another";

	Give({CharacterId::Ruved});
	// Korvex and then the played Varu die, which leaves Ruved the only one alive. The counter is
	// never reset, so 1 means that no second offer came.
	squad.Members()[0]->HealthNormalized().Set(0);
	squad.Members()[1]->HealthNormalized().Set(0);
	PressKey("Hero1");
	Game.Engine.Frames(5);
	EXPECT_EQ(offers, 1) << "Ruved comes by himself";
}

TEST_F(BattleScreenMediatorsTest, TheScreenFollowsWhatHappens)
{
	EXPECT_TRUE(Screen->DailyRewardViewModel.IsActive.Value());
	// Whether a reward is ready isn't set up here, so the badge is compared with the model's own
	// flag: 1 when ready, otherwise 0.
	EXPECT_EQ(Game.Get<IVisualNotificationsService>()->GetAmount("WeeklyDailyRewardAvailable").Value(),
		Screen->DailyRewardViewModel.IsReady.Value() ? 1 : 0);
	const SceneObject& daily = *Scenes::Current().FindObject("MainScreenDailyRewardBtn");
	EXPECT_TRUE(daily.FindInChildren<AnimatedVisualNotificationView>()->Animation->IsPlaying()) << "it calls the player";
	EXPECT_FALSE(Screen->BattlePassButtonViewModel.IsEnabled.Value()) << "no level yet";
	Tell(HighlightBattlePassButtonSignal{});
	EXPECT_TRUE(Screen->BattlePassButtonViewModel.IsEnabled.Value());

	Tell(ShowHitsDamageSignal{1, 4, 1.5f});
	EXPECT_EQ(Screen->HitsDamageViewModel.MaxItemsCount.Value(), 4);
	EXPECT_EQ(Screen->HitsDamageViewModel.DamageMultiplier.Value(), 1.5f);

	Tell(SceneLoadFinishedSignal{"ArenaRuved"});
	EXPECT_EQ(Screen->BattleScreenViewType.Value(), BattleScreenViewType::Arena);
	Tell(ArenaMissionCompletedSignal{.CompletedMissionsCount = 1});
	EXPECT_TRUE(Screen->YouCanLeave.Value());
	Tell(ArenaMissionStartedSignal{});
	EXPECT_FALSE(Screen->YouCanLeave.Value());
	Tell(SceneLoadFinishedSignal{"City"});
	EXPECT_EQ(Screen->BattleScreenViewType.Value(), BattleScreenViewType::Default);
}

TEST_F(BattleScreenMediatorsTest, ItsButtonsAndKeysOpenOtherWindows)
{
	std::vector<std::string> shown;
	Subscription show = Game.Get<IUINavigator>()->OnShowScreen.Subscribe(
		[&](WindowViewModelBase& window) { shown.push_back(typeid(window).name()); });
	// Takes the names recorded so far, goes back to the battle screen and clears the list, because
	// that return may be recorded too and would come first next time. Only the first name counts,
	// and nothing recorded means false. The text of typeid names depends on the compiler, hence
	// the search for a part of it.
	auto opened = [&](std::string_view name) {
		const std::vector<std::string> all = std::exchange(shown, {});
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
		shown.clear();
		return !all.empty() && all[0].find(name) != std::string::npos;
	};
	Screen->OpenSettings.Execute();
	EXPECT_TRUE(opened("SettingsPopupViewModel"));
	PressKey("OpenHeroes");
	EXPECT_TRUE(opened("SkillsScreenViewModel"));
	Screen->OpenBattlePass.Execute();
	EXPECT_TRUE(opened("BattlePassScreenModel"));
	Screen->OpenProgression.Execute();
	EXPECT_TRUE(opened("DistrictProgressionViewModel"));
}

TEST_F(BattleScreenMediatorsTest, AButtonLeadsToWhatTheShopGivesForAnAdAndSaysWhenItComesAgain)
{
	const MainScreenOfferViewModel& offer = Screen->OfferViewModel;
	EXPECT_TRUE(offer.IsActive.Value());
	EXPECT_EQ(offer.TimeLeft.Value(), "");

	Game.Get<ShopChest>()->CoolDown();
	Game.Engine.Frames(70);
	// The cooldown is half an hour and the 70 frames may already have used up some seconds, so
	// anything from 30:00 down to 29:50 passes.
	EXPECT_THAT(offer.TimeLeft.Value(), testing::MatchesRegex("00:(30:00|29:5[0-9])"));

	Screen->OfferViewModel.ClickToOffer.Execute();
	EXPECT_TRUE(Game.Get<IViewNavigationTrackingService>()->CurrentViewName().starts_with("ShopPopup"));
}
