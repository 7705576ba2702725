/*
 * Runs the whole game after a login and checks what its hero, skin and reward rules tell the
 * windows. The fixture empties the wallet first. A test then changes the rules through services,
 * metrics or signals, lets frames pass where the result comes later, and reads the badge, the
 * recorded answers or the view models. What is asked through a service is often answered within
 * the call, while badges and windows need frames.
 */
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/signals/NotificationSignals.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct HeroServicesTest : GameRuns
{
	// The login is checked with EXPECT because ASSERT returns from the function, which a
	// constructor can't do. Cash is brought to zero by adding the negative of what is in hand, and
	// the twelve frames let the badges settle on that before a test subscribes.
	HeroServicesTest()
	{
		EXPECT_TRUE(Game.Login());
		AddCash(-CashInHand());
		Game.Engine.Frames(12);
	}

	int CashInHand() { return Game.Get<IInventoryService>()->GetCash().Amount.Value(); }

	SignalBus& Signals() { return Game.Engine.Services().Signals(); }
	void AddCash(int amount) { Game.Get<IInventoryService>()->AddCash(Cash(amount)); }

	GameRun Game{Folder};
};

} // namespace

TEST_F(HeroServicesTest, BadgesAreCountedOnceAfterManyChanges)
{
	const Property<int>& badge =
		Game.Get<IVisualNotificationsService>()->GetAmount(VisualNotificationsList::SkillsOf(CharacterId::Korvex));
	std::vector<int> shown;
	// Subscribing reports the present value at once, which is the first 0 in the list. The
	// subscription has to stay in scope for later changes to arrive.
	Subscription change = badge.Subscribe([&](int amount) { shown.push_back(amount); });
	for (int i = 0; i < 5; ++i)
	{
		// Five rounds of 1000 cash and 5 frames make 25 frames, yet the badge still shows 0 after
		// them. So the count waits for a quiet time after the last change, not after the first
		// one.
		AddCash(1000);
		Game.Engine.Frames(5);
	}
	EXPECT_THAT(shown, ElementsAre(0));
	// Now 11 frames have passed since the last payment, and the count has been made once. A wait
	// longer than that would break this line, and one of 5 frames or less the check above it.
	Game.Engine.Frames(6);
	EXPECT_THAT(shown, ElementsAre(0, 1)) << "1, however many skills he can buy";
	AddCash(-CashInHand());
	Game.Engine.Frames(12);
	EXPECT_THAT(shown, ElementsAre(0, 1, 0));
}

TEST_F(HeroServicesTest, TheNextHeroIsUnlockedForHisParts)
{
	auto& upgrades = Game.Engine.Services().Resolve<ICharacterUpgradeService>();
	std::vector<UpgradeState> told;
	Subscription answer = upgrades.OnNextCharacterUnlocked.Subscribe(
		[&](const CharacterUpgradeResponse& response) { told.push_back(response.State); });
	// Without parts the answer is a failure, not silence. It comes within the call, as no frame
	// runs before the check.
	upgrades.UnlockNextCharacter();
	EXPECT_THAT(told, ElementsAre(UpgradeState::Failed));
	// A hundred parts are enough for Varu, who is the next hero in line. The earlier failure
	// leaves nothing behind that would stop the second try.
	Game.Get<IInventoryService>()->AddCharacterParts(CharacterParts(CharacterId::Varu, 100));
	upgrades.UnlockNextCharacter();
	EXPECT_THAT(told, ElementsAre(UpgradeState::Failed, UpgradeState::Success));
	EXPECT_TRUE(Game.Get<ICharacterProvider>()->Get(CharacterId::Varu)->IsObtained());
}

TEST_F(HeroServicesTest, SkinsThatMustBeEarnedAreToldOfStepByStepAndPresentedOnce)
{
	std::vector<std::string> told;
	Subscription progress = Signals().Subscribe<ShowProgressBarNotificationSignal>([&](const auto& signal) {
		told.push_back(Format("{0} to {1} of {2}", signal.PreviousValue, signal.CurrentValue, signal.MaxValue));
	});
	Subscription complete = Signals().Subscribe<ShowTextNotificationSignal>([&] { told.push_back("take it"); });
	// Returns what was told during these kills and empties the list, so each check sees its own
	// messages only.
	auto kill = [&](int count) {
		for (int i = 0; i < count; ++i)
			Game.Get<IGameMetricWriter>()->WriteMetric(KillEnemyMetric{DistrictId::Business});
		return std::exchange(told, {});
	};
	// Progress is told at steps of 50: 99 kills pass just one of them, at 50.
	EXPECT_THAT(kill(99), ElementsAre("0 to 50 of 500"));
	// Brings the count to 499. The messages of the steps between are thrown away with the result.
	kill(400);
	EXPECT_THAT(kill(1), ElementsAre("450 to 500 of 500"));
	// At 550 kills the progress bar has nothing more to say, and one text invites the player to
	// take the skin.
	EXPECT_THAT(kill(50), ElementsAre("take it"));

	auto& waiting = Game.Engine.Services().Resolve<ICharacterSkinUnlockNotificationService>();
	// Excluded before the signal names it, so the stone skin is left out of the queue and the
	// night skin comes second.
	waiting.ExcludeSkinFromNotifications(CharacterSkinId("VaruStone"));
	Signals().Tell(CharacterSkinUnlockedSignal{
		{CharacterSkinId("ZuveruzoPatched"), CharacterSkinId("VaruStone"), CharacterSkinId("KorvexNight")}, true});
	const auto first = waiting.TryShowSkinNotification();
	ASSERT_TRUE(first);
	EXPECT_EQ(first->SkinId, CharacterSkinId("ZuveruzoPatched"));
	EXPECT_EQ(first->DescriptionCount, 500);
	// Each call takes the next skin and writes it into the same object, which is why the pointer
	// from the first call shows the new one. Keep a copy of the fields if the earlier skin is
	// still needed.
	ASSERT_TRUE(waiting.TryShowSkinNotification());
	EXPECT_EQ(first->SkinId, CharacterSkinId("KorvexNight"));
	EXPECT_TRUE(first->DescriptionKey.Value().IsMissing()) << "it is just for sale";
	EXPECT_FALSE(waiting.TryShowSkinNotification());

	Game.Get<IContentService>()->ApplyContent({std::make_shared<CharacterSkinContent>(CharacterSkinId("KorvexClassic"))});
	Signals().Tell(CharacterSkinUnlockedSignal{{CharacterSkinId("KorvexClassic"), CharacterSkinId("VaruRescuer")}, true});
	// An owned skin is dropped when its turn comes. That call shows nothing but uses the skin up,
	// so the next call reaches the rescuer.
	EXPECT_FALSE(waiting.TryShowSkinNotification()) << "he owns it";
	ASSERT_TRUE(waiting.TryShowSkinNotification());
	EXPECT_EQ(first->SkinId, CharacterSkinId("VaruRescuer"));
}

TEST_F(HeroServicesTest, AfterAFightComeTheHeroWhomItCompletedAndOneOfTheSkinsThatWait)
{
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	auto onTop = [this] { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName(); };
	Game.Get<IInventoryService>()->AddCharacterParts(CharacterParts(CharacterId::Varu, 100));
	const List<CharacterSkinId> skins{CharacterSkinId("KorvexNight"), CharacterSkinId("ZuveruzoPatched")};
	Signals().Tell(CharacterSkinUnlockedSignal{skins, true});
	// Completed parts and waiting skins open nothing by themselves; the end of the mission does.
	Game.Engine.Frames(5);
	EXPECT_EQ(onTop(), "BattleScreenViewMediator");

	Flows flows;
	const auto missionEnds = Game.Get<IMissionActionsChain>();
	// Starts the chain of the mission's end and runs up to 600 frames until another window covers
	// the battle screen. If none comes, it gives up and returns the chain all the same.
	const auto end = [&] {
		const Task<> chain = flows.Start(missionEnds->Execute(TriggerableActionTriggerType::EncounterMissionComplete));
		for (int frame = 0; frame < 600 && onTop() == "BattleScreenViewMediator"; ++frame)
			Game.Engine.Frames(1);
		Game.Engine.Frames(5);
		return chain;
	};
	Task<> chain = end();
	ASSERT_EQ(onTop(), "CharacterObtainedScreenViewMediator");
	EXPECT_TRUE(Game.Get<ICharacterProvider>()->Get(CharacterId::Varu)->IsObtained());
	Game.Get<IWindowModelsFactory>()->Build<CharacterObtainedScreenViewModel>(true)->Close.Execute();
	auto screen = Game.Get<IWindowModelsFactory>()->Build<UnlockSkinScreenViewModel>(true);
	// One skin is shown for each fight. The first pass uses the chain that showed the hero; the
	// second uses the chain started at the end of the first pass.
	for (const CharacterSkinId& skin : skins)
	{
		Game.Engine.Frames(5);
		ASSERT_EQ(onTop(), "UnlockSkinViewMediator");
		EXPECT_EQ(screen->SkinId, skin);
		screen->Close.Execute();
		Game.Engine.Frames(5);
		EXPECT_EQ(onTop(), "SkillsScreenViewMediator");
		// Closing the skin leads to the skills screen, and the chain goes on waiting there until
		// the player is back in battle.
		EXPECT_TRUE(chain.IsPending());
		Game.Get<IUINavigator>()->Back();
		EXPECT_EQ(onTop(), "BattleScreenViewMediator");
		Game.Engine.Frames(600);
		EXPECT_FALSE(chain.IsPending());
		chain = end(); // of the next fight
	}
}

TEST_F(HeroServicesTest, WhileAHeroIsLentHeAloneIsListed)
{
	auto& squad = *Game.Get<IHeroesSquadService>();
	// Copies the names while the screen is up, then returns to the battle screen so that the next
	// call opens the list anew.
	auto listed = [this] {
		const auto screen = Game.Get<IUINavigator>()->Show<SkillsScreenViewModel>();
		std::vector<std::string> heroes;
		for (const auto& button : screen->CharacterSelectViewModel.Characters)
			heroes.emplace_back(button->CharacterId.Value().View());
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
		return heroes;
	};
	const std::vector<std::string> all = listed();
	EXPECT_THAT(all, ElementsAre("Korvex", "Varu", "VuvaVor", "Zovozizad", "Ruved"));
	EXPECT_EQ(listed(), all) << "not twice";
	// The hero is lent first, then joins the squad, and only then can be selected.
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<TemporaryCharacterContent>(CharacterId::Ruved, 1));
	squad.TryAddTemporaryMember(CharacterId::Ruved);
	squad.TrySelectMember(CharacterId::Ruved);
	EXPECT_THAT(listed(), ElementsAre("Ruved"));
	// Both services keep their own temporary heroes, so both are cleared before the full list is
	// expected again.
	Game.Get<ICharacterService>()->RemoveAllTemporary();
	squad.RemoveAllTemporary();
	EXPECT_EQ(listed(), all);
}
