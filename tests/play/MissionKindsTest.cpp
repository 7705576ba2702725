#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/signals/WaveSignals.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "studio/scene/IGameObjectRegistry.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

#include <algorithm>
#include <span>

using namespace rooftop;
using testing::AllOf;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// A mission of the campaign for each kind that there is. The next kind is one more line.
const char* const Kinds[] = {
	"Louder than a bat",           // a fight
	"Still warm",                  // a delivery against the clock
	"A friend you don't know yet", // a lent hero
	"Who blinks first",            // enemies who wait
	"Doors without walls",         // portals
	"Lights on the roof",          // a lesson, and a way
	"There and back",              // several stages in several places
	"Under construction",          // a boss who enters
	"Nothing to declare",          // one who waits somewhere
	"Dazu in person",              // one who is seen again when he is beaten
	"The one who never loses",     // one who has something to say first
	"Car nine doesn't answer",     // somebody to talk to
	"The collectors",              // and somebody who calls when a fight is over
	"Hold the square",             // somebody to protect
	"Somebody else at the wheel",  // a car to chase, and buttons to tap and hold
	"Before dawn",                 // and one that another follows
	"Somebody was here",           // a way to a cutscene
	"A call at night",             // a cutscene alone
	"One last fare",               // a stage to protect somebody, and a ride into another scene
	"Don't lose sight of him",     // a cutscene that leads to a lesson
	"Somebody waves",              // a way alone
	"Old friends",                 // an enemy who talks, and a call, as stages
};

// However a mission may end before it is won.
struct End
{
	const char* Name;
	const char* Told;
	void (*Bring)(PlayedGame& game);
};
const End Ends[] = {
	{"he fell and gave up", "lost",
		[](PlayedGame& game) {
			game.Until([] { return !PhoneHands(0).FindButton("SkipDialogButton"); }); // nobody dies in a talk
			game.Rest();                                                              // or else he may watch an ad, and go on
			game.KillHero();
			game.Engine.Frames(120);
			game.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
		}},
	{"begun again in the settings", "left", [](PlayedGame& game) { game.Engine.Services().Signals().Tell(MissionRestartSignal{}); }},
	{"its scene is gone", "left",
		[](PlayedGame& game) { game.Get<ISceneLoadService>()->Load(game.Get<ISceneService>()->CurrentMissionSceneId()); }},
};

struct MissionKindsTest : GameRuns, testing::WithParamInterface<const char*>
{
	static long CountBeginnings(const PlayedGame& game)
	{
		return std::ranges::count_if(game.Story, [](const std::string& line) { return line.starts_with("Mission"); });
	}

	// Until the campaign has begun so many missions. An arena on the way is left; for others he may take some minutes more.
	static bool GoesOn(PlayedGame& game, long beginnings)
	{
		const auto hasBegun = [&] {
			if (!game.Get<IArenaSetProvider>()->Get().CurrentArenaId().IsMissing() && PhoneHands(0).FindButton("Joystick"))
				game.Engine.Services().Signals().Tell(ArenaLeaveRequestedSignal{});
			return CountBeginnings(game) >= beginnings;
		};
		return game.Until(hasBegun) || game.Until(hasBegun);
	}

	// Who the player is, and what a mission may have made of him.
	static std::string HeroOf(PlayedGame& game)
	{
		game.Engine.Frames(30);
		const std::string name(game.Hero()->Stats().Preset().Id.View());
		return name + (game.Hero()->State().Attributes().Has(UnitAttribute::InDelivery) ? " delivers" : "");
	}
};

} // namespace

TEST_P(MissionKindsTest, IsWonByWhoeverPlays)
{
	for (int seed = 0; seed < 3; ++seed)
	{
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder, seed);
		game.Get<IDebugOptionsPanel>()->Use("Unlock All Characters and All Skills"); // he has come far
		game.GoTo(GetParam());
		game.Play();
		ASSERT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation() << testing::PrintToString(game.Story);
		EXPECT_THAT(game.Story, Contains(HasSubstr("won"))) << testing::PrintToString(game.Story);
		const long beginnings = CountBeginnings(game);
		ASSERT_TRUE(GoesOn(game, beginnings + 1))
			<< game.Reporter->Situation() << testing::PrintToString(game.Story);
		game.Rest();
		game.Engine.Frames(120);
		EXPECT_EQ(CountBeginnings(game), beginnings + 1) << "the next one, and once";
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
}

TEST_P(MissionKindsTest, BeginsAnewHoweverItEnded)
{
	if (GetParam() == std::string_view("A call at night"))
		GTEST_SKIP() << "It is over before anything can happen to it.";
	std::string hero;
	{
		PlayedGame game(Folder);
		game.GoTo(GetParam());
		game.Play(); // another scene loads only when nothing lies over the play
		ASSERT_TRUE(game.Until([&] { return CountBeginnings(game) == 1; }));
		game.Rest();
		hero = HeroOf(game);
		for (const End& end : Ends)
		{
			SCOPED_TRACE(end.Name);
			const long beginnings = CountBeginnings(game);
			game.Play();
			game.Engine.Frames(3 * 60);
			end.Bring(game);
			ASSERT_TRUE(game.Until([&] { return CountBeginnings(game) > beginnings; })) << game.Reporter->Situation();
			game.Rest();
			EXPECT_THAT(game.Story, Contains(HasSubstr(Format("is {0}", end.Told)))) << testing::PrintToString(game.Story);
			game.Story.clear();
			EXPECT_EQ(HeroOf(game), hero);
		}
		game.Play();
		game.Engine.Frames(3 * 60); // and the program is closed
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
	PlayedGame again(Folder);
	ASSERT_TRUE(again.Until([&] { return CountBeginnings(again) == 1; }));
	EXPECT_EQ(HeroOf(again), hero);
	again.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	again.Play(); // a window may want an answer first
	ASSERT_TRUE(GoesOn(again, 2)) << again.Reporter->Situation();
	again.Rest();
	EXPECT_TRUE(hero == "Korvex" || HeroOf(again) != hero) << "nothing is left of it";
	EXPECT_THAT(again.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(again.LoggedAs(LogType::Error), IsEmpty());
}

TEST_F(GameRuns, WhoeverComesTooLateWithADeliveryIsPaidLessAndGoesOn)
{
	PlayedGame game(Folder);
	game.GoTo("Still warm");
	game.Play();
	const auto delivers = [&] { return game.Hero() && game.Hero()->State().Attributes().Has(UnitAttribute::InDelivery); };
	ASSERT_TRUE(game.Until(delivers));
	game.Rest();
	game.Engine.Frames(60);
	EXPECT_THAT(Touches::Seen(), AllOf(HasSubstr("[TimerPanel]"), HasSubstr("Marks (")));
	EXPECT_TRUE(game.Until([] { return Touches::Seen().find("Still warm") != std::string::npos; })) << "in the journal, behind the radio";
	const int level = game.Level();
	const int cash = game.Cash();
	ASSERT_TRUE(game.Until([&] { return game.Reporter->EndedMissions() == 1; }));
	EXPECT_THAT(game.Story.back(), HasSubstr("lost"));
	EXPECT_EQ(game.Cash(), cash + 40);
	EXPECT_EQ(game.Level(), level + 1);
	game.Engine.Frames(120);
	EXPECT_THAT(Touches::Seen(), Not(HasSubstr("[TimerPanel]")));
	game.Play(); // he closes the window with his reward
	EXPECT_TRUE(game.Until([&] { return !delivers(); }));
}

TEST_F(GameRuns, WhoeverProtectsSomebodySeesHowHeIsAndMayLoseHim)
{
	struct Case
	{
		const char* Mission;
		UnitId Protege;
		const char* Name;
		const char* Work;
	};
	for (const Case& is : {Case{"Hold the square", UnitId("Locksmith"), "Milo", "Lock: "},
			 Case{"One last fare", UnitId("Oskar"), "Oskar", "Engine: "}})
	{
		SCOPED_TRACE(is.Mission);
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder);
		Ref<IUnit> protege;
		const Subscription birth = game.Get<IUnitFactory>()->OnSpawnUnit().Subscribe([&](IUnit& unit) {
			if (unit.Team() == UnitType::Neutral && unit.Stats().Preset().Id == is.Protege)
				protege = unit;
		});
		bool hasBegun = false;
		const Subscription begin =
			game.Engine.Services().Signals().Subscribe<StartInfinityWavesSignal>([&] { hasBegun = true; });
		game.GoTo(is.Mission);
		game.Play();
		ASSERT_TRUE(game.Until([&] { return hasBegun; }));
		game.Rest();
		game.Engine.Frames(60);
		EXPECT_THAT(Touches::Seen(), AllOf(HasSubstr(is.Name), HasSubstr(is.Work)));
		ASSERT_TRUE(protege);
		protege->State().SetHealth(0);
		ASSERT_TRUE(game.Until([&] { return game.Reporter->EndedMissions() == 1; }));
		EXPECT_THAT(game.Story.back(), HasSubstr("lost"));
		game.Play();
		EXPECT_TRUE(MissionKindsTest::GoesOn(game, 2)) << "wherever the next one is";
		EXPECT_THAT(Touches::Seen(), Not(HasSubstr(is.Work)));
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	}
}

TEST_F(GameRuns, ADeliveryLeadsToTheStageDoorAndToAFightThatStaysMarked)
{
	PlayedGame game(Folder);
	game.GoTo("There and back");
	game.Play();
	const auto isOpen = [&] {
		const auto doors = game.Get<IGameObjectRegistry>()->FindGameObjects("StageDoor");
		return !doors.empty() && doors.front()->Forward().x > 0.5f;
	};
	EXPECT_FALSE(isOpen());
	EXPECT_TRUE(game.Until(isOpen));
	EXPECT_TRUE(game.Until([&] { return !isOpen(); }));

	const SpawnPointId hotel("HarborStreetHotel");
	const Vector3 place = game.Get<ISpawnPointsProvider>()->Get(hotel).Position();
	ASSERT_TRUE(game.Until([&] { return game.Hero() && Distance(game.Hero()->Body().Position(), place) < 10; }));
	game.Rest();
	game.Engine.Frames(60);
	const auto marks = game.Get<IWindowProvider>()->GetPopup<IndicatorsPopupViewModel>(true);
	EXPECT_TRUE(std::ranges::any_of(marks->Indicators, [&](const auto& mark) { return mark->Id.Value() == hotel.View(); }))
		<< "it leads back whoever runs away";
}

TEST_F(GameRuns, AStageStandsWhereTheBenchWasWhenTheCityIsSaved)
{
	PlayedGame game(Folder);
	const auto stands = [](const char* name) { return Scenes::Current().FindObject(name) != nullptr; };
	EXPECT_TRUE(stands("ParkBench"));
	EXPECT_FALSE(stands("BattlePassPoster")) << "there is one";
	game.Get<IDebugOptionsPanel>()->Use("SetLevel = 22; Set Level");
	EXPECT_TRUE(game.Until([&] { return stands("Stage"); }));
	EXPECT_FALSE(stands("ParkBench"));
}

TEST_F(GameRuns, AMissionThatLeadsToAnotherSceneBeginsTheNextOneOnce)
{
	PlayedGame game(Folder);
	const auto beginnings = [&] { return MissionKindsTest::CountBeginnings(game); };
	ASSERT_TRUE(game.Until([&] { return beginnings() == 1; }));
	const Subscription end = game.Engine.Services().Signals().Subscribe<CampaignMissionCompleteStartSignal>(
		[&] { game.Get<ISceneLoadService>()->Load(SceneId("City")); });
	game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	game.Play();
	ASSERT_TRUE(game.Until([&] { return beginnings() == 2; }));
	game.Rest();
	game.Engine.Frames(20 * 60);
	EXPECT_EQ(beginnings(), 2);
}

// A cutscene takes the screen, the camera and the hero.
TEST_F(GameRuns, ACutsceneGivesEverythingBackHoweverItEnds)
{
	PlayedGame game(Folder);
	const auto isCutscene = [&] { return game.Hero() && game.Hero()->State().Attributes().Has(UnitAttribute::CinematicPlaying); };
	game.GoTo("Dazu in person");
	for (const End& end : std::span(Ends).subspan(1)) // nobody dies in a cutscene
	{
		SCOPED_TRACE(end.Name);
		ASSERT_TRUE(game.Until(isCutscene));
		game.Engine.Frames(90);
		EXPECT_FALSE(PhoneHands(0).FindButton("Joystick"));
		end.Bring(game);
		game.Play();
		ASSERT_TRUE(game.Until([&] { return !isCutscene(); }));
		ASSERT_TRUE(game.Until(isCutscene)) << "and all over again";
	}
	ASSERT_TRUE(game.Until([&] { return !isCutscene(); }));
	EXPECT_TRUE(game.Until([] { return PhoneHands(0).FindButton("Joystick"); })) << game.Reporter->Situation();
	EXPECT_TRUE(game.Get<ICameraManager>()->GetCamera(CameraType::Game)->IsActive());
	const Vector3 place = game.Hero()->Body().Position();
	EXPECT_TRUE(game.Until([&] { return Distance(game.Hero()->Body().Position(), place) > 1; }));
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Campaign, MissionKindsTest, testing::ValuesIn(Kinds), [](const auto& kind) {
	std::string name = kind.param;
	std::erase_if(name, [](char letter) { return !std::isalpha(static_cast<unsigned char>(letter)); });
	return name;
});
