/*
 * Leads the hero into conversations and checks that the game goes on afterwards, also when
 * something breaks in. The name of the window on top tells the tests whether a talk or the fight
 * is shown. They put the hero where a talk begins, wait for its window, interfere if that is the
 * point, and then let the game be played for another mission or two. The last test leaves the
 * talks aside and tries the trampoline.
 */
#include "engine/scene/SceneObject.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IPlayerFactory.h"
#include "game/flow/ISceneLoadService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/play/PlayedGame.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/popups/SettingsPopupViewModel.h"

using namespace rooftop;

namespace {

struct TalksTest : GameRuns
{
	// The tests move the hero at once, so he must exist and be active by then. The pointer is
	// tested before it is used, as there may be no hero at first.
	TalksTest() { EXPECT_TRUE(Game.Until([&] { return IsOnTop("BattleScreenViewMediator") && Game.Hero() && Game.Hero()->IsActive(); })); }

	bool IsOnTop(std::string_view window) { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName() == window; }
	void PutHero(const Vector3& place) { Game.Hero()->Body().Transform().SetPosition(place); }

	PlayedGame Game{Folder};
};

// What may come in the middle of a talk.
struct Interruption
{
	const char* Name;
	// A plain function pointer, so the lambdas below can't capture anything and get the game as
	// their argument.
	void (*Come)(PlayedGame& game);
};
const Interruption Interruptions[] = {
	{"AnotherHero", [](PlayedGame& game) {
		const IUnitBody& body = game.Hero()->Body();
		// The new hero takes over the place and rotation of the one he replaces, so he stands
		// where the talk began.
		game.Get<IPlayerFactory>()->RegeneratePlayer(
			game.Get<IHeroesSquadService>()->SelectedMember(), body.Position(), body.Transform().Rotation());
	}},
	{"AMenu", [](PlayedGame& game) {
		game.Get<IUINavigator>()->Show<SettingsPopupViewModel>(true);
		// The menu stays open for a second before it is closed again.
		game.Engine.Frames(60);
		game.Get<IUINavigator>()->Back();
	}},
	{"AnotherScene", [](PlayedGame& game) { game.Get<ISceneLoadService>()->Load(SceneId("City")); }},
};

struct InterruptedTalkTest : TalksTest, testing::WithParamInterface<Interruption> {};

} // namespace

TEST_F(TalksTest, ThePlayerTalksWithTheChestnutSellerAndGoesOn)
{
	// Being here is enough: no button is pressed before the conversation opens.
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
	// The level is completed while the conversation is still on top, and the playing starts after
	// that.
	Game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	Game.Play();
	EXPECT_TRUE(Game.PlayMissions(2)) << Game.Reporter->Situation();
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

TEST_F(TalksTest, TheTaxiDriverTalksToNobodyButKorvex)
{
	Game.GoTo("Car nine doesn't answer");
	Game.Engine.Frames(300);
	Game.Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Unlock Character; Play Character");
	Game.Play();
	EXPECT_TRUE(Game.PlayMissions(1)) << Game.Reporter->Situation();
	EXPECT_THAT(Game.Story, testing::Contains(testing::HasSubstr("Varu takes over")));
	// The story must show both changes: to Varu by the command, and back to Korvex, whom the talk
	// needs, without the test asking for it.
	EXPECT_THAT(Game.Story, testing::Contains(testing::HasSubstr("Korvex takes over")));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

// He doesn't wait for the bell.
TEST_F(TalksTest, TheBruteChargesAsSoonAsHeHasSpoken)
{
	Game.GoTo("The one who never loses");
	ASSERT_TRUE(Game.Until([&] { return IsOnTop("ConversationScreenViewMediator"); }));
	const Ref<IUnit> brute = Game.Engine.Services().Resolve<IActiveEnemyProvider>().ActiveEnemy()[0]->Unit();
	// Taken while the talk still lasts, so the distance below covers what he runs from its end on.
	const Vector3 place = brute->Body().Position();
	Game.Play(); // he answers
	ASSERT_TRUE(Game.Until([&] { return IsOnTop("BattleScreenViewMediator"); }));
	Game.Rest();
	// A second and a half, in which he must get more than 3 metres away from there.
	Game.Engine.Frames(90);
	EXPECT_GT(Distance(brute->Body().Position(), place), 3);
}

TEST_P(InterruptedTalkTest, LetsThePlayerGoOn)
{
	PutHero({15, 0.2f, 12.5f});
	ASSERT_TRUE(Game.Until([&] { return IsOnTop("ConversationScreenViewMediator"); }));
	GetParam().Come(Game);
	Game.Play();
	EXPECT_TRUE(Game.PlayMissions(1)) << Game.Reporter->Situation();
	EXPECT_THAT(Game.LoggedAs(LogType::Error), testing::IsEmpty());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), testing::IsEmpty());
}

// The name of the interruption ends the name of the test, so it must be unique and without spaces.
INSTANTIATE_TEST_SUITE_P(By, InterruptedTalkTest, testing::ValuesIn(Interruptions),
	[](const testing::TestParamInfo<Interruption>& info) { return std::string(info.param.Name); });

TEST_F(TalksTest, TheTrampolineThrowsWhoeverRunsOntoIt)
{
	Game.Hero()->State().Attributes().TryApply(UnitAttribute::ControlledByJoystick);
	PutHero({-17, 0.2f, -50.5f});
	float height = 0;
	// The result isn't looked at, because the height decides. The highest point is kept, so a
	// failure prints how far up he got and not where he landed.
	Game.Until([&] {
		height = std::max(height, Game.Hero()->Body().Position().y);
		return height > 5;
	});
	EXPECT_GT(height, 5);
}
