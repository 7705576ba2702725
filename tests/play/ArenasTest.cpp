#include "app/player/PhoneHands.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/phone/AttributionStandIn.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IUnitState.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "tests/play/Leftovers.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "ui/battle/marks/InteractionsPopupView.h"
#include "ui/shop/ShopSlots.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct ArenasTest : GameRuns
{
	// The scene's id alone isn't enough; while a scene is still loading the answer is no.
	static bool IsIn(PlayedGame& game, std::string_view scene)
	{
		return game.Get<ISceneService>()->CurrentSceneId().View() == scene && !game.Get<ISceneLoadService>()->IsSceneLoading();
	}

	// Null when no stage is running. Tests compare the pointers: the same one means the same stage
	// went on, another one means a new stage.
	static std::shared_ptr<const IMissionInfo> Stage(PlayedGame& game)
	{
		return game.Engine.Services().Resolve<IArenaMissionInfoProvider>().CurrentMissionInfo();
	}

	// The tests take a value above zero as the sign that the stage has begun.
	static float StageStart(PlayedGame& game)
	{
		return game.Engine.Services().Resolve<IArenaMissionInfoProvider>().CurrentMissionStartTime();
	}

	static ArenaSet Arenas(PlayedGame& game) { return game.Get<IArenaSetProvider>()->Get(); }

	// From whatever comes up meanwhile he goes back to the fight.
	static bool Until(PlayedGame& game, auto condition)
	{
		// Counts how often the condition is asked. Only every 60th time are the buttons looked
		// for, so a popup has time to appear and to react before it is tapped again. Because
		// anything with one of these names gets pressed, a test that wants to see such a window
		// itself must wait with game.Until instead.
		int frame = 0;
		return game.Until([&] {
			++frame;
			for (const char* button : {"CloseButton", "Close", "Button", "BackButton"})
				if (const PointerEvents* close = frame % 60 ? nullptr : PhoneHands(0).FindButton(button))
					EventSystem::Current().Tap(Touches::CentreOf(close->Object()));
			return condition();
		});
	}

	// In the town, where from level 14 of the campaign on all arenas are open.
	static void Begin(PlayedGame& game, int level = 15)
	{
		// The text first sets an option and then presses the one that applies it, as in "SetLevel
		// = 15; Set Level".
		game.Get<IDebugOptionsPanel>()->Use(Format("SetLevel = {0}; Set Level", level));
		// The joystick only counts after 600 checks, which leaves ten rounds of closing whatever
		// the new level brings up. A failed ASSERT in a helper like this leaves the helper, not
		// the test that called it.
		int frame = 0;
		ASSERT_TRUE(Until(game, [&] { return ++frame > 600 && PhoneHands(0).FindButton("Joystick"); })) << Touches::Seen();
	}

	static const InteractionsPopupView* InteractionsPopup()
	{
		return Scenes::Current().Find<Canvas>()->Object().FindInChildren<InteractionsPopupView>();
	}

	static void Knock(PlayedGame& game, const std::string& arena)
	{
		// Gates are spawn points named after their arena, such as "SnowGate", so the arena's name
		// must be spelled as there.
		const Vector3 gate = game.Get<ISpawnPointsProvider>()->Get(SpawnPointId(arena + "Gate")).Position();
		game.Hero()->Body().Transform().SetPosition(gate + Vector3{0, 0.1f, 0});
		Touches hands(game.Engine);
		// Gives the game time to notice him at the gate and show the popup whose button is tapped
		// next.
		hands.Frames(30);
		hands.Tap(InteractionsPopup()->Button->Object());
	}

	// Through its gate in the town, into the first stage.
	static void Enter(PlayedGame& game, const std::string& arena)
	{
		Knock(game, arena);
		// The scene carries the arena's name too: "Snow" leads to "ArenaSnow". Being there isn't
		// enough, the first stage must have started as well.
		ASSERT_TRUE(Until(game, [&] { return IsIn(game, "Arena" + arena) && StageStart(game) > 0; })) << Touches::Seen();
		game.Engine.Frames(60);
		EXPECT_FALSE(InteractionsPopup()->Root->IsActive()) << "the gate's button has stayed in the town";
	}

	// However strong the enemies are.
	static void Win(PlayedGame& game)
	{
		// Taken before the stage is completed, since afterwards there would be nothing to compare
		// with. Holding it also keeps its address from being used again for the next stage. The
		// wait ends with either a new stage or none, depending on the arena, so the caller checks
		// which.
		const std::shared_ptr<const IMissionInfo> stage = Stage(game);
		game.Get<IDebugOptionsPanel>()->Use("Complete Current Arena");
		ASSERT_TRUE(Until(game, [&] { return Stage(game) != stage; })) << Touches::Seen();
	}

	static bool ReadsOfVictoryOnTheIce(PlayedGame& game)
	{
		Enter(game, "Snow");
		Win(game); // the first runs straight into the second
		// EXPECT instead of ASSERT, because a fatal check can't be used in a function that returns
		// a value.
		EXPECT_TRUE(Until(game, [&] { return StageStart(game) > 0; }));
		game.Engine.Frames(60);
		game.Get<IDebugOptionsPanel>()->Use("Complete Current Arena");
		int frames = 0;
		// Gives up after 600 checks, since never seeing the header is a valid answer for one of
		// the tests. The wait succeeds either way, so its result is ignored and the header is
		// looked up again.
		Until(game, [&] { return IsSeen("VictoryHeader") || ++frames > 60 * 10; });
		return IsSeen("VictoryHeader");
	}

	static bool IsSeen(std::string_view name)
	{
		// An object may be found although it or a parent is switched off, so it must be active in
		// the whole hierarchy.
		const SceneObject* object = Scenes::Current().FindObject(name);
		return object && object->IsActiveInHierarchy();
	}

	// While the campaign rests, he beats the one in there who completes his experience.
	static void EarnTheCall(PlayedGame& game)
	{
		game.Get<IDebugOptionsPanel>()->Use(
			"Side Mission/Chain = Errands; Side Mission/Mission = Twice a day  2 / 3; Set SideMission");
		ASSERT_TRUE(Until(game, [&] { return game.Story.back().starts_with("Side mission"); }));
		MissionChainState& rest = *game.Get<IGameStateStorage>()->Get().MissionChainState;
		// One short of 3000, so that a single defeated enemy is enough. The reference goes on
		// showing the live state, which is read again after the hit.
		rest.CollectedProgressionExperience = 2999;
		Enter(game, "Snow");
		const std::shared_ptr<const IMissionInfo> stage = Stage(game);
		const auto enemies = game.Get<IActiveEnemyProvider>();
		ASSERT_TRUE(game.Until([&] { return !enemies->AliveEnemies().empty(); }));
		// Far more damage than needed, so that one hit does it.
		auto hit = std::make_shared<DamageObject>();
		hit->Damage = 10000;
		enemies->AliveEnemies()[0]->TakeHit(hit);
		// Time for a call to come too early; the stage must still be the same one afterwards.
		game.Engine.Frames(300);
		EXPECT_GE(rest.CollectedProgressionExperience, 3000);
		EXPECT_EQ(Stage(game), stage) << "in an arena he doesn't hear the phone";
	}

	// He is called once, and the campaign goes on.
	static void ExpectCall(PlayedGame& game, const char* after, void (*bring)(PlayedGame& game) = [](PlayedGame&) {})
	{
		SCOPED_TRACE(after);
		std::vector<std::string> calls;
		// Subscribed before bring runs, because the film may start while it does. The callback
		// writes into calls, which is declared first and therefore outlives the subscription.
		const Subscription films = game.Get<ICutsceneManager>()->OnStart.Subscribe([&](const GameObjectAssetId& film) {
			if (film.View() != "timeline_phone")
				return;
			// Noting the scene instead of just counting lets the ElementsAre below check both:
			// exactly one call, and in the City.
			calls.emplace_back(game.Get<ISceneService>()->CurrentSceneId().View());
			EXPECT_FALSE(game.Hero()->State().IsSitting()) << "he stands in the street";
		});
		bring(game);
		EXPECT_TRUE(Until(game, [&] { return !calls.empty(); })) << Touches::Seen();
		// Runs 300 more frames, in which a second call would be noted too.
		ExpectTown(game, after);
		EXPECT_THAT(calls, testing::ElementsAre("City"));
		EXPECT_FALSE(game.Get<IGameStateStorage>()->Get().MissionChainState->IsSideMissionChainActive);
	}

	static int CountReports(const std::string& event)
	{
		// The closing quote belongs to the prefix, so an event whose name merely begins the same
		// isn't counted. The count covers everything asked so far; to judge one visit, take the
		// difference.
		const std::string begin = "TrackEvent product EventName=\"" + event + "\"";
		return static_cast<int>(std::ranges::count_if(AttributionStandIn::Current().Asked,
			[&](const std::string& line) { return line.starts_with(begin); }));
	}

	// The campaign goes on, and nothing is left of the arena.
	static void ExpectTown(PlayedGame& game, const char* after)
	{
		const auto& campaign = game.Engine.Services().Resolve<ICurrentMissionInfoProvider>();
		EXPECT_TRUE(Until(game, [&] { return IsIn(game, "City") && campaign.CurrentMissionInfo(); })) << after << "\n" << Touches::Seen();
		// Lets anything that comes late, such as an error or an object that should have gone, show
		// up before the checks.
		game.Engine.Frames(300);
		EXPECT_TRUE(Arenas(game).CurrentArenaId().IsMissing()) << after;
		EXPECT_FALSE(Stage(game)) << after;
		EXPECT_TRUE(game.IsHeroAlive()) << after;
		EXPECT_THAT(FindLeftovers(game), IsEmpty()) << after;
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty()) << after;
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty()) << after;
	}
};

// One way for an arena visit to end. Plain function pointers allow constexpr tables, so the
// lambdas given here can't capture anything and get the game as their argument.
struct ArenaEnd
{
	const char* Name;
	void (*Bring)(PlayedGame& game);
	// By how many the StageFailed reports must grow: 1 if a running stage is given up, 0 if it was
	// already won or testers ended it.
	int LostStages = 0;
};

} // namespace

TEST_F(ArenasTest, LeadFromStageToStageUntilThePlayerLeaves)
{
	PlayedGame game(Folder);
	Begin(game);
	Touches hands(game.Engine);

	Enter(game, "Ruved");
	EXPECT_THAT(Touches::Seen(), testing::HasSubstr("Beat them and you're paid")) << "somebody tells him what it is about";
	Win(game);
	// ContinueButton isn't among the names that Until presses, so the choice stays open until the
	// test makes it.
	EXPECT_FALSE(Stage(game)) << "he decides first";
	hands.Tap("ContinueButton");
	ASSERT_TRUE(Until(game, [&] { return StageStart(game) > 0; }));
	EXPECT_EQ(Arenas(game).CompletedMissionsCount(), 1);
	Win(game);
	hands.Tap("ExitButton");
	ExpectTown(game, "the results");

	Enter(game, "Snow");
	for (int stage = 1; stage <= 3; ++stage)
	{
		Win(game);
		ASSERT_TRUE(Until(game, [&] { return StageStart(game) > 0; })) << Touches::Seen();
		// Counts from one again, although two stages were won in the arena before.
		EXPECT_EQ(Arenas(game).CompletedMissionsCount(), stage);
	}
	hands.Tap("LeaveArenaBtn");
	ExpectTown(game, "the way out");

	// In Ruved two stages start and both are won. In Snow four start, three are won and the last
	// is left. Together that makes 6 started, 5 completed and 1 failed.
	EXPECT_EQ(CountReports("ArenaEntered"), 2);
	EXPECT_EQ(CountReports("StageStarted"), 6);
	EXPECT_EQ(CountReports("StageCompleted"), 5);
	EXPECT_EQ(CountReports("StageFailed"), 1);
	EXPECT_EQ(CountReports("PlayerLeftArena"), 2);
}

TEST_F(ArenasTest, LeaveTheTownAsItWas)
{
	static constexpr ArenaEnd ends[] = {
		{"leaving twice at once",
			[](PlayedGame&) {
				// Both taps come without a frame between them, so the second meets a game that is
				// already leaving. Only one lost stage may be reported.
				const SceneObject& way = *Scenes::Current().FindObject("LeaveArenaBtn");
				EventSystem::Current().Tap(Touches::CentreOf(way));
				EventSystem::Current().Tap(Touches::CentreOf(way));
			}, 1},
		{"a death", [](PlayedGame& game) {
			 game.KillHero();
			 // Stands for a revival that doesn't happen; the visit is lost with it.
			 game.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
		 }, 1},
		{"leaving while a notice shows", [](PlayedGame& game) {
			 Win(game);
			 Touches(game.Engine).Tap("LeaveArenaBtn");
		 }},
		{"testers", [](PlayedGame& game) { game.Get<IDebugOptionsPanel>()->Use("SetLevel = 16; Set Level"); }},
		{"testers who have seen enough", [](PlayedGame& game) {
			 game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
			 EXPECT_FALSE(Stage(game));
			 Touches(game.Engine).Tap("LeaveArenaBtn");
		 }},
	};
	// One game serves all the ends, so each must leave a town from which the next visit can begin.
	PlayedGame game(Folder);
	Begin(game);
	for (const ArenaEnd& end : ends)
	{
		Enter(game, "Snow");
		// A weak pointer, because a shared one would keep the stage alive itself and the check for
		// expired could not succeed.
		const std::weak_ptr<const IMissionInfo> stage = Stage(game);
		const int lost = CountReports("StageFailed");
		end.Bring(game);
		ExpectTown(game, end.Name);
		EXPECT_EQ(CountReports("StageFailed") - lost, end.LostStages) << end.Name;
		EXPECT_TRUE(stage.expired()) << end.Name << ": somebody still listens for it";
	}
}

TEST_F(ArenasTest, KeepWhoeverIsToBeCalledUntilHeIsBackInTown)
{
	static constexpr ArenaEnd ends[] = {
		{"leaving", [](PlayedGame& game) { Touches(game.Engine).Tap("LeaveArenaBtn"); }},
		{"a death", [](PlayedGame& game) {
			 game.KillHero();
			 game.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
		 }},
		{"beginning anew on arrival", [](PlayedGame& game) {
			 Touches(game.Engine).Tap("LeaveArenaBtn");
			 // The restart is only told once he is in the town and has a body again, to catch the
			 // moment right after arrival.
			 ASSERT_TRUE(Until(game, [&] { return IsIn(game, "City") && game.Hero(); }));
			 game.Engine.Services().Signals().Tell(MissionRestartSignal{});
		 }},
	};
	{
		PlayedGame game(Folder);
		Begin(game);
		for (const ArenaEnd& end : ends)
		{
			EarnTheCall(game);
			ExpectCall(game, end.Name, end.Bring);
		}
		// Earned but not yet heard when this game ends with the block. The next one opens the same
		// folder and must still bring the call.
		EarnTheCall(game);
	}
	PlayedGame game(Folder);
	ExpectCall(game, "another login");
}

TEST_F(ArenasTest, LetWhoeverWatchesAnAdFightOn)
{
	PlayedGame game(Folder);
	Begin(game);
	Enter(game, "Snow");
	const std::shared_ptr<const IMissionInfo> stage = Stage(game);
	game.KillHero();
	EXPECT_THROW(game.Get<IDebugOptionsPanel>()->Use("Start Recording"), InvalidOperationException) << "he would never be asked";
	// Waits with game.Until, since the fixture's Until would press close buttons while the offer
	// to watch an ad is up.
	ASSERT_TRUE(game.Until([] { return PhoneHands(0).FindButton("WatchAd"); })) << Touches::Seen();
	Touches(game.Engine).Tap("WatchAd");
	EXPECT_TRUE(game.Until([&] { return game.IsHeroAlive(); }));
	game.Engine.Frames(300);
	// The same pointer shows that the stage went on and wasn't started anew.
	EXPECT_EQ(Stage(game), stage);
	EXPECT_EQ(CountReports("StageFailed"), 0);
	Win(game);
	EXPECT_EQ(Arenas(game).GetCompletedMissionsCount(ArenaId("Snow")), 1);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

TEST_F(ArenasTest, GiveAHeroToWhoeverStaysLong)
{
	PlayedGame game(Folder);
	Begin(game);
	// Set before he enters, so that winning a single stage is enough for the hero.
	game.Get<IDebugOptionsPanel>()->Use("Arena/Arena Name = Ruved; Arena/Arena level = 12; Arena/Set Level");
	Enter(game, "Ruved");
	// Asks the provider anew each time, as the answer must change from false to true during the
	// test.
	const auto hasHero = [&] { return game.Get<ICharacterProvider>()->Get(CharacterId::Ruved)->IsObtained(); };
	EXPECT_FALSE(hasHero());
	game.Get<IDebugOptionsPanel>()->Use("Complete Current Arena");
	const auto screen = [] { return Scenes::Current().FindObject("CharacterObtainedScreen"); };
	ASSERT_TRUE(Until(game, screen)) << Touches::Seen();
	EXPECT_TRUE(hasHero());
	game.Engine.Frames(60);
	// Taps the button below this screen, since "Button" alone could name another one.
	Touches(game.Engine).Tap(*screen()->FindChild("Button"));
	EXPECT_TRUE(Until(game, [] { return PhoneHands(0).FindButton("ExitButton"); })) << Touches::Seen();
	Touches(game.Engine).Tap("ExitButton");
	ExpectTown(game, "a new hero");
}

TEST_F(ArenasTest, ReportWhoeverComesTooEarly)
{
	PlayedGame game(Folder);
	// Level 3 is below the 14 from which all arenas are open, so knocking must be reported but
	// lead nowhere.
	Begin(game, 3);
	Knock(game, "Snow");
	game.Engine.Frames(120);
	EXPECT_TRUE(IsIn(game, "City"));
	EXPECT_EQ(CountReports("ArenaTriedToEnter"), 1);
	EXPECT_EQ(CountReports("ArenaEntered"), 0);
}

TEST_F(ArenasTest, AreForgottenWithTheGameButNotWhatWasWon)
{
	{
		PlayedGame game(Folder);
		Begin(game);
		Enter(game, "Snow");
		Win(game);
		// Ends the game in the middle of the second stage, so there is both a win to keep and a
		// visit to forget.
		ASSERT_TRUE(Until(game, [&] { return StageStart(game) > 0; }));
	}
	PlayedGame game(Folder);
	ExpectTown(game, "a new start");
	EXPECT_EQ(Arenas(game).GetCompletedMissionsCount(ArenaId("Snow")), 1);
}

TEST_F(ArenasTest, HaveSettingsButCantBeRestarted)
{
	PlayedGame game(Folder);
	Begin(game);
	Enter(game, "Snow");
	const std::shared_ptr<const IMissionInfo> stage = Stage(game);
	game.Get<IInputManager>()->Press("OpenSettings");
	game.Engine.Frames(60);
	Touches(game.Engine).Tap("Restart");
	// The tap did arrive and was reported, so the unchanged stage below isn't due to a button that
	// was missed.
	EXPECT_EQ(CountReports("LevelRestarted"), 1);
	EXPECT_TRUE(PhoneHands(0).FindButton("Joystick")) << Touches::Seen();
	EXPECT_EQ(Stage(game), stage);
}

TEST_F(ArenasTest, AnotherHeroFightsOn)
{
	PlayedGame game(Folder);
	Begin(game);
	Enter(game, "Ruved");
	game.Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Play Character");
	game.Play();
	// Winning a stage and dying are both fine; what matters is that the fight comes to an end
	// without an exception.
	EXPECT_TRUE(game.Until([&] { return Arenas(game).GetCompletedMissionsCount(ArenaId("Ruved")) > 0 || !game.IsHeroAlive(); }));
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ArenasTest, WhoeverWinsAStageReadsSo)
{
	PlayedGame game(Folder);
	Begin(game);
	EXPECT_TRUE(ReadsOfVictoryOnTheIce(game));
	EXPECT_TRUE(IsSeen("HeroUnlockRoot")) << "and how far he is from the next suit";
}

TEST_F(ArenasTest, WhoeverHasBoughtTheirSuitsIsntToldHowFarTheyAre)
{
	PlayedGame game(Folder, 9); // he pays for what he likes
	Begin(game);
	Touches hands(game.Engine);
	hands.Tap("CashShopBtn");
	hands.TapPicture("Icon_SpecialOffer");
	// The slots carry no name to search for, so the offer is picked by its picture. The ASSERT
	// must come before the iterator is used, as it may be the end.
	const auto cards = Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<RegularShopSlot>();
	const auto suits = std::ranges::find_if(cards, [](const auto* card) { return card->Preview->Sprite.View() == "Icon_RuvedArctic"; });
	ASSERT_NE(suits, cards.end());
	hands.Tap((*suits)->BuyButton->Object());
	// The offer shown with Ruved's picture also contains this skin of another hero.
	EXPECT_TRUE(game.Get<IContentService>()->HasUniqueContent(CharacterSkinContent(CharacterSkinId("VuvaVorEclipse"))));
	// Back to the town's controls first, because the next step walks up to the gate.
	ASSERT_TRUE(Until(game, [&] { return PhoneHands(0).FindButton("Joystick"); })) << Touches::Seen();
	EXPECT_FALSE(ReadsOfVictoryOnTheIce(game));
}
