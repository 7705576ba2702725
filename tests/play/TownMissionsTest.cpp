/*
 * Runs whole games to check that the missions waiting in the town can be won, pay once, outlast
 * interruptions and leave nothing behind. A table of families says how each is brought, looked up
 * and won, and the parameterised tests take its rows through the same steps. A typical test sets a
 * campaign level, brings a mission and moves the hero beside it. Then it alternates between Play,
 * in which the simulated player acts, and Rest, after which the test moves the hero itself.
 * Signals tell it about wins and losses, and the log must stay free of exceptions in nearly all of
 * them.
 */
#include "base/events/SignalBus.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/city/SpawnLootManager.h"
#include "game/city/loot/SuitcaseLootBox.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/ISceneLoadService.h"
#include "game/missions/EncounterStatus.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "metagame/contents/CashIn.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/metrics/IGameMetricObservable.h"
#include "tests/play/Leftovers.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

#include <algorithm>
#include <map>

using namespace rooftop;
using testing::IsEmpty;

namespace {

// A family of missions that wait in the town beside the campaign.
struct Family
{
	// Becomes part of the test's name, and GoThere compares it to tell the camp from the others,
	// so the camp can't be renamed here alone.
	const char* Name;
	const char* Begin;  // as the story tells it
	const char* Level;  // of the campaign from which on they come
	const char* Option; // by which testers have one at once; empty where they stand from the start
	const char* Win;    // the option that wins it
	// Gives the mission that the family's provider holds now, or null. It is a plain function
	// pointer, so a lambda in the table can't capture anything.
	std::shared_ptr<const IMissionInfo> (*Current)(PlayedGame& game);
	// For such a family the test of the ends doesn't wait until the old mission info is freed,
	// unless the scene itself is gone.
	bool StaysWhenLost = false;  // to be taken on again
	// Works in two places: only these families are tried with the hero running away, and they are
	// spared the disturbance in which he leaves and comes back.
	bool IsLostFromAfar = false; // by whoever runs away
};

// Fits Family::Current for each provider that has one current mission. The events have a list
// instead and need a lambda of their own.
template<class Provider>
std::shared_ptr<const IMissionInfo> CurrentOf(PlayedGame& game)
{
	return game.Engine.Services().Resolve<Provider>().CurrentMissionInfo();
}

// The Event row has to use this very constant, because the disturbance "another fight is won"
// compares the pointers and not the letters. Copies of a Family keep the pointer, so they still
// match.
const char* const WinEventFight = "EventMission = WinterHeist; Complete Current Event Mission Level";

// Other tests take rows by their index: 0 is the street fight and 2 the portal. New rows belong at
// the end.
const Family Families[] = {
	{"Encounter", "Street fight", "SetLevel = 4; Set Level",
		"Encounters/Encounter Prefab = LooseChange; Encounters/Spawn Point = RingSouthEast; Encounters/Try spawn",
		"Encounters/Complete", &CurrentOf<IEncounterMissionInfoProvider>, false, true},
	{"DazuCamp", "Camp", "SetLevel = 11; Set Level", "", "Complete Current Dazu Camp", &CurrentOf<IDazuCampMissionInfoProvider>, true, true},
	{"Portal", "Portal", "SetLevel = 10; Set Level", "Portals/Portal Mission = 3; Spawn Portal", "Complete Current Portal",
		&CurrentOf<IPortalMissionInfoProvider>, false, true},
	{"Side", "Side mission", "SetLevel = 6; Set Level",
		"Side Mission/Chain = NightRounds; Side Mission/Mission = The same three again  2 / 2; Set SideMission",
		"Complete Active Mission", &CurrentOf<ISideMissionInfoProvider>},
	{"Event", "Event fight", "SetLevel = 7; Set Level", "", WinEventFight,
		[](PlayedGame& game) {
			// Several events may stand at once; the first one counts, and an empty list is the
			// same as no mission.
			const auto missions = game.Engine.Services().Resolve<IEventMissionInfoProvider>().MissionInfos();
			return missions.empty() ? nullptr : missions.front();
		}},
};

const Vector3 Home = {-95, 0.2f, -108}; // far from all of them

// However one may end before it is won.
struct TownEnd
{
	const char* Name;
	void (*Bring)(PlayedGame& game);
};
// LeaveTheTownAsItWas recognises the last two by their index, 2 for the lost scene and 3 for the
// flight, so the order must stay.
const TownEnd TownEnds[] = {
	{"the hero fell and gave up",
		[](PlayedGame& game) {
			// He lies there for 120 frames, two seconds at sixty a second, before the signal says
			// that he isn't revived.
			game.KillHero();
			game.Engine.Frames(120);
			game.Engine.Services().Signals().Tell(RevivePlayerFailSignal{});
		}},
	{"begun again in the settings", [](PlayedGame& game) { game.Engine.Services().Signals().Tell(MissionRestartSignal{}); }},
	{"its scene is gone", [](PlayedGame& game) { game.Get<ISceneLoadService>()->Load(SceneId("City")); }},
	{"he ran away", [](PlayedGame& game) { game.Hero()->Body().Transform().SetPosition(Home); }},
};

// The helpers are static and take the game as an argument, so that tests of the plain GameRuns
// fixture can use them too. HasBegun is the exception: it asks GetParam, which works only inside a
// parameterised test.
struct TownMissionsTest : GameRuns, testing::WithParamInterface<Family>
{
	// Where one of the family stands, with the hero beside it.
	static void GoThere(PlayedGame& game, const Family& family)
	{
		// The level comes first and gets ten seconds to settle, since the option brings the
		// mission into the town of that level.
		game.Get<IDebugOptionsPanel>()->Use(family.Level);
		game.Engine.Frames(600);
		game.Get<IDebugOptionsPanel>()->Use(family.Option);
		// The mission of a camp becomes the current one only once the hero is near, so waiting for
		// it here would be in vain. Its spawn point is named instead, and the wait below ends at
		// once.
		const std::string_view camp = family.Name == std::string_view("DazuCamp") ? "TempleYard" : "";
		ASSERT_TRUE(game.Until([&] { return !camp.empty() || family.Current(game); }));
		const SpawnPointId point = camp.empty() ? family.Current(game)->MissionStartPoint() : SpawnPointId(camp);
		const Vector3 place = game.Get<ISpawnPointsProvider>()->Get(point).Position();
		// Six to the side and six back make about 8.5 units from the point, beside the mission and
		// not on top of it.
		game.Hero()->Body().Transform().SetPosition(place + Vector3{6, 0.1f, -6});
		game.Engine.Frames(30);
	}

	// The player does nothing but close the offers that come up.
	static bool Waits(PlayedGame& game, auto condition)
	{
		// Counts the polls, not the offers. The button is looked for only in polls 60, 120, 180
		// and so on, while the condition is asked in each poll, also right after a tap.
		int frame = 0;
		return game.Until([&] {
			if (const PointerEvents* close = ++frame % 60 ? nullptr : PhoneHands(0).FindButton("CloseButton"))
				EventSystem::Current().Tap(Touches::CentreOf(close->Object()));
			return condition();
		});
	}

	// Counts what is won, whatever family it is of.
	static std::vector<Subscription> CountWins(PlayedGame& game, int& won)
	{
		// The handlers keep a reference to the caller's counter, so the counter has to outlive the
		// subscriptions. The caller holds the returned list for as long as it wants to count.
		SignalBus& signals = game.Engine.Services().Signals();
		std::vector<Subscription> ends;
		ends.push_back(signals.Subscribe<CampaignMissionCompleteEndSignal>([&] { ++won; }));
		ends.push_back(signals.Subscribe<EncounterCompletedSignal>([&] { ++won; }));
		ends.push_back(signals.Subscribe<CampCompletedSignal>([&] { ++won; }));
		ends.push_back(signals.Subscribe<PortalMissionCompletedSignal>([&] { ++won; }));
		ends.push_back(signals.Subscribe<SideMissionCompletedSignal>([&] { ++won; }));
		// This signal also comes with a flag for success, so a won level adds 1 and a lost one
		// adds 0.
		ends.push_back(signals.Subscribe<EventMissionLevelCompletedSignal>(
			[&](const EventMissionLevelCompletedSignal& mission) { won += mission.IsCompleteWithSuccess; }));
		return ends;
	}

	static bool HasBegun(const PlayedGame& game)
	{
		// Looks only at the start of each line of the story, so whatever follows the family's
		// opening words doesn't matter.
		return std::ranges::any_of(game.Story, [](const std::string& line) { return line.starts_with(GetParam().Begin); });
	}
};

// Other than a TownEnd, this must not end the mission: afterwards the provider still has to give
// the same object. It gets the family because some families need another treatment.
struct Disturbance
{
	const char* Name;
	void (*Bring)(PlayedGame& game, const Family& family);
};

struct DisturbedMissionsTest : TownMissionsTest
{
	// The same while the campaign leaves the player alone, and two of its own missions that something calm follows.
	static std::vector<Family> All()
	{
		std::vector<Family> all(std::begin(Families), std::end(Families));
		// Runs before the two campaign missions are added, so those keep their own levels 11 and
		// 23 while the five town families all get 12.
		for (Family& family : all)
			family.Level = "SetLevel = 12; Set Level";
		// Both flags stay false for these two, so the hero also walks away from them and returns.
		for (const auto& [name, level] : {std::pair{"Fight", "SetLevel = 11; Set Level"}, {"Chase", "SetLevel = 23; Set Level"}})
			all.push_back({name, "Mission", level, "", "Complete Current Level", &CurrentOf<ICampaignMissionInfoProvider>});
		return all;
	}
};

} // namespace

TEST_P(TownMissionsTest, AreWonByWhoeverComesThere)
{
	PlayedGame game(Folder);
	GoThere(game, GetParam());
	// Declared before the subscriptions, so that it is destroyed after them.
	int won = 0;
	const std::vector<Subscription> ends = CountWins(game, won);
	game.Play();
	EXPECT_TRUE(game.Until([&] { return won > 0; })) << game.Reporter->Situation() << testing::PrintToString(game.Story);
	EXPECT_THAT(game.Story, testing::Contains(testing::HasSubstr(" is won")));
	game.Rest();
	// The hero is sent home in every poll and not just once, because he may be missing for a
	// while, and what he is near to may not be cleared away.
	EXPECT_TRUE(game.Until([&] {
		if (IUnit* hero = game.Hero())
			hero->Body().Transform().SetPosition(Home);
		return FindLeftovers(game).empty();
	})) << testing::PrintToString(FindLeftovers(game));
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

// What may come between in the middle of a mission, one after the other.
const Disturbance Disturbances[] = {
	{"another hero takes over",
		[](PlayedGame& game, const Family&) {
			// Takes the first member who isn't the selected one and stops there, so there is one
			// change at most. With a single member nothing happens.
			const auto squad = game.Get<IHeroesSquadService>();
			for (const auto& member : squad->Members()) // a lent hero is alone
				if (member.get() != &squad->SelectedMember())
					return void(squad->TrySelectMember(member->CharacterId()));
		}},
	{"a window opens",
		[](PlayedGame& game, const Family&) {
			// The battle screen is shown again after a second, so the fight goes on under its own
			// window.
			game.Get<IUINavigator>()->Show<SkillsScreenViewModel>();
			game.Engine.Frames(60);
			game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
		}},
	{"another fight is won",
		[](PlayedGame& game, const Family& family) {
			// The other fight must not be of the family under test. For the event that is a street
			// fight, which has to be brought and waited for before it can be won; for all others
			// it is the event fight.
			if (family.Win == WinEventFight)
			{
				game.Get<IDebugOptionsPanel>()->Use(Families[0].Option);
				ASSERT_TRUE(game.Until([&] { return Families[0].Current(game) != nullptr; }));
			}
			game.Get<IDebugOptionsPanel>()->Use(family.Win == WinEventFight ? Families[0].Win : WinEventFight);
		}},
	{"the hero falls", [](PlayedGame& game, const Family&) { game.KillHero(); }},
	{"he goes away, and comes back",
		[](PlayedGame& game, const Family& family) {
			// Leaving would end such a mission, and the test expects to find it unchanged.
			if (family.IsLostFromAfar)
				return;
			// The place is kept before he leaves, and after five seconds, 300 frames, he stands
			// exactly there again.
			const Vector3 place = game.Hero()->Body().Position();
			game.Hero()->Body().Transform().SetPosition(Home);
			game.Engine.Frames(5 * 60);
			game.Hero()->Body().Transform().SetPosition(place);
		}},
};

TEST_P(DisturbedMissionsTest, EndOnceAndGiveEverythingBack)
{
	const Family& family = GetParam();
	PlayedGame game(Folder);
	// The first disturbance needs somebody else in the squad; with one hero alone it would pass
	// without doing anything.
	game.Get<IDebugOptionsPanel>()->Use("Unlock All Characters and All Skills");
	GoThere(game, family);
	game.Play();
	ASSERT_TRUE(game.Until([&] { return HasBegun(game); }));
	ASSERT_TRUE(game.Until([] { return PhoneHands(0).FindButton("Joystick"); }));
	game.Rest();
	// Held as a shared pointer on purpose. Later comparisons are then about this very object,
	// whose address can't be used again meanwhile, and its reward can still be asked for after the
	// mission has ended.
	const std::shared_ptr<const IMissionInfo> mission = family.Current(game);
	ASSERT_TRUE(mission);
	int won = 0;
	// Counting starts before the disturbances, because one of them wins another fight that has to
	// be counted too.
	const std::vector<Subscription> ends = CountWins(game, won);
	for (const Disturbance& disturbance : Disturbances)
	{
		SCOPED_TRACE(disturbance.Name);
		disturbance.Bring(game, family);
		game.Play(); // he closes whatever has come up
		// The next disturbance uses the hero without asking whether there is one, so he must be
		// alive and in control before the loop goes on.
		ASSERT_TRUE(game.Until([&] { return game.IsHeroAlive() && PhoneHands(0).FindButton("Joystick"); })) << Touches::Seen();
		game.Rest();
		ASSERT_EQ(family.Current(game), mission) << game.Reporter->Situation() << testing::PrintToString(game.Story);
	}
	const auto takeCash = [&] { SpawnLootManager::Instance()->BringCash(game.Hero()->Body().Transform()); };
	// What the other fight left lying is called in before the balance is read. Otherwise it would
	// be mistaken for part of this reward.
	takeCash();
	const int cash = game.Cash();
	game.Get<IDebugOptionsPanel>()->Use(family.Win);
	// Ends at the first change of the balance, so the reward has to come in one piece: 300 paid as
	// 100 and later 200 would be compared as 100 and fail.
	EXPECT_TRUE(Waits(game, [&] {
		takeCash(); // that of a portal lies in the street
		return game.Cash() != cash;
	})) << game.Reporter->Situation();
	EXPECT_EQ(game.Cash() - cash, CashIn(mission->GetReward(true)));

	game.Play(); // he takes what he gets
	EXPECT_TRUE(game.Until([&] { return won == 2 && PhoneHands(0).FindButton("Joystick"); })) << game.Reporter->Situation();
	game.Rest();
	game.Hero()->Body().Transform().SetPosition(Home);
	int frames = 0;
	// Used as a plain wait of 630 polls in which offers are still closed. The last tap can come in
	// poll 600, which leaves 30 more for that window to go away.
	Waits(game, [&] { return ++frames == 10 * 60 + 30; });
	std::vector<std::string> taken;
	// Compared by its letters, unlike the event's option. After a side mission the choice of the
	// next one keeps the controls, so these two count as rightly taken.
	if (family.Win == std::string_view("Complete Active Mission"))
		taken = {"control of the hero", "buttons"}; // he chooses the next one
	EXPECT_EQ(FindTaken(game), taken) << game.Reporter->Situation();
	// The wait above stopped as soon as there were two wins; asked again here, the number shows
	// that no third one came in the meantime.
	EXPECT_EQ(won, 2) << "this one, and the other fight";
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
}

TEST_F(GameRuns, TheOtherPortalsAreWonToo)
{
	// The third portal is missing here because it is the one in the family table.
	for (int portal : {1, 2})
	{
		bool isWon = false;
		std::string story;
		// Seeds 0, 1 and 2 are tried until one wins, so a portal fails only when all three are
		// lost. The stories of all tries are gathered for that message.
		for (int seed = 0; seed < 3 && !isWon; ++seed) // a hero of that level may lose a fight
		{
			// Must happen before the game is made, so that each try begins without the progress of
			// the one before.
			std::filesystem::remove_all(Folder);
			PlayedGame game(Folder, seed);
			// The Family below only points into this string, so it has to live until GoThere has
			// returned.
			const std::string option = Format("Portals/Portal Mission = {0}; Spawn Portal", portal);
			TownMissionsTest::GoThere(
				game, {"Portal", "Portal", "SetLevel = 10; Set Level", option.c_str(), "", &CurrentOf<IPortalMissionInfoProvider>});
			const Subscription end = game.Engine.Services().Signals().Subscribe<PortalMissionCompletedSignal>([&] { isWon = true; });
			const auto mission = CurrentOf<IPortalMissionInfoProvider>(game);
			game.Play();
			// A lost portal sends no win, but the provider then no longer gives the same mission,
			// and that ends the wait too.
			EXPECT_TRUE(game.Until([&] { return isWon || CurrentOf<IPortalMissionInfoProvider>(game) != mission; }))
				<< game.Reporter->Situation();
			story += testing::PrintToString(game.Story);
			EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
			EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
		}
		EXPECT_TRUE(isWon) << story;
	}
}

TEST_P(TownMissionsTest, LeaveTheTownAsItWas)
{
	const Family& family = GetParam();
	for (const TownEnd& end : TownEnds)
	{
		SCOPED_TRACE(end.Name);
		// Told by their address in the table, since the names are there only for the messages.
		const bool isSceneGone = &end == &TownEnds[2], isFlight = &end == &TownEnds[3];
		if (isFlight && !family.IsLostFromAfar)
			continue;
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder);
		GoThere(game, GetParam());
		game.Play();
		ASSERT_TRUE(game.Until([&] { return HasBegun(game); }));
		game.Rest();
		// Weak, so that the test itself doesn't keep the mission alive. Only then does expired()
		// tell whether anything in the game still holds it.
		const std::weak_ptr<const IMissionInfo> mission = family.Current(game);
		end.Bring(game);
		EXPECT_TRUE(game.Until([&] { return family.Current(game) != mission.lock(); }));
		game.Play(); // he closes the offers, which hold up everything
		// For a camp that stays, the first poll is enough; the others go on until nobody holds the
		// mission any more.
		EXPECT_TRUE(game.Until([&] {
			if (IUnit* hero = game.Hero())
				hero->Body().Transform().SetPosition(Home);                     // who is near still sees it
			return (family.StaysWhenLost && !isSceneGone) || mission.expired(); // as long as anybody listens for it, it isn't
		}));
		game.Rest();
		// Two more seconds, and then the town has to be clean at the first look, without the
		// patience of the test above.
		game.Engine.Frames(120);
		EXPECT_THAT(FindLeftovers(game), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
}

TEST_F(GameRuns, WhoeverFallsAfterAStreetFightKeepsWhatItPaid)
{
	PlayedGame game(Folder);
	TownMissionsTest::GoThere(game, Families[0]);
	std::vector<EncounterStatus> story;
	SignalBus& signals = game.Engine.Services().Signals();
	// Subscribed after GoThere, so the list begins with the win and not with the changes by which
	// the fight came up.
	const Subscription changes = signals.Subscribe<EncounterStatusChangedSignal>(
		[&](const EncounterStatusChangedSignal& signal) { story.push_back(signal.Status); });
	game.Get<IDebugOptionsPanel>()->Use("Encounters/Complete");
	game.Engine.Frames(30);
	// Read between the win and the giving up, so both a loss and a second payment within the next
	// ten seconds would show.
	const int cash = game.Cash();
	signals.Tell(RevivePlayerFailSignal{});
	game.Engine.Frames(600);
	EXPECT_THAT(story, testing::ElementsAre(EncounterStatus::Complete, EncounterStatus::Fail));
	EXPECT_EQ(game.Cash(), cash);
}

TEST_F(GameRuns, AStreetFightThatThePlayerIgnoresBringsNoAdIntoAFilm)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use(Families[0].Level);
	game.Engine.Frames(600);
	// A reference to the live list, which also shows what is asked for later. It is never emptied
	// here, so the film has to come first: after the other round its one ad would still be in the
	// list.
	const auto& ads = AdsMediationStandIn::Current().Interstitials().Asked;
	for (const bool isInFilm : {true, false})
	{
		SCOPED_TRACE(isInFilm);
		game.Hero()->Body().Transform().SetPosition(Home);
		game.Get<IDebugOptionsPanel>()->Use(Families[0].Option);
		const auto fights = game.Get<IEncounterMissionInfoProvider>();
		ASSERT_TRUE(game.Until([&] { return fights->CurrentEncounterStatus() == EncounterStatus::Active; }));
		// Set while the fight still waits, so that the film is already running when the fight is
		// given up.
		if (isInFilm)
			game.Hero()->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
		// That is {-495, 100.2, -108}, far enough for the fight to be dropped. Its status is then
		// empty, not a status of its own.
		game.Hero()->Body().Transform().SetPosition(Home + Vector3{-400, 100, 0});
		ASSERT_TRUE(game.Until([&] { return !fights->CurrentEncounterStatus(); }));
		game.Engine.Frames(10);
		EXPECT_THAT(ads, testing::Contains(testing::HasSubstr("EncounterSkipped")).Times(isInFilm ? 0 : 1));
		game.Hero()->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	}
}

TEST_F(GameRuns, AStreetFightGivesWayToTheCarOfAChase)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("SetLevel = 4; Set Level");
	game.Engine.Frames(600);
	game.Get<IDebugOptionsPanel>()->Use(
		"Encounters/Encounter Prefab = LooseChange; Encounters/Spawn Point = RingNorthWest; Encounters/Try spawn");
	ASSERT_TRUE(game.Until([&] { return CurrentOf<IEncounterMissionInfoProvider>(game) != nullptr; }));
	// Kept so that its surroundings can still be asked for after the provider has let go of it.
	const auto fight = CurrentOf<IEncounterMissionInfoProvider>(game);
	const Vector3 place = game.Get<ISpawnPointsProvider>()->Get(fight->MissionStartPoint()).Position();
	game.Hero()->Body().Transform().SetPosition(place + Vector3{6, 0.1f, -6});
	game.Engine.Frames(120);
	game.GoTo("Somebody else at the wheel");
	EXPECT_TRUE(game.Until([&] { return bool(game.Get<IMissionCarsRepository>()->HidingFromChaseCar()); }));
	EXPECT_EQ(CurrentOf<IEncounterMissionInfoProvider>(game), nullptr);
	// The fight is gone from the provider at once, but its objects get a second to vanish.
	game.Engine.Frames(60);
	EXPECT_FALSE(fight->MissionEnvironmentGameObject()) << "it stands in the car's way";
}

TEST_F(GameRuns, AStreetFightGoesOnBesideAnotherMission)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("SetLevel = 7; Set Level");
	game.Engine.Frames(600);
	game.Get<IDebugOptionsPanel>()->Use(
		"EventMission = WinterHeist; Event Mission/Event Mission Level = 3; Active Event Mission Level");
	game.Engine.Frames(60);
	game.Get<IDebugOptionsPanel>()->Use(Families[0].Option);
	const auto fights = game.Get<IEncounterMissionInfoProvider>();
	ASSERT_TRUE(TownMissionsTest::Waits(game, [&] { return fights->CurrentEncounterStatus() == EncounterStatus::Active; }));
	const auto placeOf = [&](const char* point) { return game.Get<ISpawnPointsProvider>()->Get(SpawnPointId(point)).Position(); };
	const Vector3 fight = placeOf("RingSouthEast"), event = placeOf("RingSouthMiddle");
	// Two fights go on around him, and falling would end what the test wants to watch.
	game.Hero()->State().Attributes().TryApply(UnitAttribute::Invulnerable);
	game.Hero()->Body().Transform().SetPosition(fight + Vector3{-3, 0.1f, 0});
	const auto isInBattle = [&] { return game.Get<IPlayerProvider>()->IsInBattle().Value(); };
	game.Play();
	// A fight that only waits is Active; it becomes Accept once the hero has taken it on.
	ASSERT_TRUE(game.Until([&] { return isInBattle() && fights->CurrentEncounterStatus() == EncounterStatus::Accept; }))
		<< game.Reporter->Situation();
	game.Rest();
	// Halfway between the two and shifted by two units. From here the event has to be the closest
	// mission, while the street fight stays accepted.
	game.Hero()->Body().Transform().SetPosition((fight + event) / 2 + Vector3{-2, 0.1f, 0});
	game.Engine.Frames(60);
	EXPECT_TRUE(isInBattle());
	EXPECT_EQ(game.Get<IClosestMissionInfoProvider>()->Get()->MissionStartPoint(), SpawnPointId("RingSouthMiddle"));
	EXPECT_EQ(fights->CurrentEncounterStatus(), EncounterStatus::Accept);
}

TEST_F(GameRuns, TheHungryGateTakesTheLastHoundBack)
{
	PlayedGame game(Folder);
	TownMissionsTest::GoThere(game, Families[2]);
	// He stands still among the hounds, as Waits does nothing but close offers.
	game.Hero()->State().Attributes().TryApply(UnitAttribute::Invulnerable);
	int kills = 0;
	bool isWon = false;
	const Subscription beaten = game.Get<IGameMetricObservable>()->Subscribe(
		[&](const GameMetricSignal& signal) { kills += std::holds_alternative<KillEnemyMetric>(signal.GameMetric); });
	const Subscription end = game.Engine.Services().Signals().Subscribe<PortalMissionCompletedSignal>([&] { isWon = true; });
	const auto enemies = game.Get<IActiveEnemyProvider>();
	// Gives null when no living hound is there. Empty references in the list are skipped, and the
	// search is made anew for each hit.
	const auto findHound = [&] {
		const auto alive = enemies->AliveEnemies();
		const auto hound = std::ranges::find_if(
			alive, [](const Ref<IUnit>& enemy) { return enemy && enemy->Stats().Preset().Id.View() == "RiftHound"; });
		return hound == alive.end() ? nullptr : hound->Get();
	};
	for (int hound = 1; hound <= 3; ++hound)
	{
		ASSERT_TRUE(TownMissionsTest::Waits(game, [&] { return findHound() != nullptr; }));
		auto hit = std::make_shared<DamageObject>();
		hit->Damage = 1000;
		findHound()->TakeHit(hit);
		// At least, not exactly, since another kill may be counted along with this one.
		ASSERT_TRUE(TownMissionsTest::Waits(game, [&] { return kills >= hound; }));
	}
	EXPECT_TRUE(TownMissionsTest::Waits(game, [&] { return isWon; }));
	// The test strikes down three itself; the fourth is counted without a hit from it.
	EXPECT_EQ(kills, 4);
}

// Wherever they wait, the player hears of them by what comes flying.
TEST_F(GameRuns, GrenadesAndPoisonHurtTheHeroWhoBeatsThoseWhoThrowThem)
{
	// Shared by all three places, so each kind of thrower has to hit him in just one of them.
	std::map<std::string, int> hits;
	for (const auto& [seed, place] : {std::pair{1, "RingNorthWest"}, std::pair{2, "RingSouthWest"}, std::pair{3, "RingSouthEast"}})
	{
		SCOPED_TRACE(place);
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder, seed);
		game.Get<IDebugOptionsPanel>()->Use("SetLevel = 4; Set Level");
		game.Engine.Frames(600);
		game.Get<IDebugOptionsPanel>()->Use(
			Format("Encounters/Encounter Prefab = BadAir; Encounters/Spawn Point = {0}; Encounters/Try spawn", place));
		ASSERT_TRUE(game.Until([&] { return CurrentOf<IEncounterMissionInfoProvider>(game) != nullptr; }));
		game.Hero()->Body().Transform().SetPosition(
			game.Get<ISpawnPointsProvider>()->Get(SpawnPointId(place)).Position() + Vector3{6, 0.1f, -6});
		const Subscription pain = game.Hero()->Events().Subscribe<TakeDamageSignal>([&](const TakeDamageSignal& signal) {
			// Damage may come from nobody, so the thrower is checked before his name is asked for.
			// Blows from close by don't count.
			if (const IUnit* thrower = signal.Damage->Inflictor.Get(); thrower && signal.Damage->Has(DamageAttribute::Ranged))
				++hits[std::string(thrower->Stats().Preset().Id.View())];
		});
		bool isWon = false;
		const Subscription end = game.Engine.Services().Signals().Subscribe<EncounterCompletedSignal>([&] { isWon = true; });
		game.Play();
		EXPECT_TRUE(game.Until([&] { return isWon; })) << game.Reporter->Situation() << testing::PrintToString(game.Story);
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
	// A thrower who never hit gets an entry with 0 by this access, and the check fails in the
	// ordinary way.
	EXPECT_GT(hits["Grenadier"], 0);
	EXPECT_GT(hits["Poisoner"], 0);
}

TEST_F(GameRuns, WhoeverRoamsForAMinuteAndAHalfMeetsSomething)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("SetLevel = 4; Set Level");
	game.Play();
	ASSERT_TRUE(game.Until([&] { return game.Get<IFreePlayStatusProvider>()->IsFreePlay().Value(); }));
	game.Rest();
	const double start = FrameLoop::Current().Time().Time();
	game.Hero()->Body().Transform().SetPosition({-95, 0.2f, -60}); // by the streets around the centre
	EXPECT_TRUE(game.Until([&] { return CurrentOf<IEncounterMissionInfoProvider>(game) != nullptr; }));
	// Measured by the clock of the frame loop, so anything from 80 to 100 seconds will do, however
	// fast the test itself runs.
	EXPECT_NEAR(FrameLoop::Current().Time().Time() - start, 90, 10);
}

TEST_F(GameRuns, CampsLeaveSuitcases)
{
	PlayedGame game(Folder);
	std::vector<Rarity> suitcases;
	const Subscription alerts =
		game.Engine.Services().Signals().Subscribe<ShowAlertSignal>([&](const ShowAlertSignal& signal) {
			// Alerts come for other things too, some without a target; only those that point at a
			// suitcase are noted.
			if (const auto* suitcase = signal.Target ? signal.Target->Find<SuitcaseLootBox>() : nullptr)
				suitcases.push_back(suitcase->Rarity);
		});
	game.Get<IDebugOptionsPanel>()->Use("SetLevel = 11; Set Level");
	game.Engine.Frames(600);
	game.Play(); // he closes the offers
	const auto meetsSomebodyIn = [&](const char* camp) {
		const Vector3 place = game.Get<ISpawnPointsProvider>()->Get(SpawnPointId(camp)).Position();
		game.Hero()->Body().Transform().SetPosition(place + Vector3{6, 0.1f, -6});
		return game.Until([&] {
			// The current mission may still be that of the camp he came from, so its starting
			// point is compared as well.
			const auto mission = CurrentOf<IDazuCampMissionInfoProvider>(game);
			return mission && mission->MissionStartPoint() == SpawnPointId(camp);
		});
	};
	// The camp is left without being won and has to be there again when the loop comes back to it
	// second.
	ASSERT_TRUE(meetsSomebodyIn("FishMarketYard")); // he only passes it
	for (const char* camp : {"TempleYard", "FishMarketYard"})
	{
		SCOPED_TRACE(camp);
		ASSERT_TRUE(meetsSomebodyIn(camp));
		game.Engine.Frames(60);
		game.Get<IDebugOptionsPanel>()->Use("Complete Current Dazu Camp");
		EXPECT_TRUE(game.Until([&] { return suitcases.size() >= 2; }));
		// Taking the list also empties it for the next camp. Exactly two are allowed, so a third
		// that came along would fail.
		EXPECT_THAT(std::exchange(suitcases, {}), testing::ElementsAre(Rarity::Epic, Rarity::Epic));
		game.Engine.Frames(600); // he may have won a hero, and tries him
	}
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

// These names have to be unique and made of letters, digits or underscores, as in
// Of/TownMissionsTest.AreWonByWhoeverComesThere/Portal.
const auto NameOfFamily = [](const testing::TestParamInfo<Family>& family) { return std::string(family.param.Name); };
INSTANTIATE_TEST_SUITE_P(Of, TownMissionsTest, testing::ValuesIn(Families), NameOfFamily);
// Seven runs, the five families and the two campaign missions, while the suite above runs its two
// tests for five families.
INSTANTIATE_TEST_SUITE_P(Of, DisturbedMissionsTest, testing::ValuesIn(DisturbedMissionsTest::All()), NameOfFamily);
