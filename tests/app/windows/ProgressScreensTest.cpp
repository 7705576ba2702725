/*
 * Checks the screens on which the player collects rewards, for the battle pass and for the
 * districts, from won missions through taps to cash, popups and pictures. Missions are written as
 * metrics and give experience, the screens turn it into cells with a state, and a test taps these
 * cells through the view models. Opening a screen may play an animation that blocks touches, so
 * tests let seconds pass before they tap. Problems in the log are gathered during a test and often
 * expected to be none at its end.
 */
#include "app/windows/OpenShop.h"
#include "app/windows/progress/ICollectRewardNotifiers.h"
#include "app/windows/progress/ILevelUpNotifiers.h"
#include "engine/canvas/EventSystem.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/rendering/Texture.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/resources/Cash.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/progress/DistrictProgressionSkillRewardView.h"
#include "ui/progress/DistrictProgressionViewModel.h"

using namespace rooftop;

namespace {

struct ProgressScreensTest : GameRuns
{
	// Logs in and sets the features in the live config, so the choice between battle pass and
	// districts is made before a screen opens. Rewards must be collected in order here. The log is
	// emptied last, so that Complaints covers the test and not the start.
	explicit ProgressScreensTest(bool hasBattlePass = true)
	{
		EXPECT_TRUE(Game.Login());
		Popup = Window<DistrictProgressionCollectRewardViewModel>();
		GameFeaturesConfig& features = *Game.Get<IGameConfigProvider>()->Get().GameFeatures;
		features.IsBattlePassEnabled = hasBattlePass;
		features.IsCollectRewardsInAnyOrderEnabled = false;
		Pass(3); // the first mission begins
		Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 50; // everything is unlocked
		Game.Lines.clear();
	}

	// Each win is worth 40 experience: 16 of them make 640 and 60 make 2400. A count of zero
	// writes nothing.
	void WinMissions(int count, DistrictId district = DistrictId::Business)
	{
		while (count-- > 0)
			Game.Get<IGameMetricWriter>()->WriteMetric(
				CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, district});
	}

	template<class Model>
	std::shared_ptr<Model> Window() { return Game.Get<IWindowModelsFactory>()->Build<Model>(true); }

	int Cash() { return Game.Get<IInventoryService>()->GetCash().Amount.Value(); }

	// Buys the first product with this offer id and gives the purchase a second to complete. If it
	// isn't sold, the failure is recorded and the test goes on.
	void BuyInShop(std::string_view offer)
	{
		for (const auto& category : Window<ShopPopupViewModel>()->Categories)
			for (const auto& product : category->Products)
				if (product->OfferId == OfferId(offer))
				{
					product->TryBuy.Execute(product->OfferId);
					return Pass(1);
				}
		ADD_FAILURE() << offer << " isn't sold";
	}

	// Counts 60 frames to a second and cuts off the rest, so half a second is 30 frames. Frames
	// also run while the time scale is 0.
	void Pass(float seconds) { Game.Engine.Frames(static_cast<int>(seconds * 60)); }

	// Returns warnings and worse, without the notes that a signal had no listener.
	std::vector<std::string> Complaints() const
	{
		std::vector<std::string> complaints;
		for (const LogLine& line : Game.Lines)
			if (line.Type != LogType::Log && !line.Message.ends_with("nobody listens."))
				complaints.push_back(line.Message);
		return complaints;
	}

	GameRun Game{Folder};
	std::shared_ptr<DistrictProgressionCollectRewardViewModel> Popup;
};

// Collected, ready, too early.
std::string StatesOf(const auto& row, int count)
{
	std::string states;
	for (int i = 0; i < count; ++i)
		states += "-rt?C"[static_cast<int>(row[i]->State.Value())];
	return states;
}

std::string StatesOf(const DistrictProgressionRewardsViewModel& row, int count)
{
	std::string states;
	// District cells have an enum of their own, where 2 is w and 3 is t. The w marks a reward that
	// is reached but waits for the one before it.
	for (int i = 0; i < count; ++i)
		states += "-rwtC"[static_cast<int>(row.Items[i]->RewardState.Value())];
	return states;
}

} // namespace

TEST_F(ProgressScreensTest, RewardsOfTheBattlePassAreCollectedOnce)
{
	WinMissions(16); // 640 experience
	auto screen = Window<BattlePassScreenModel>();
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	// The first opening plays all rewards past the player and takes no touches meanwhile, hence
	// the 15 seconds below.
	EXPECT_FALSE(EventSystem::Current().IsEnabled()) << "all rewards pass by the first time";
	Pass(15);
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	const int levels = screen->TopElements.Count();
	// Must hold before the first five cells are read; the complaints are printed because they may
	// tell why the list is short.
	ASSERT_GT(levels, 5) << testing::PrintToString(Complaints());
	EXPECT_EQ(screen->BottomElements.Count(), levels);
	// 640 experience reach three rewards, and the next two are too early.
	EXPECT_EQ(StatesOf(screen->TopElements, 5), "rrrtt");
	EXPECT_TRUE(screen->BottomElements[0]->IsLocked.Value());
	EXPECT_EQ(screen->Price.Value(), "$5.99");

	const int before = Cash();
	const auto first = screen->TopElements[0];
	first->ObtainReward.Execute(*first);
	// The second request finds the reward collected already, so 100 is paid once.
	first->ObtainReward.Execute(*first);
	EXPECT_EQ(Cash(), before + 100);
	EXPECT_EQ(Popup->CashAmount.Value(), "100");
	// The first cell belongs to level 2, so the index and the level differ.
	EXPECT_EQ(Popup->RewardLevel, 2);
	const auto gadget = screen->TopElements[1];
	gadget->ObtainReward.Execute(*gadget);
	EXPECT_EQ(Popup->Type.Value(), DistrictProgressionRewardViewType::Gadget);
	EXPECT_EQ(Popup->Id.Value(), "WebShot");
	EXPECT_EQ(StatesOf(screen->TopElements, 5), "CCrtt");
	const auto early = screen->TopElements[3];
	// Level not reached: the request is ignored and the states stay as they were.
	early->ObtainReward.Execute(*early);
	EXPECT_EQ(StatesOf(screen->TopElements, 5), "CCrtt");

	// Who is led to the shop by a locked reward buys the pass there, and once is enough.
	const auto locked = screen->BottomElements[0];
	locked->TapWithoutPremiumReaction.Execute(*locked);
	BuyInShop("BattlePass");
	EXPECT_TRUE(screen->IsPremiumActivated.Value());
	EXPECT_FALSE(locked->IsLocked.Value());
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	// The second opening plays nothing, so touches work at once, and the rows are filled again
	// without growing.
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	EXPECT_EQ(StatesOf(screen->TopElements, 5), "CCrtt");
	EXPECT_EQ(screen->TopElements.Count(), levels);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(ProgressScreensTest, TheButtonGlowsAsSoonAsThePassIsPaid)
{
	WinMissions(4); // the first level
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	const auto first = Window<BattlePassScreenModel>()->TopElements[0];
	// Takes the only free reward that is ready, so the button has no reason to glow until the pass
	// is bought.
	first->ObtainReward.Execute(*first);
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	const auto& button = Window<BattleScreenViewModel>()->BattlePassButtonViewModel;
	EXPECT_FALSE(button.IsHighlighted.Value());
	OpenShop(*Game.Get<IPopupProvider>());
	BuyInShop("BattlePass");
	// Paying makes the premium reward of the reached level ready, and the button shows it without
	// the pass screen being opened again.
	EXPECT_TRUE(button.IsHighlighted.Value());
}

TEST_F(ProgressScreensTest, WhoLeavesWhileTheRewardsPassByCanTouchAgain)
{
	Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	// Half a second is well within the animation, which blocks touches and stops the game's time.
	Pass(0.5f);
	EXPECT_FALSE(EventSystem::Current().IsEnabled());
	EXPECT_EQ(FrameLoop::Current().Time().TimeScale(), 0);
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	// Touches return within the call that leaves the screen, while the time scale is checked a few
	// frames later.
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	Pass(0.1f);
	EXPECT_EQ(FrameLoop::Current().Time().TimeScale(), 1);
}

namespace {

// The same start with the battle pass switched off, for tests of the district screen.
struct DistrictScreenTest : ProgressScreensTest
{
	DistrictScreenTest() : ProgressScreensTest(false) {}

	// The district is chosen before the screen shows, so it opens on that one.
	void Open(DistrictId district = DistrictId::Business)
	{
		Screen->SelectedDistrictId.Set(district);
		Game.Get<IUINavigator>()->Show<DistrictProgressionViewModel>();
	}

	void Tap(int level)
	{
		// Levels count from 1 and cells from 0. The level must exist, as the index isn't checked.
		const auto cell = Screen->RewardsViewModel.Items[level - 1];
		cell->TryGetReward.Execute(*cell);
	}

	// Who is the district's great reward.
	std::shared_ptr<const RenderTexture> PictureOfHero() const
	{
		// Takes the first highlighted cell that has a picture and returns null if there is none.
		// The cast isn't checked at run time, so these cells must hold render textures.
		for (const auto& cell : Screen->RewardsViewModel.Items)
			if (auto* big = dynamic_cast<const DistrictProgressionHighlightRewardViewModel*>(cell.get()))
				if (big->RenderTexture.Value())
					return std::static_pointer_cast<const RenderTexture>(big->RenderTexture.Value());
		return nullptr;
	}

	// Initialised after the base class is constructed, so the game is logged in by the time the
	// model is asked for.
	std::shared_ptr<DistrictProgressionViewModel> Screen = Window<DistrictProgressionViewModel>();
};

} // namespace

TEST_F(DistrictScreenTest, RewardsAreCollectedOneAfterAnother)
{
	WinMissions(60); // 2400 experience
	Open();
	Pass(20);
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	// Five levels are reached, but only the first can be taken; the others wait their turn.
	EXPECT_EQ(StatesOf(Screen->RewardsViewModel, 6), "rwwwwt");
	EXPECT_EQ(Screen->CountersViewModel.Members[2]->Counter.Value(), "60");

	const int before = Cash();
	Tap(1);
	// The second tap pays nothing, so 150 is added and not 300.
	Tap(1);
	EXPECT_EQ(Cash(), before + 150);
	EXPECT_EQ(Screen->CashCount, 150) << "flies when the popup closes";
	EXPECT_EQ(Popup->CashAmount.Value(), "150");
	// Holding the old picture lets the test see it released after the refresh has put another in
	// its place.
	const std::shared_ptr<const RenderTexture> hero = PictureOfHero();
	// Moves the turn on: the first cell is collected and the second becomes ready.
	Screen->ForceRefreshRewards.Execute();
	EXPECT_EQ(StatesOf(Screen->RewardsViewModel, 6), "Crwwwt");
	EXPECT_TRUE(hero->IsReleased) << "another one is seen now";
	EXPECT_FALSE(PictureOfHero()->IsReleased);
	Tap(2);
	EXPECT_EQ(Popup->Type.Value(), DistrictProgressionRewardViewType::Skill);
	// Levels 3 and 4 bring 400 together, which with the 150 of the first makes the 550 below.
	// Level 2 was a skill.
	Tap(3);
	Tap(4);
	// The popup already tells that the fifth reward costs an ad.
	EXPECT_TRUE(Popup->IsNextRewardAds.Value());
	EXPECT_TRUE(Popup->IsExitButtonEnabled.Value());

	// He leaves before it has flown. Nothing is lost, and it flies when he is back.
	EXPECT_EQ(Screen->CashCount, 550);
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	Open();
	// The wallet was paid at each tap, and CashCount is only what has yet to fly. So opening the
	// screen again clears it while the cash stays at 550 more.
	EXPECT_EQ(Screen->CashCount, 0);
	Pass(2);
	EXPECT_EQ(StatesOf(Screen->RewardsViewModel, 6), "CCCCrt");
	EXPECT_EQ(Cash(), before + 550);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(DistrictScreenTest, AnAdPaysForTheRewardThatWasTapped)
{
	WinMissions(60);
	Open();
	Pass(20);
	for (int level = 1; level <= 4; ++level)
		Tap(level);
	// Read after the first four taps, so only the fifth reward counts below.
	const int before = Cash();
	FullScreenAdsStandIn& ads = AdsMediationStandIn::Current().RewardedAds();
	// An ad that is left early pays nothing, and the reward can be tapped again.
	ads.IsLeftEarly = true;
	Tap(5);
	Pass(3);
	EXPECT_EQ(Cash(), before);

	ads.IsLeftEarly = false;
	Tap(5);
	// A second tap while the ad is on must not pay a second time: 800 is expected once.
	Tap(5);
	// The tab changes before the ad has ended. The reward still goes to the fifth cell of the
	// first district, as the states below show.
	Screen->HeaderButtonsViewModel.Items[1]->Click.Execute(DistrictId::Chinatown);
	Pass(3);
	EXPECT_EQ(Cash(), before + 800);
	Screen->HeaderButtonsViewModel.Items[0]->Click.Execute(DistrictId::Business);
	Pass(1);
	EXPECT_EQ(StatesOf(Screen->RewardsViewModel, 6), "CCCCCt");
}

TEST_F(DistrictScreenTest, TabsLeadToOtherDistricts)
{
	WinMissions(4, DistrictId::Chinatown);
	Open();
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	// Touches are blocked as soon as the animation is asked for, before the screen is even open.
	// Opening it plays the animation and frees them.
	Screen->PlayUnlockDistrictAnimation.Execute(DistrictId::Chinatown);
	EXPECT_FALSE(EventSystem::Current().IsEnabled());
	Open();
	Pass(10);
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	EXPECT_TRUE(Game.Get<ITutorialService>()->HasEvent(TutorialEventId::StartChinatownProgressionTutorial));

	const auto& tabs = Screen->HeaderButtonsViewModel.Items;
	tabs[1]->Click.Execute(DistrictId::Chinatown);
	Pass(1);
	EXPECT_EQ(tabs[1]->State.Value(), DistrictProgressionHeaderButtonState::Active);
	// Four wins in this district make 160 experience, enough for its first reward and not for the
	// second.
	EXPECT_EQ(StatesOf(Screen->RewardsViewModel, 2), "rt");

	// Asked for by someone who then opens nothing.
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	Screen->PlayUnlockDistrictAnimation.Execute(DistrictId::Chinatown);
	Pass(0.1f);
	// Since no screen opened to play the animation, the block is lifted within a few frames;
	// otherwise the player couldn't touch anything.
	EXPECT_TRUE(EventSystem::Current().IsEnabled());
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

// All that levels bring can be presented, with pictures and films.
TEST_F(ProgressScreensTest, EveryNewLevelHasItsWindow)
{
	const auto rewards = Game.Get<IBattlePassSequenceService>();
	const auto levelUp = Game.Get<IBattlePassLevelUpNotifier>();
	const auto collected = Game.Get<IBattlePassCollectRewardNotifier>();
	const auto window = Window<DistrictProgressionLevelUpViewModel>();
	std::set<DistrictProgressionRewardViewType> kinds;
	for (const BattlePassRewardInfo& reward : rewards->GetRewards(BattlePassSequenceId::Premium))
	{
		levelUp->Notify(reward.Level);
		kinds.insert(window->Type.Value());
		// A window needs a title or an amount of cash; it fails only when both are missing.
		EXPECT_FALSE(window->TitleText.Value().IsMissing() && window->CashAmount.Value().empty()) << reward.Level;
	}
	for (const BattlePassRewardInfo& reward : rewards->GetRewards(BattlePassSequenceId::Free))
	{
		collected->Notify(*reward.RewardContent->Content, reward.LocalizedRewardLabelKey, -1);
		kinds.insert(Popup->Type.Value());
	}
	EXPECT_GT(kinds.size(), 1) << "each kind looks different";

	BattlePassSequenceSetConfig& tracks = *Game.Get<IGameConfigProvider>()->Get().BattlePassSequenceSetConfig;
	// Puts a skill as the first reward into each track, so the window for level 1 shows it
	// whichever track it reads.
	for (const Owned<BattlePassSequenceConfig>& track : tracks.Items)
		track->BattlePassSet[0]->MainRewardContent->Content = Make<SkillContent>(SkillId("KorvexWebYank"), 1);
	levelUp->Notify(1);
	EXPECT_EQ(window->TitleText.Value(), Game.Get<ISkillProvider>()->Get(SkillId("KorvexWebYank"))->LocalizedNameKey());
	// One certain skill fills one slot, and the second must be hidden.
	EXPECT_TRUE(window->SkillSlots[0]->Object().IsActive());
	EXPECT_FALSE(window->SkillSlots[1]->Object().IsActive()) << "it is certain which one he gets";
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}
