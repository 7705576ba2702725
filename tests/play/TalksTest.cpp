#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/play/PlayedGame.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;

namespace {

struct TalksTest : GameRuns
{
	TalksTest() { EXPECT_TRUE(Game.Until([&] { return IsOnTop("BattleScreenViewMediator") && Game.Hero() && Game.Hero()->IsActive(); })); }

	bool IsOnTop(std::string_view window) { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName() == window; }
	void PutHero(const Vector3& place) { Game.Hero()->Body().Transform().SetPosition(place); }

	PlayedGame Game{Folder};
};

} // namespace

TEST_F(TalksTest, ThePlayerTalksWithTheChestnutSellerAndGoesOn)
{
	PutHero({15, 0.2f, 12.5f});
	ASSERT_TRUE(Game.Until([&] { return IsOnTop("ConversationScreenViewMediator"); }));
	Game.Play();
	EXPECT_TRUE(Game.Until([&] { return IsOnTop("BattleScreenViewMediator"); }));
	EXPECT_TRUE(Game.PlayMissions(1));
	EXPECT_THAT(Game.LoggedAs(LogType::Error), testing::IsEmpty());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

TEST_F(TalksTest, AMissionMayBeWonInTheMiddleOfATalk)
{
	PutHero({15, 0.2f, 12.5f});
	ASSERT_TRUE(Game.Until([&] { return IsOnTop("ConversationScreenViewMediator"); }));
	Game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	Game.Play();
	EXPECT_TRUE(Game.PlayMissions(2)) << Game.Reporter->Situation();
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

TEST_F(TalksTest, TheTrampolineThrowsWhoeverRunsOntoIt)
{
	Game.Hero()->State().Attributes().TryApply(UnitAttribute::ControlledByJoystick);
	PutHero({-17, 0.2f, -50.5f});
	float height = 0;
	Game.Until([&] {
		height = std::max(height, Game.Hero()->Body().Position().y);
		return height > 5;
	});
	EXPECT_GT(height, 5);
}
