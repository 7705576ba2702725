#include "engine/canvas/Label.h"
#include "engine/scene/Scenes.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "tests/play/PlayedGame.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/missions/SideMissionSelectionView.h"

#include <algorithm>

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct SideMissionsPlayTest : GameRuns
{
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
	ASSERT_TRUE(game.Until([&] { return !game.Story.empty(); }));
	game.GoTo("Under construction");
	game.Play();
	ASSERT_TRUE(game.Until([&] { return Cards(); })) << testing::PrintToString(game.Story);
	EXPECT_THAT(FindFaultsOfLook(Cards()->Object()), IsEmpty());
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	ASSERT_TRUE(game.PlayMissions(game.Reporter->EndedMissions() + 3)) << testing::PrintToString(game.Story);
	EXPECT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 6"); })) << testing::PrintToString(game.Story);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

TEST_F(SideMissionsPlayTest, WhoIsLateMayTryAgain)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.Until([&] { return !game.Story.empty(); }));
	game.Get<IDebugOptionsPanel>()->Use(
		"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
	ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Side mission"); }));
	const auto mission = game.Engine.Services().Resolve<ISideMissionInfoProvider>().CurrentMissionInfo();
	game.Hero()->Body().Transform().SetPosition(game.Get<ISpawnPointsProvider>()->Get(mission->MissionStartPoint()).Position());
	ASSERT_TRUE(game.Until([&] { return Cards(); })) << game.Reporter->Situation();
	EXPECT_THAT(game.Story, Contains(HasSubstr("lost")));
	const SideMissionView& card = Cards()->Cards[0];
	EXPECT_EQ(card.ViewModel()->ChainId.Value(), "Errands");
	EXPECT_EQ(card.CurrentProgress->Text, "1/3");
	EXPECT_TRUE(card.ContinueMark->IsActive());
	EXPECT_FALSE(card.ReplayMark->IsActive());
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}
