/*
 * Plays the lesson in web swinging from its first prompt and checks that it slows time, waits for
 * the player and leaves nothing behind. The fixture makes the game with that mission, records each
 * state that the lesson tells on the signal bus, and waits for ShowHold. The tests then act by a
 * hand on the button, by signals or by the debug panel, and read the states, the time scale and
 * the texts on the screen.
 */
#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "game/analytics/WebSwingTutorialSignal.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/flow/ISceneLoadService.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/webs/MathWeb.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"

#include <algorithm>

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// The very first minute of a new player.
struct WebLessonTest : GameRuns
{
	WebLessonTest()
	{
		GameRun::FirstMission = "FirstSwing";
		Game = std::make_unique<PlayedGame>(Folder);
		_told = Signals().Subscribe<WebSwingTutorialSignal>(
			[this](const WebSwingTutorialSignal& signal) { States.push_back(signal.State); });
		// An EXPECT, since the ASSERT of gtest returns from its function and cannot stand in a
		// constructor. A test may therefore begin although this wait has failed.
		EXPECT_TRUE(Game->Until([&] { return IsTold(TutorialState::ShowHold); }));
	}
	~WebLessonTest() override { GameRun::FirstMission = "FirstThugs"; }

	SignalBus& Signals() { return Game->Engine.Services().Signals(); }
	static float TimeScale() { return FrameLoop::Current().Time().TimeScale(); }
	// Searches all states since the last clear, not just the newest.
	bool IsTold(TutorialState state) const { return std::ranges::count(States, state) > 0; }
	void Pass(int frames) { Game->Engine.Frames(frames); }
	static bool IsOnWeb()
	{
		// The web may exist while it is switched off, so finding it is not enough.
		const auto* web = Scenes::Current().Find<MathWeb>();
		return web && web->Object().IsActiveInHierarchy();
	}

	std::unique_ptr<PlayedGame> Game;
	std::vector<TutorialState> States;

private:
	// Declared last, so it is destroyed before States, which its callback fills, and before Game.
	Subscription _told;
};

} // namespace

TEST_F(WebLessonTest, TimeWaitsUntilThePlayerHoldsTheButtonAndLetsGo)
{
	using enum TutorialState;
	// Counted in frames, which run on although the game's time almost stands still.
	Pass(180);
	EXPECT_LT(TimeScale(), 0.01f);
	EXPECT_THAT(Touches::Seen(), HasSubstr("Hold the button to swing"));

	PhoneHands hands(0);
	ASSERT_TRUE(hands.FindButton("SkillWebSwing"));
	hands.Press(*hands.FindButton("SkillWebSwing"));
	Pass(60);
	EXPECT_GT(TimeScale(), 0.5f);
	EXPECT_THAT(Touches::Seen(), Not(HasSubstr("Hold the button to swing")));

	hands.Lift();
	Pass(60);
	EXPECT_LT(TimeScale(), 0.01f) << "he let go too early";

	hands.Press(*hands.FindButton("SkillWebSwing"));
	ASSERT_TRUE(Game->Until([&] { return IsTold(ShowRelease); }));
	Pass(60);
	EXPECT_TRUE(IsOnWeb());
	EXPECT_THAT(Touches::Seen(), HasSubstr("Let go to fly on!"));
	EXPECT_FALSE(IsTold(CompleteRelease));
	hands.Lift();
	ASSERT_TRUE(Game->Until([&] { return IsTold(Complete); }));
	// This is the whole list in order, so the early release above must not have told ShowHold or
	// CompleteHold a second time.
	EXPECT_THAT(States, ElementsAre(Start, ShowHold, CompleteHold, ShowRelease, CompleteRelease, Complete));
	EXPECT_EQ(TimeScale(), 1);
	EXPECT_GT(Game->Hero()->Body().Position().y, 3) << "he is on his way";
	Pass(60);
	EXPECT_FALSE(IsOnWeb());
	EXPECT_NEAR(Game->Get<ICameraManager>()->PlayerCamera()->AxisRotations().y, 0.5f, 0.2f) << "he sees where he flies";

	Game->Play();
	EXPECT_TRUE(Game->PlayMissions(1));
	EXPECT_THAT(Game->LoggedAs(LogType::Error), IsEmpty());
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(WebLessonTest, NothingOfItIsLeftWhenItsMissionGoes)
{
	const auto end = [&](auto how) {
		// ShowHold is already listed from the constructor, and without this the wait below would
		// end at once.
		States.clear();
		Pass(60);
		how();
		EXPECT_TRUE(Game->Until([&] { return IsTold(TutorialState::ShowHold); })) << "and all over again";
	};
	end([&] { Signals().Tell(MissionRestartSignal{}); });
	end([&] { Game->Get<ISceneLoadService>()->Load(SceneId("City")); });
	Game->Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	Game->Play();
	EXPECT_TRUE(Game->PlayMissions(2)) << Game->Reporter->Situation();
	EXPECT_TRUE(Game->Until([] { return TimeScale() == 1; })) << "his last blow slowed it down";
	EXPECT_FALSE(Game->Hero()->State().Attributes().Has(UnitAttribute::CinematicPlaying));
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(WebLessonTest, AHeroWithoutWebsNeedNotLearnIt)
{
	Pass(60);
	Game->Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Play Character");
	Pass(60);
	// Changing the hero in the middle of the lesson must set time free again.
	EXPECT_EQ(TimeScale(), 1);
	Signals().Tell(MissionRestartSignal{});
	Game->Play();
	EXPECT_TRUE(Game->PlayMissions(1)) << Game->Reporter->Situation();
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}
