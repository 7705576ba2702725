/*
 * Runs the chains of actions that follow the end of a mission and checks what the player gets to
 * see, and in which order. A test starts a chain with Execute, lets time pass and looks at popups,
 * screens or the hero. Where a chain waits for the player, the test plays his part by closing a
 * popup or changing the screen. A task still pending means that the chain waits; one that has
 * ended means that it let go.
 */
#include "base/events/SignalBus.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/signals/EventMissionSignals.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/ICampaignService.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/arena/NextArenaLevelPopupViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/rewards/UnlockScreenViews.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

struct MissionActionsTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	// Holds the started chains, so they go on while a test lets time pass.
	Flows Running;
};

TEST_F(MissionActionsTest, BetweenTwoFightsOfAnArenaThePlayerSeesHowFarHeIs)
{
	const auto& arenas = Get<IArenaConfiguration>();
	for (const ArenaId& arena : arenas.GetAllArenaIds())
		if (!arenas.HasPostBattleScreen(arena))
			Game.Get<IArenaProgressService>()->EnterArena(arena);
	// The suit is reported before the chain starts, but its screen must wait until the countdown
	// is over.
	Game.Engine.Services().Signals().Tell(CharacterSkinUnlockedSignal{{CharacterSkinId("KorvexNight")}, true});
	std::vector<std::string> shown;
	const auto progress = Get<IPopupProvider>().Get<ArenaMissionCompleteProgressPopupViewModel>(true);
	const auto timer = Get<IPopupProvider>().Get<NextArenaLevelPopupViewModel>(true);
	const Subscription bar = progress->ShowNotification.Subscribe([&] { shown.push_back("progress"); });
	const Subscription countdown = timer->ShowTimer.Subscribe([&] { shown.push_back("countdown"); });

	const Task<> chain = Running.Start(
		Get<IMissionActionsChain>().Execute(TriggerableActionTriggerType::ArenaMissionComplete));
	Pass(10);
	// Ten seconds bring no countdown: the chain stands still until the offer is hidden below.
	EXPECT_THAT(shown, ElementsAre("progress"));
	Get<IPopupProvider>().Get<PromoPremiumOfferViewModel>(true)->Hide.Execute(); // the battle pass is offered, too
	Pass(1);
	EXPECT_THAT(shown, ElementsAre("progress", "countdown"));
	// Stands for the end of the countdown, which the chain waits for before it shows the suit.
	timer->HideTimer.Execute();
	Pass(1);
	EXPECT_EQ(Get<IViewNavigationTrackingService>().CurrentViewName(), "UnlockSkinViewMediator");
	EXPECT_TRUE(chain.IsPending()) << "the next fight waits until he has seen the suit";
	// Leaving the suit's screen for the battle is what lets the chain finish.
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Pass(1);
	EXPECT_FALSE(chain.IsPending());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MissionActionsTest, AStreetFightsEndDisturbsNothingElse)
{
	// Counts how often the input popup is asked to show itself; the chain must not do so at all.
	int rebuilt = 0;
	const Subscription buttons =
		Get<IPopupProvider>().Get<InputPopupViewModel>(true)->TryShow.Subscribe([&] { ++rebuilt; });
	const auto end = [&] {
		return Running.Start(Get<IMissionActionsChain>().Execute(TriggerableActionTriggerType::EncounterMissionComplete));
	};
	// The chain waits as long as the film's attribute is on the hero, however much time passes.
	Hero.State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
	const Task<> duringFilm = end();
	Pass(5);
	EXPECT_TRUE(duringFilm.IsPending());
	Hero.State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	Pass(5);
	EXPECT_FALSE(duringFilm.IsPending());

	// An inactive hero holds the chain up in the same way, until he is active again.
	Hero.SetActive(false);
	const Task<> duringTalk = end();
	Pass(5);
	EXPECT_TRUE(duringTalk.IsPending());
	Hero.SetActive(true);
	Pass(5);
	EXPECT_FALSE(duringTalk.IsPending());
	EXPECT_EQ(rebuilt, 0) << "he may hold one of them";
}

TEST_F(MissionActionsTest, ASuitWonInAnEventIsShownAlsoDuringADelivery)
{
	Hero.State().Attributes().TryApply(UnitAttribute::InDelivery); // and goes on with it later
	// No chain is started by hand here; the signal alone must lead to the unlock screen.
	Game.Engine.Services().Signals().Fire(EventMissionLevelCompletedSignal{
		EventMissionId("WinterHeist"), true, {std::make_shared<CharacterSkinContent>(CharacterSkinId("ZuveruzoMidnight"))}});
	Pass(3);
	EXPECT_NE(Scenes::Current().Find<UnlockSkinScreenView>(), nullptr);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MissionActionsTest, HeCheersOnlyIfHeHasWon)
{
	// A level is completed beforehand, and both moments are then played in the same world.
	Game.Get<ICampaignService>()->CompleteLevel();
	for (const auto moment : {TriggerableActionTriggerType::CampaignMissionComplete, TriggerableActionTriggerType::CampaignMissionFail})
	{
		const Task<> chain = Running.Start(Get<IMissionActionsChain>().Execute(moment));
		Pass(0.1f);
		// After a win the hero himself is inactive for a while; after a defeat he stays as he is.
		// Ten seconds later he is active in both cases.
		EXPECT_EQ(Hero.IsActive(), moment == TriggerableActionTriggerType::CampaignMissionFail);
		Pass(10);
		EXPECT_TRUE(Hero.IsActive());
	}
}

TEST_F(MissionActionsTest, WhoeverHasNeverSeenHisHeroesScreenHearsOfItOnce)
{
	// Both rounds run in one world, so the second shows that the news is remembered as seen.
	for (const bool isNews : {true, false})
	{
		const Task<> chain = Running.Start(
			Get<IMissionActionsChain>().Execute(TriggerableActionTriggerType::CampaignMissionComplete));
		Pass(10);
		const auto* news = Scenes::Current().Find<UnlockFeatureScreenView>();
		EXPECT_EQ(news != nullptr, isNews);
		if (news)
		{
			EXPECT_EQ(news->HeaderText->Object().Find<Label>()->Text, "Your heroes");
			// The chain waits for this click; in the second round there is no screen and it ends
			// by itself.
			news->Button->Click();
			Pass(10);
		}
		EXPECT_FALSE(chain.IsPending());
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}
