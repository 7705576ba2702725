/*
 * Plays a logged-in game up to its reward windows and checks which of them open, in what order,
 * and when a waiting claim is done. A test causes a reward through a service, a signal or a view
 * model's command, lets frames pass by hand, and then reads the view models or the scene. The
 * fixture keeps the running game, the names of the windows that asked to be shown and the tasks
 * still waiting. The view models are those that the game itself fills, so a test may take hold of
 * one before its window opens.
 */
#include "app/windows/ProgressionGuide.h"
#include "app/windows/progress/ICollectRewardNotifiers.h"
#include "app/windows/rewards/CashFlight.h"
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/scene/Scenes.h"
#include "game/ads/IAdsService.h"
#include "game/interactions/IContentClaimController.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/signals/NotificationSignals.h"
#include "game/units/stands/CharacterStandProgression.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/settings/TextNotificationConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/info/IProgressBarNotificationViewInfo.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProgressionService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"
#include "ui/rewards/CharacterObtainedScreenView.h"
#include "ui/rewards/ClaimCashScreenView.h"
#include "ui/rewards/UnlockProgressionViewModels.h"
#include "ui/rewards/UnlockScreenViews.h"

#include <algorithm>

// What the player has got is shown in its windows, and cash flies to its counter.

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// The order of the fields matters: they are destroyed from the last to the first, so the watches
// go before the list that they write to, and the game goes after everything that hangs on it.
struct RewardsTest : GameRuns
{
	RewardsTest()
	{
		// ASSERT can't be used in a constructor, so a failed login is only noted and the test's
		// body still runs.
		EXPECT_TRUE(Game.Login());
		Game.Engine.Frames(120); // the first mission is there
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	}

	// The tests count on getting the same model at each call: a watch subscribes to it and lets
	// its own pointer go, and still hears when the game wants the window.
	template<class Model>
	std::shared_ptr<Model> Window() { return Game.Get<IWindowModelsFactory>()->template Build<Model>(true); }

	// Notes when it is wanted, under this name.
	template<class Model>
	void Watch(const std::string& name)
	{
		// The name is captured by value, as the caller's string is a temporary. The subscription
		// is stored because it has to last as long as the test, not just this call.
		_watches.push_back(Window<Model>()->TryShow.Subscribe([this, name] { Shown.push_back(name); }));
	}

	// With a finger, through whatever lies above it.
	template<class View>
	void Tap(Ref<Button> View::*button)
	{
		// This frame counts where a test measures a delay. The view has to be beneath the canvas
		// by then, since the result of the search is used without a check.
		Game.Engine.Frames(1);
		const View& view = *Scenes::Current().FindObject("Canvas")->FindInChildren<View>();
		PopupFixture::Tap(*(view.*button));
	}

	static bool IsStandShown()
	{
		// The stand is judged by its camera, because it is the camera that would draw over the
		// city once the hero's window is gone.
		return Scenes::Current().Find<CharacterStandProgression>()->StandCamera->Object().IsActive();
	}

	static std::shared_ptr<const IContent> CashOf(int amount)
	{
		return std::make_shared<ResourceContent>(Cash(amount).Clone());
	}

	GameRun Game{Folder};
	std::vector<std::string> Shown;
	// Holds the claims that were started, so that they go on while the test lets frames pass and
	// taps.
	Flows Waiting;

private:
	std::vector<Subscription> _watches;
};

} // namespace

// Two claims overlap here. The second is started while the first still waits for a tap, and has to
// hold back until the whole first batch is done: 500 cash, the hero, and only then the 70 cash.
TEST_F(RewardsTest, AreShownOneAfterAnother)
{
	auto& claims = *Game.Get<IContentClaimController>();
	auto cash = Window<ClaimCashScreenViewModel>();
	Watch<ClaimCashScreenViewModel>("cash");
	Watch<UnlockSkillScreenViewModel>("skill");
	Watch<CharacterObtainedScreenViewModel>("hero");

	// The missing entry must be passed over. The gadget has no watch of its own, so of these four
	// entries just the cash and the hero turn up in the list.
	claims.EnqueueContent({CashOf(500), nullptr, std::make_shared<GadgetContent>(GadgetId("WebShot")),
		std::make_shared<CharacterContent>(CharacterId::Varu, 1)});
	const Task<> first = Waiting.Start(claims.ClaimEnqueuedContent());
	// The second argument names kinds of content that get no window. The skill is watched, yet
	// this claim ends after its cash alone.
	claims.EnqueueContent({CashOf(70), std::make_shared<SkillContent>(SkillId("KorvexWebStrike"), 1)},
		{&RecordOf<SkillContent>::Info});
	const Task<> second = Waiting.Start(claims.ClaimEnqueuedContent());
	Game.Engine.Frames(5);
	// Five frames would be time enough for a second window to come, so a single entry shows that
	// the first one blocks the rest until it is tapped.
	EXPECT_THAT(Shown, ElementsAre("cash"));
	EXPECT_EQ(cash->CashAmount.Value(), 500);

	Tap(&ClaimCashScreenView::Button);
	Game.Engine.Frames(5);
	EXPECT_THAT(Shown, ElementsAre("cash", "hero"));
	EXPECT_TRUE(IsStandShown());
	Tap(&CharacterObtainedScreenView::NextButton);
	Game.Engine.Frames(5);
	// The first claim ends with its last window, and the next batch opens within the same five
	// frames, without another call.
	EXPECT_FALSE(first.IsPending());
	EXPECT_THAT(Shown, ElementsAre("cash", "hero", "cash"));
	EXPECT_FALSE(IsStandShown()) << "it would draw over the city";
	EXPECT_EQ(cash->CashAmount.Value(), 70);
	EXPECT_TRUE(second.IsPending());
	Tap(&ClaimCashScreenView::Button);
	Game.Engine.Frames(5);
	EXPECT_FALSE(second.IsPending());
}

TEST_F(RewardsTest, WhatCannotBeShownKeepsNobodyWaiting)
{
	auto& claims = *Game.Get<IContentClaimController>();
	Watch<ClaimCashScreenViewModel>("cash");
	// No skill has this name, so showing it fails. It stands before the cash to prove that the
	// failure doesn't take the rest of the batch with it.
	claims.EnqueueContent({std::make_shared<SkillContent>(SkillId("Knitting"), 1), CashOf(70)});
	const Task<> claim = Waiting.Start(claims.ClaimEnqueuedContent());
	Game.Engine.Frames(5);
	EXPECT_THAT(Shown, ElementsAre("cash"));
	Tap(&ClaimCashScreenView::Button);
	Game.Engine.Frames(5);
	EXPECT_FALSE(claim.IsPending());
	// The failure is logged once and doesn't reach the claim, which ends as usual.
	EXPECT_EQ(Game.LoggedAs(LogType::Exception).size(), 1u);
}

TEST_F(RewardsTest, CashFliesToTheCounter)
{
	auto& flight = *Game.Get<CashFlight>();
	// This is the amount that the player sees. It lags behind the inventory, which has the cash at
	// once, until the flight brings it.
	const Property<int>& counted = Game.Get<IInventoryDecorator>()->Cash();
	const int before = counted.Value();
	Game.Get<IInventoryService>()->AddCash(Cash(300));
	EXPECT_EQ(counted.Value(), before) << "it hasn't arrived";
	// The highest amount seen on the way. If the reset jumped to the full balance and the flight
	// then still added its 300, this would come to 600 above the start, even if the end value were
	// put right later.
	int most = 0;
	const Subscription count = counted.Subscribe([&](int shown) { most = std::max(most, shown); });
	flight.Fly(300);
	Game.Get<IInventoryDecorator>()->Reset(); // a mission ends meanwhile
	Game.Engine.Frames(60 * 5);
	EXPECT_EQ(counted.Value(), before + 300);
	EXPECT_EQ(most, before + 300);

	auto counter = Window<ResourcesPopupViewModel>();
	int hidden = 0;
	Subscription hide = counter->Hide.Subscribe([&] { ++hidden; });
	Game.Get<IInventoryService>()->AddCash(Cash(50));
	// With false the counter opens at the old amount, 300 above the start, counts up to 350 when
	// the cash arrives and then hides itself once. With true, further down, it stays open, so the
	// number of hides remains 1.
	flight.FlyWithCounter(50, false);
	EXPECT_EQ(counter->ResourceAmount.Value(), before + 300);
	EXPECT_FALSE(counter->IsAddVisible.Value());
	Game.Engine.Frames(60 * 5);
	EXPECT_EQ(counter->ResourceAmount.Value(), before + 350);
	EXPECT_EQ(hidden, 1);
	flight.FlyWithCounter(50, true);
	Game.Engine.Frames(60 * 5);
	EXPECT_EQ(hidden, 1) << "the heroes' screen goes on counting";
}

TEST_F(RewardsTest, NewThingsLeadToTheirHero)
{
	auto& navigator = *Game.Get<IUINavigator>();
	auto heroes = Window<SkillsScreenViewModel>();
	// A pause is a time scale of 0. It is read after one more frame, so each call also moves the
	// game on, which counts in the delays below.
	auto isPaused = [&] {
		Game.Engine.Frames(1);
		return FrameLoop::Current().Time().TimeScale() == 0;
	};

	auto& claims = *Game.Get<IContentClaimController>();
	claims.EnqueueContent({std::make_shared<SkillContent>(SkillId("VaruSlam"), 1)});
	const Task<> claim = Waiting.Start(claims.ClaimEnqueuedContent());
	auto skill = Window<UnlockSkillScreenViewModel>();
	EXPECT_TRUE(isPaused());
	EXPECT_EQ(skill->SkillId.Value(), SkillId("VaruSlam"));
	EXPECT_TRUE(skill->SkillClip.Value());
	// The button doesn't just close the window: it opens the heroes' screen at the skill's tab,
	// with the skill and the hero it belongs to already chosen, though the content named only the
	// skill.
	Tap(&UnlockSkillScreenView::Button);
	EXPECT_EQ(heroes->CurrentTabType.Value(), TabType::Skills);
	EXPECT_EQ(heroes->CharacterSkillTreeViewModel.SkillDetailsViewModel.SkillId.Value(), SkillId("VaruSlam"));
	EXPECT_EQ(Game.Get<IViewCharacterSelectionProvider>()->SelectedCharacterId(), CharacterId::Varu);
	Game.Engine.Frames(5);
	// The claim is looked at only after the way back to the battle screen, for the player may stay
	// with his heroes before the game goes on.
	navigator.Show<BattleScreenViewModel>();
	Game.Engine.Frames(5);
	EXPECT_FALSE(claim.IsPending());
	EXPECT_FALSE(isPaused());

	navigator.Show<UnlockFeatureScreenViewModel>();
	// The window ignores taps for a while. The first comes in frame 91 and does nothing. With the
	// frame of the pause check, 60 more and the one inside Tap, the second comes in frame 153 and
	// closes it.
	Game.Engine.Frames(90);
	Tap(&UnlockFeatureScreenView::Button);
	EXPECT_TRUE(isPaused()) << "he hasn't read it";
	Game.Engine.Frames(60);
	Tap(&UnlockFeatureScreenView::Button);
	EXPECT_FALSE(isPaused());
}

TEST_F(RewardsTest, OneLevelAfterAnotherIsCollected)
{
	// The switch has to be set before the missions are counted, so that they bring the battle pass
	// forward.
	Game.Get<IGameConfigProvider>()->Get().GameFeatures->IsBattlePassEnabled = true;
	Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 50; // everything is unlocked
	for (int i = 0; i < 16; ++i)
		Game.Get<IGameMetricWriter>()->WriteMetric(
			CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business});
	auto popup = Window<DistrictProgressionCollectRewardViewModel>();
	auto screen = Window<BattlePassScreenModel>();
	const auto battlePass = Game.Get<IBattlePassProvider>();
	// Though held by value, the sequence reads the live state: the same object reports levels as
	// collected that are taken further down.
	const BattlePassSequence rewards = battlePass->Get().GetSequence(BattlePassSequenceId::Free);
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	Game.Engine.Frames(60);
	// Stops the test here if the missions didn't reach level 3, since every later step depends on
	// it.
	ASSERT_TRUE(rewards.CanCollectReward(3));

	// Elements count from 0 and levels from 1, so this takes level 1. TryGet then takes the next
	// one, level 2, whose reward is the gadget.
	screen->TopElements[0]->ObtainReward.Execute(*screen->TopElements[0]);
	popup->TryGet.Execute();
	EXPECT_EQ(popup->Id.Value(), "WebShot");
	EXPECT_TRUE(rewards.IsRewardCollected(2));

	// He leaves in the middle, and comes back.
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	// A closed popup must forget the level it had in mind, or this late tap would collect level 3
	// unseen.
	popup->Hide.Execute();
	popup->TryGet.Execute();
	EXPECT_FALSE(rewards.IsRewardCollected(3)) << "the popup is closed";
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	screen->TopElements[2]->ObtainReward.Execute(*screen->TopElements[2]);
	EXPECT_TRUE(rewards.IsRewardCollected(3));
	// A level of -1 means that no further reward waits. TryGet then collects nothing and hides the
	// popup instead.
	EXPECT_EQ(popup->RewardLevel, -1);
	int hidden = 0;
	Subscription hide = popup->Hide.Subscribe([&] { ++hidden; });
	popup->TryGet.Execute();
	EXPECT_EQ(hidden, 1);
	EXPECT_EQ(screen->CashCount, 0);

	// A gadget is put on where the player equips it.
	popup->Type.Set(DistrictProgressionRewardViewType::Gadget);
	popup->Id.Set("WebShot");
	popup->TryShow.Execute();
	popup->Equip.Execute();
	EXPECT_EQ(Game.Get<IViewGadgetSelectionProvider>()->SelectedGadgetId(), GadgetId("WebShot"));
	EXPECT_EQ(Window<SkillsScreenViewModel>()->CurrentTabType.Value(), TabType::Gadgets);
}

TEST_F(RewardsTest, ANewHeroMakesWayForTheNextReward)
{
	const auto rewards = Game.Get<IBattlePassCollectRewardNotifier>();
	// The last argument is the level that comes next, or -1 if there is none. The stand belongs to
	// the hero's popup and has to go as soon as the same popup shows something else.
	rewards->Notify(CharacterContent(CharacterId::Varu, 1), LocalizationId("Hero/Varu"), 3);
	EXPECT_TRUE(IsStandShown());
	rewards->Notify(*CashOf(200), LocalizationId("Reward/Cash"), -1);
	EXPECT_FALSE(IsStandShown());
}

TEST_F(RewardsTest, CashFliesAlsoIfTheNextRewardGivesNothing)
{
	GameConfig& config = Game.Get<IGameConfigProvider>()->Get();
	config.GameFeatures->IsBattlePassEnabled = true;
	// The second entry of the set is level 2. Its alternate reward, meant for a player who owns
	// the main one, becomes a copy of that same gadget, so that level 2 has nothing left to give.
	BattlePassConfig& gadget = *config.BattlePassSequenceSetConfig->Items[0]->BattlePassSet[1];
	gadget.AlternateRewardContent = Make<ContentItem>(gadget.MainRewardContent->Clone()); // which he has already
	Game.Get<IContentService>()->TryApplyContent(gadget.MainRewardContent->Content.Share());
	Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 50;
	for (int i = 0; i < 8; ++i)
		Game.Get<IGameMetricWriter>()->WriteMetric(
			CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business});
	auto popup = Window<DistrictProgressionCollectRewardViewModel>();
	auto screen = Window<BattlePassScreenModel>();
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	Game.Engine.Frames(60);
	screen->TopElements[0]->ObtainReward.Execute(*screen->TopElements[0]);
	// Set by hand, as if cash had been gathered on the way. It has to be sent off when the popup
	// closes, also if the level that closes it brought nothing.
	screen->CashCount = 300; // of the levels before
	int hidden = 0;
	Subscription hide = popup->Hide.Subscribe([&] { ++hidden; });
	popup->TryGet.Execute();
	// At least once, because the test doesn't mind a repeated hide. The 0 below is what tells that
	// the gathered cash was handed over.
	EXPECT_GE(hidden, 1);
	EXPECT_EQ(screen->CashCount, 0);
}

TEST_F(RewardsTest, NotificationsComeOneAtATimeOverTheBattleScreen)
{
	const auto text = Assets::Current().Get<TextNotificationConfig>("NothingIsSaved");
	auto& signals = Game.Engine.Services().Signals();
	SceneObject& layer = *Scenes::Current().FindObject("Canvas")->FindChild("Notifications");
	// Counts the views that are switched on by themselves. A hidden layer doesn't change that
	// number, which is why the layer is checked apart.
	auto count = [&] {
		int shown = 0;
		for (const SceneObject& view : layer.Children())
			shown += view.IsActive();
		return shown;
	};
	Game.Get<IUINavigator>()->Show<SkillsScreenViewModel>();
	// Both come while another screen is open. They have to be kept until the battle screen is
	// back, and then appear singly.
	signals.Tell(ShowTextNotificationSignal{*text});
	signals.Tell(ShowTextNotificationSignal{*text});
	EXPECT_EQ(count(), 0);
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	EXPECT_EQ(count(), 1);

	Game.Engine.Frames(10);
	Game.Get<IUINavigator>()->Show<SkillsScreenViewModel>();
	EXPECT_FALSE(layer.IsActive());
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	EXPECT_EQ(count(), 1) << "still the first one";
	// The signal ends only the notification that is on view. The next in the queue takes its place
	// at once, without a frame between.
	signals.Tell(HideNotificationsSignal{});
	EXPECT_EQ(count(), 1) << "the second one";
	signals.Tell(HideNotificationsSignal{});
	EXPECT_EQ(count(), 0);

	// One that fails, or doesn't concern the player yet, holds up nobody.
	struct Broken final : ITextNotificationViewInfo {} broken;
	struct Early final : IProgressBarNotificationViewInfo {} early;
	// There is no such picture, so the view fails while it is being filled. This one and the early
	// one stand before a good text, which must still get its turn.
	broken.MissionIconId = SpriteAssetId("Nothing");
	signals.Tell(ShowTextNotificationSignal{broken});
	signals.Tell(ShowProgressBarNotificationSignal{early, 1, 2, 3, 99});
	signals.Tell(ShowTextNotificationSignal{*text});
	EXPECT_EQ(count(), 1);
	// Nobody sends a hide signal this time: the text has to go by itself within 600 frames.
	Game.Engine.Frames(60 * 10);
	EXPECT_EQ(count(), 0);
}

TEST_F(RewardsTest, AnAdPaysOnceForTheLevelThatItWasWatchedFor)
{
	Game.Get<IGameConfigProvider>()->Get().GameFeatures->IsBattlePassEnabled = false;
	Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 50;
	for (int i = 0; i < 60; ++i)
		Game.Get<IGameMetricWriter>()->WriteMetric(
			CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, DistrictId::Business});
	const auto progressions = Game.Get<IDistrictProgressionProvider>();
	const DistrictProgression business = progressions->GetProgression(DistrictId::Business);
	const auto districts = Game.Get<IDistrictProgressionService>();
	// Collects the free levels in order and stops at the first that asks for an ad. It relies on
	// Business having such a level, and on 60 won missions being enough to reach it.
	for (int level = 1; !business.IsRewardNeededWatchAd(level); ++level)
		districts->CollectReward(DistrictId::Business, level);
	const int level = business.CurrentRewardLevel();
	ASSERT_TRUE(business.CanCollectReward(level));
	// The ads need some frames to load before one can be shown.
	Game.Get<IAdsService>()->Initialize();
	Game.Engine.Frames(10);

	auto screen = Window<DistrictProgressionViewModel>();
	auto popup = Window<DistrictProgressionCollectRewardViewModel>();
	Game.Get<ProgressionGuide>()->ShowDistrict(DistrictId::Business, "BattleScreen");
	Game.Get<IPopupProvider>()->Show<DistrictProgressionCollectRewardViewModel>({}, true);
	// The level is set directly, as if the popup had come to it after the one before.
	popup->RewardLevel = level;
	popup->TryGet.Execute();
	popup->TryGet.Execute(); // impatient
	// While the ad runs, the popup closes and another district is chosen. The reward must go to
	// the district and level of the first tap, not to what is selected when the ad ends.
	popup->Hide.Execute();
	screen->SelectedDistrictId.Set(DistrictId::Chinatown);
	EXPECT_FALSE(business.IsRewardCollected(level));
	Game.Engine.Frames(60);
	EXPECT_TRUE(business.IsRewardCollected(level));
	// The matcher counts the requests that name the progression: two taps, but one ad.
	EXPECT_THAT(AdsMediationStandIn::Current().RewardedAds().Asked, Contains(HasSubstr("Progression")).Times(1));
}

TEST_F(RewardsTest, NewLevelsAndProgressionsLeadToTheirRewards)
{
	auto& popups = *Game.Get<IPopupProvider>();
	auto& state = Game.Get<IGameStateStorage>()->Get();
	auto onTop = [&] { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName(); };
	auto screen = Window<DistrictProgressionViewModel>();
	// The flag asks for the popup, and showing it must clear the flag, or it would come again.
	state.IsNeedShowProgressionPopup = true;
	auto business = popups.Show<UnlockBusinessProgressionViewModel>({}, true);
	EXPECT_FALSE(state.IsNeedShowProgressionPopup);
	EXPECT_TRUE(Game.Get<ITutorialService>()->HasEvent(TutorialEventId::StartBusinessProgressionTutorial));
	business->Close.Execute();
	EXPECT_EQ(onTop(), "DistrictProgressionViewMediator");
	EXPECT_EQ(screen->SelectedDistrictId.Value(), DistrictId::Business);

	// The same popup leads to different screens: to the districts without a battle pass, to the
	// pass with one. In the second round Chinatown is still selected from the first, so the check
	// there says that the choice is kept.
	for (const bool isBattlePass : {false, true})
	{
		Game.Get<IGameConfigProvider>()->Get().GameFeatures->IsBattlePassEnabled = isBattlePass;
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
		auto level = Game.Get<IUINavigator>()->Show<DistrictProgressionLevelUpViewModel>();
		level->DistrictId = DistrictId::Chinatown;
		level->Close.Execute();
		EXPECT_EQ(onTop(), isBattlePass ? "BattlePassViewMediator" : "DistrictProgressionViewMediator");
		EXPECT_EQ(screen->SelectedDistrictId.Value(), DistrictId::Chinatown);
	}
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	Game.Engine.Frames(1);
	// Each window shown above may have stopped the time. Back in battle it has to run at full
	// speed, so every pause must have been given back.
	EXPECT_EQ(FrameLoop::Current().Time().TimeScale(), 1) << "nobody keeps a pause";
}
