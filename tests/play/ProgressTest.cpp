/*
 * Follows won missions to their rewards and looks at the windows that show them. The tests win by
 * metric through ProgressRun, wait for the window that announces progress, tap their way on and
 * compare the cash with what it was. The battle pass brings the rewards unless the remote values
 * switch it off; then the districts do. For the checks of looks the windows are opened directly by
 * notifiers and services, which reaches levels that nobody has to play for.
 */
#include "app/PlayerSummary.h"
#include "app/windows/ProgressionGuide.h"
#include "app/windows/progress/ICollectRewardNotifiers.h"
#include "app/windows/progress/ILevelUpNotifiers.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "tests/play/ProgressRun.h"
#include "tests/ui/LooksRight.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"

using namespace rooftop;
using testing::AllOf;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

struct ProgressTest : GameRuns {};

} // namespace

TEST_F(ProgressTest, ExperienceFliesInAndItsRewardsAreCollectedOneAfterAnother)
{
	// Outlives the first run, since the second is measured against it. The inner scope ends the
	// first run before another starts on the same Folder, so the second has to find there what the
	// first one kept.
	int cash = 0;
	{
		ProgressRun game(Folder);
		cash = game.Cash();
		game.WinMissions(3);
		ASSERT_TRUE(game.Comes("UnlockBattlePassViewMediator"));
		game.Tap("Button");
		EXPECT_EQ(game.OnTop(), "BattlePassViewMediator");
		game.Frames(60 * 5); // all rewards pass by
		game.TapPicture("Icon_Cash");
		EXPECT_EQ(game.OnTop(), "BattlePassCollectRewardViewMediator");
		EXPECT_THAT(game.Seen(), HasSubstr("\"100 cash\""));
		EXPECT_THAT(game.Complaints(), IsEmpty());
	} // and he closes the program
	ProgressRun game(Folder);
	// The first run ended with the reward's window still open, and the cash has to be there all
	// the same.
	EXPECT_EQ(game.Cash(), cash + 100);
	game.WinMissions(6);
	ASSERT_TRUE(game.Comes("BattlePassLevelUpViewMediator"));
	game.Tap("ClaimButton");
	// The same picture as in the first run. This time no reward window opens, and the pass stays
	// on top.
	game.TapPicture("Icon_Cash");
	EXPECT_EQ(game.OnTop(), "BattlePassViewMediator") << "he has had it";
	game.TapPicture("WebShot");
	game.Tap("EquipButton");
	EXPECT_EQ(game.OnTop(), "SkillsScreenViewMediator");
	EXPECT_THAT(game.Seen(), HasSubstr("[Gadget_Equipped]"));
	game.Tap("BackButton");
	EXPECT_EQ(game.OnTop(), "BattlePassViewMediator");
	game.Tap("CloseButton");
	EXPECT_EQ(game.OnTop(), "BattleScreenViewMediator");
	// The way back through all these windows must leave time running at its normal speed.
	EXPECT_EQ(FrameLoop::Current().Time().TimeScale(), 1);
	// Neither the six wins nor the second tap added cash: if he had 500 at first, it is 600 here
	// and was 600 when this run began.
	EXPECT_EQ(game.Cash(), cash + 100);
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(ProgressTest, WithoutTheBattlePassDistrictsBringTheRewards)
{
	// ProgressRun offers these values before the login, so this run has no battle pass from its
	// start.
	ProgressRun game(Folder, R"({ "Version": "districts", "GameFeatures": { "IsBattlePassEnabled": false } })");
	const int cash = game.Cash();
	game.WinMissions(4);
	ASSERT_TRUE(game.Comes("UnlockBusinessProgressionViewMediator"));
	game.Tap("Button");
	EXPECT_EQ(game.OnTop(), "DistrictProgressionViewMediator");
	game.Frames(60 * 5);
	game.TapPicture("Icon_Cash");
	EXPECT_EQ(game.OnTop(), "DistrictProgressionCollectRewardViewMediator");
	game.Tap("ExitButton");
	// The label outlives the tap on the exit: it is still seen right after it, and has to be gone
	// 300 frames later.
	EXPECT_THAT(game.Seen(), HasSubstr("ResourceLabel"));
	game.Frames(60 * 5);
	EXPECT_THAT(game.Seen(), Not(HasSubstr("ResourceLabel")));
	game.Tap("CloseButton");
	EXPECT_EQ(game.OnTop(), "BattleScreenViewMediator");
	EXPECT_EQ(game.Cash(), cash + 150);
	EXPECT_THAT(PlayerSummary(game.Engine.Services()), AllOf(HasSubstr("Business level 2"), Not(HasSubstr("battle pass"))));
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

// Whatever a level brings, in all languages and on all phones.
TEST_F(ProgressTest, NothingIsCutOffOnAnyLevel)
{
	ProgressRun game(Folder);
	game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
	game.Frames(60 * 5);
	// The key is the fault, the value the window and level where it was last found. A fault met on
	// levels 3 and 7 is thus reported once, with 7. Gathering them lets one run tell of all levels
	// instead of stopping at the first.
	std::map<std::string, std::string> faults;
	auto look = [&](std::string_view window, int level) {
		for (const std::string& fault : FindFaultsOfLook(*Scenes::Current().FindObject(window)))
			faults[fault] = Format("{0} {1}", window, level);
	};
	// Counted after the screen has been open for 300 frames, so that the work of opening it is
	// left out.
	EXPECT_EQ(game.CountAllocationsOfASecond(), 0);
	look("BattlePassScreen(Clone)", 0);
	const auto rewards = game.Get<IBattlePassSequenceService>();
	for (const BattlePassSequenceId& track : {BattlePassSequenceId::Free, BattlePassSequenceId::Premium})
		for (const BattlePassRewardInfo& reward : rewards->GetRewards(track))
		{
			game.Get<IBattlePassCollectRewardNotifier>()->Notify(
				*reward.RewardContent->Content, reward.LocalizedRewardLabelKey, -1);
			// Two frames for the window to take on the new reward before it is looked at.
			game.Frames(2);
			look("DistrictProgressionCollectReward", reward.Level);
		}
	// Puts the reward's window away before the level-up windows take their turn.
	game.Get<IPopupProvider>()->Get<DistrictProgressionCollectRewardViewModel>(true)->Hide.Execute();
	for (const BattlePassRewardInfo& reward : rewards->GetRewards(BattlePassSequenceId::Premium))
	{
		game.Get<IBattlePassLevelUpNotifier>()->Notify(reward.Level);
		game.Frames(2);
		// Shows that the level-up window is really there with its button before its look is
		// judged.
		EXPECT_THAT(game.Seen(), HasSubstr("ClaimButton"));
		look("DistrictProgressionLevelUp(Clone)", reward.Level);
	}
	EXPECT_THAT(faults, IsEmpty());
}

TEST_F(ProgressTest, NothingIsCutOffInAnyDistrict)
{
	ProgressRun game(Folder, R"({ "Version": "districts", "GameFeatures": { "IsBattlePassEnabled": false } })");
	// WinMissions counts them all for Business, so the districts are seen at different progress.
	game.WinMissions(20);
	for (const DistrictId& district : DistrictId::All)
	{
		game.Get<ProgressionGuide>()->ShowDistrict(district, "Test");
		game.Frames(60 * 5);
		EXPECT_EQ(game.CountAllocationsOfASecond(), 0);
		EXPECT_THAT(FindFaultsOfLook(*Scenes::Current().FindObject("DistrictProgression(Clone)")), IsEmpty()) << district.View();
		// The windows of all districts bear the same name, and FindObject goes by it. Each is
		// closed before the next one opens, so that the right one is looked at.
		game.Tap("CloseButton");
	}
}

// The ad for it was still on its way when he began the mission anew.
TEST_F(ProgressTest, ARewardThatComesWhileTheScreenIsCoveredDoesntLeaveHimThere)
{
	// At 60 frames a second the reward comes a twelfth of a second after the tap on Restart, and
	// then half a second after it. Each case gets a game of its own.
	for (const int frames : {5, 30}) // it fades in, or out
	{
		ProgressRun game(Folder);
		game.Tap("SettingsBtn");
		EventSystem::Current().Tap(Touches::CentreOf(*Scenes::Current().FindObject("Restart")));
		game.Frames(frames);
		game.Get<IContentClaimController>()->ClaimContent({std::make_shared<ResourceContent>(Make<Cash>(100))});
		game.Frames(120);
		// The window of the cash may have come or not, and both are fine. What counts is that the
		// battle screen answers afterwards and opens the skills.
		if (game.OnTop() == "ClaimCashScreenViewMediator")
			game.Tap("Button");
		game.Tap("SkillsBtn");
		EXPECT_EQ(game.OnTop(), "SkillsScreenViewMediator");
		EXPECT_THAT(game.Complaints(), IsEmpty());
	}
}
