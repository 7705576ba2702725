/*
 * Plays the game through PlayedGame and checks what happens when side missions are offered,
 * chosen, lost, completed, reset or cut short. The tests steer with commands of the debug panel,
 * signals and direct moves of the hero, then let frames pass until the story's last line, the
 * cards or the current mission shows the expected state. Cards() is their common sign that the
 * player is being asked to choose. The order matters: a mission has to be running before a test
 * interferes with it, so the tests wait for that first.
 */
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/ISceneLoadService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/missions/SideMissionSelectionView.h"
#include "ui/navigation/IWindowProvider.h"

#include <algorithm>

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct SideMissionsPlayTest : GameRuns
{
	// Null as long as the view is missing, hidden or still without cards, so whoever has waited
	// for this may read Cards[0]. The tests ask anew after frames have passed instead of keeping
	// the pointer.
	static const SideMissionSelectionView* Cards()
	{
		const auto* view = Scenes::Current().Find<SideMissionSelectionView>();
		return view && view->Object().IsActiveInHierarchy() && view->Cards.Count() > 0 ? view : nullptr;
	}
};

} // namespace

TEST_F(SideMissionsPlayTest, AfterAChapterThePlayerChoosesWhatHeDoesUntilThePhoneRings)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("Under construction");
	game.Play();
	ASSERT_TRUE(game.Until([&] { return Cards(); })) << testing::PrintToString(game.Story);
	EXPECT_THAT(FindFaultsOfLook(Cards()->Object()), IsEmpty());
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	// Three more than have ended by now: if 5 have ended, it plays until 8.
	ASSERT_TRUE(game.PlayMissions(game.Reporter->EndedMissions() + 3)) << testing::PrintToString(game.Story);
	EXPECT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 6"); })) << testing::PrintToString(game.Story);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

TEST_F(SideMissionsPlayTest, ThePhoneEndsTheMissionThatIsChosen)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	// The panel takes the steps from left to right, parted by semicolons: chain, then mission,
	// then the command that starts it. The mission's name has to match to the letter, with its two
	// spaces before the 2.
	game.Get<IDebugOptionsPanel>()->Use(
		"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	game.Hero()->Body().Transform().SetPosition({-95, 0.2f, -108}); // far from where it begins
	game.Engine.Frames(300);
	// Declared before the subscription that writes to it, so it outlives it. Counting begins
	// before the signal is told, which catches a film that comes too early.
	int calls = 0;
	const Subscription films = game.Get<ICutsceneManager>()->OnStart.Subscribe([&] { ++calls; });
	BattlePassCounterExperienceEarnedSignal enough;
	enough.ExperienceEarned = 3000;
	// The signal goes straight to the bus, so no fight has to be won for these 3000 points.
	game.Engine.Services().Signals().Tell(enough);
	game.Engine.Frames(60 * 3);
	EXPECT_EQ(calls, 0) << "he is free for a moment first";
	// Three seconds have passed without a film, and these seven make ten. By then there must be
	// exactly one, and the side mission must be gone.
	game.Engine.Frames(60 * 7);
	EXPECT_EQ(calls, 1) << game.Reporter->Situation();
	EXPECT_FALSE(game.Get<ISideMissionInfoProvider>()->CurrentMissionInfo());
}

TEST_F(SideMissionsPlayTest, WhoIsLateMayTryAgain)
{
	{
		// This first game ends with the block. The second then starts from the same folder and
		// finds what the first has left there.
		PlayedGame game(Folder);
		ASSERT_TRUE(game.ComesToAMission());
		game.Get<IDebugOptionsPanel>()->Use(
			"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
		ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
		const auto mission = game.Engine.Services().Resolve<ISideMissionInfoProvider>().CurrentMissionInfo();
		// Nobody plays here, so the hero merely stands at the start until the mission is lost.
		game.Hero()->Body().Transform().SetPosition(game.Get<ISpawnPointsProvider>()->Get(mission->MissionStartPoint()).Position());
		ASSERT_TRUE(game.Until([&] { return Cards(); })) << game.Reporter->Situation();
		EXPECT_THAT(game.Story, Contains(HasSubstr("lost")));
		const SideMissionView& card = Cards()->Cards[0];
		EXPECT_EQ(card.ViewModel()->ChainId.Value(), "Errands");
		// The second of three missions was set and lost, so one counts as done. That is why the
		// card continues the chain and doesn't replay it.
		EXPECT_EQ(card.CurrentProgress->Text, "1/3");
		EXPECT_TRUE(card.ContinueMark->IsActive());
		EXPECT_FALSE(card.ReplayMark->IsActive());
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	}
	PlayedGame game(Folder);
	// The new game's story is still empty at first, and back() on an empty list is undefined, so
	// emptiness is tested before it.
	EXPECT_TRUE(game.Until([&] { return !game.Story.empty() && game.Story.back().starts_with("Side mission"); }))
		<< "without a choice after another login";
}

TEST_F(SideMissionsPlayTest, WhoeverWinsInTheAirLandsBeforeHeChooses)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.Get<IDebugOptionsPanel>()->Use(
		"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	// A second for him to stand still, as the height read next is the measure for both checks
	// below.
	game.Engine.Frames(60);
	SceneObject& hero = game.Hero()->Body().Transform();
	const float street = hero.Position().y;
	hero.SetPosition(hero.Position() + Vector3::Up * 10);
	game.Engine.Frames(6);
	// After a tenth of a second he must still be well up, or the landing checked below would prove
	// nothing.
	ASSERT_GT(hero.Position().y, street + 5);
	game.Get<IDebugOptionsPanel>()->Use("Complete Active Mission");
	ASSERT_TRUE(game.Until([&] { return Cards(); })) << game.Reporter->Situation();
	game.Engine.Frames(60);
	EXPECT_LT(game.Hero()->Body().Position().y, street + 1);
	// While the cards are shown he is on the ground and can't be played.
	EXPECT_FALSE(game.Hero()->IsActive());
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(SideMissionsPlayTest, WhenTestersResetTheChainThatIsPlayedThePlayerChoosesAgain)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	for (const char* reset : {"Reset Chain", "Reset All Chains"})
	{
		const auto loops = game.Get<ISideMissionLoopProvider>();
		game.Get<IDebugOptionsPanel>()->Use(
			"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
		// On the second pass the cards of the first reset are still there. Without waiting until
		// they are gone, the check below would be met at once by the old ones.
		ASSERT_TRUE(game.Until([&] { return !Cards() && loops->CurrentMissionLoop(); }));
		game.Engine.Frames(300);
		game.Get<IDebugOptionsPanel>()->Use(reset);
		EXPECT_TRUE(game.Until([&] { return Cards(); })) << reset;
	}
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

// Somebody takes him away before he has seen what he gets for it.
TEST_F(SideMissionsPlayTest, WhoeverChoosesInAnotherSceneKeepsWhatHeHasChosen)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.Until([&] { return !game.Story.empty(); }));
	game.Get<IDebugOptionsPanel>()->Use(
		"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	int deals = 0;
	// Counts how often the cards are offered. It starts before the mission is completed, so a
	// second offer after the change of scene would be noticed too.
	const Subscription cards = game.Get<IWindowProvider>()->GetPopup<SideMissionSelectionViewModel>(true)->TryShow.Subscribe(
		[&] { ++deals; });
	{
		// The scene changes from within the signal of completion. The subscription ends with the
		// block, so a side mission completed later doesn't load the city again.
		const Subscription ride = game.Engine.Services().Signals().Subscribe<SideMissionCompletedSignal>(
			[&] { game.Get<ISceneLoadService>()->Load(SceneId("City")); });
		game.Get<IDebugOptionsPanel>()->Use("Complete Active Mission");
	}
	ASSERT_TRUE(game.Until([&] { return Cards(); })) << game.Reporter->Situation();
	game.Engine.Frames(60);
	Touches(game.Engine).Tap(Cards()->Cards[0].AcceptButton->Object());
	const auto& current = game.Engine.Services().Resolve<ISideMissionInfoProvider>();
	ASSERT_TRUE(game.Until([&] { return current.CurrentMissionInfo() != nullptr; }));
	const auto chosen = current.CurrentMissionInfo();
	game.Engine.Frames(600);
	// Ten seconds after the choice the same mission must still run, and the cards must have been
	// offered just once.
	EXPECT_EQ(current.CurrentMissionInfo(), chosen);
	EXPECT_EQ(deals, 1);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(SideMissionsPlayTest, PortalsOpenForWhoeverIsNearThemWhereverTheyStand)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.Until([&] { return !game.Story.empty(); }));
	const SpawnPointId yard("TempleYard"); // far from the middle of the town
	// The database is changed in place, and before the command below starts the mission: its first
	// mission gets the yard as its single point, in place of those it had.
	const auto& chains = Assets::Current().Get<SideMissionDatabase>("SideMissions")->GetAllChains();
	for (const SideMissionChainDatabaseEntry& chain : chains)
		if (chain.Name == "LooseDoors")
			const_cast<SideMissionDatabaseEntry&>(chain.SideMissions[0]).MissionPoints = {{.PointId = yard}};
	game.Get<IDebugOptionsPanel>()->Use(
		"Side Mission/Chain = LooseDoors; Side Mission/Mission = Shut it  1 / 1; Set SideMission");
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	game.Hero()->Body().Transform().SetPosition(game.Get<ISpawnPointsProvider>()->Get(yard).Position());
	const auto enemies = game.Get<IActiveEnemyProvider>();
	EXPECT_TRUE(game.Until([&] { return !enemies->AliveEnemies().empty(); })) << game.Reporter->Situation();
}
