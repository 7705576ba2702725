/*
 * Checks what is reported about playing a mission: its start, failure and completion, the heroes'
 * shares of the time, skill uses, periodic signs of life and tutorial durations. The fixture logs
 * in and waits for the first LevelStarted, so that event has been told once before a test begins.
 * Tests then move the game on by frames, signals or the mission cheat and read the told events.
 * Events add up over a test, so a second start is awaited as a count of two.
 */
#include "app/analytics/SkillAnalyticsService.h"
#include "base/events/SignalBus.h"
#include "engine/phone/AppLife.h"
#include "game/analytics/EventData.h"
#include "game/analytics/WebSwingTutorialSignal.h"
#include "game/combat/ICombatManager.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/movement/ButtonState.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/app/GameRuns.h"
#include "tests/app/analytics/ToldEvents.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// The campaign's first mission, from its start on.
struct LevelReports : GameRuns
{
	LevelReports()
	{
		if (!Run.Login() || !Comes("LevelStarted"))
			throw InvalidOperationException("No mission has started.");
	}

	// Within a minute.
	bool Comes(const std::string& event, std::size_t times = 1)
	{
		// 60 frames a second make 3600 frames a minute. The loop stops as soon as enough events
		// are there, but the result compares exactly, so too many events are a failure as well.
		for (int frame = 0; frame < 60 * 60 && Told(event).size() < times; ++frame)
			Run.Engine.Frames(1);
		return Told(event).size() == times;
	}

	void Win() { Run.Get<ICampaignMissionCheatService>()->CompleteCurrentCampaignByCheats(); }
	SignalBus& Signals() { return Run.Engine.Services().Signals(); }

	GameRun Run{Folder};
};

} // namespace

TEST_F(LevelReports, TellHowAMissionWasPlayed)
{
	EXPECT_EQ(ValueOf(Told("LevelStarted")[0], "LevelScheme"), "\"FirstThugs\"");
	// Lets some frames pass first, so that there is a frame rate to measure before the mission
	// fails.
	Run.Engine.Frames(60);
	Signals().Tell(RevivePlayerFailSignal{});
	ASSERT_THAT(Told("LevelFailed"), SizeIs(1));
	EXPECT_EQ(ValueOf(Told("LevelFailed")[0], "Reason"), "\"PlayerDead\"");
	EXPECT_NE(ValueOf(Told("LevelFailed")[0], "AverageFPS"), "0");

	ASSERT_TRUE(Comes("LevelStarted", 2)) << "he tries again";
	Run.Engine.Frames(60);
	Win();
	ASSERT_THAT(Told("LevelCompleted"), SizeIs(1));
	// A copy, because Told returns a temporary list that is gone after this statement.
	const JsonNode won = Told("LevelCompleted")[0];
	// The duration is a share of the mission and not a number of seconds: the only hero has all of
	// it, which is 1.
	EXPECT_EQ(ValueOf(won, "HeroActiveDuration"), R"({"Korvex":1})");
	EXPECT_EQ(ValueOf(won, "AverageFPS"), ValueOf(Told("LevelFailed")[0], "AverageFPS")) << "only the first try is measured";
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(LevelReports, TellWhichHeroPlayedForHowLong)
{
	Run.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	IHeroesSquadService& squad = *Run.Get<IHeroesSquadService>();
	squad.TryAddMember(CharacterId::Varu);
	// Korvex plays 600 frames and Varu 200, so the shares are 600/800 = 0.75 and 200/800 = 0.25.
	// The tolerance covers the few frames around them.
	Run.Engine.Frames(600);
	EXPECT_EQ(squad.TrySelectMember(CharacterId::Varu), SelectSquadHeroResponse::Success);
	Run.Engine.Frames(200);
	Win();
	ASSERT_THAT(Told("LevelCompleted"), SizeIs(1));
	// Find points into the temporary list, so the node has to be copied within this statement.
	const JsonNode shares = *Told("LevelCompleted")[0].Find("HeroActiveDuration");
	EXPECT_NEAR(std::stod(ValueOf(shares, "Korvex")), 0.75, 0.01);
	EXPECT_NEAR(std::stod(ValueOf(shares, "Varu")), 0.25, 0.01);
}

TEST_F(LevelReports, TellOfAGameThatIsClosedInTheMiddleOnly)
{
	AppLife::Current().Quitting.Tell();
	ASSERT_THAT(Told("LevelFailed"), SizeIs(1));
	EXPECT_EQ(ValueOf(Told("LevelFailed")[0], "Reason"), "\"GameClosed\"");
	// Once the mission is won, closing the game is no longer a failure, so the count stays at the
	// one event from before.
	Win();
	AppLife::Current().Quitting.Tell();
	EXPECT_THAT(Told("LevelFailed"), SizeIs(1));
}

TEST_F(LevelReports, CountWhatTheHeroDid)
{
	const auto skills = Run.Get<SkillAnalyticsService>();
	// Asks anew at every call, so the same expression shows the counts before the skills, after
	// them and after the restart.
	const auto used = [&] { return skills->GenerateAnalyticsDictionary().ToJson(); };
	EXPECT_EQ(used(), R"({"Korvex":{"1":0,"2":0,"5":0,"9":0}})");
	IUnit& hero = *Run.Get<IPlayerProvider>()->Player();
	// Two skills are used but one count rises, as the other skill has no number of its own in this
	// list. Each gets 120 frames before the next.
	for (const char* key : {"KorvexEvade", "KorvexJump"})
	{
		hero.CombatManager().ActiveSkills().Get(key)->Use(ButtonState::Press, {});
		Run.Engine.Frames(120);
	}
	EXPECT_EQ(used(), R"({"Korvex":{"1":0,"2":0,"5":1,"9":0}})");
	// A restarted mission begins with all counts at 0 again.
	Signals().Tell(MissionRestartSignal{});
	ASSERT_TRUE(Comes("LevelStarted", 2));
	EXPECT_EQ(used(), R"({"Korvex":{"1":0,"2":0,"5":0,"9":0}})");
}

TEST_F(LevelReports, TellNowAndThenThatSomebodyIsStillPlaying)
{
	const auto last = [] { return ValueOf(Told("InGameTracking").back(), "Counter") + " " + ValueOf(Told("InGameTracking").back(), "ActivationNumber"); };
	EXPECT_EQ(last(), "0 0");
	// 61 seconds of frames, a little over a minute, raise the counter once.
	Run.Engine.Frames(61 * 60);
	EXPECT_EQ(last(), "1 0");
	Signals().Tell(MissionRestartSignal{});
	ASSERT_TRUE(Comes("LevelStarted", 2));
	// With the next start the counter falls back to 0 and the activation number rises instead.
	EXPECT_EQ(last(), "0 1");
}

TEST_F(LevelReports, TellHowLongTheTutorialTook)
{
	// The clock is set by hand and before the signal, because the durations are taken from the
	// time at which the signals arrive.
	const auto reach = [&](double seconds, TutorialState state) {
		FrameLoop::Current().Time().SetRealTime(seconds);
		Signals().Tell(WebSwingTutorialSignal{state});
	};
	reach(10, TutorialState::Start);
	reach(11, TutorialState::ShowHold);
	reach(12.25, TutorialState::CompleteHold);
	reach(22.5, TutorialState::Complete);
	ASSERT_THAT(Told("BlockingTutorialCompleted"), SizeIs(1));
	// Milliseconds from ShowHold to CompleteHold: 12.25 - 11 = 1.25 seconds. The longer event
	// below runs from Start to Complete: 22.5 - 10 = 12.5 seconds.
	EXPECT_EQ(ValueOf(Told("BlockingTutorialCompleted")[0], "Duration"), "1250");
	ASSERT_THAT(Told("WebSwingBlockingTutorialCompleted"), SizeIs(1));
	EXPECT_EQ(ValueOf(Told("WebSwingBlockingTutorialCompleted")[0], "Duration"), "12500");
}
