/*
 * Lets a simulated player go through the campaign and checks that he gets on from one mission to
 * the next, whatever comes between. A PlayedGame runs on a save folder: Play lets the player act,
 * Rest makes him stop, Until runs the game until a condition holds and tells whether it did, and
 * Story collects lines about what happened. Tests bring the game into an awkward state, through
 * debug options, moved heroes or open windows, and then ask for a finished mission or a line in
 * the story. Two games on the same folder share their progress, so tests that need a fresh start
 * empty it first.
 */
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "base/events/SignalBus.h"
#include "engine/phone/StoreStandIn.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/beacons/Beacon.h"
#include "game/flow/ISceneService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/SpawnPointId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skills/ISkillSetProvider.h"
#include "metagame/rules/skills/SkillSet.h"
#include "tests/play/PlayedGame.h"
#include "tests/play/Touches.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct CampaignTest : GameRuns
{
	// Steers the hero with the on-screen controls until he is within 3 units of the goal. The goal
	// is taken by value, so it lives as long as the flow does; the hero is a reference and has to
	// outlive it.
	static Flow<> WalkTo(Vector3 goal, IUnit& hero)
	{
		PhoneHands hands(0);
		Walk walk(hands);
		while (Distance(hero.Body().Position(), goal) > 3)
			co_await walk.Towards(hero, goal);
	}
};

} // namespace

// The first game ends with its block, and the second one starts on the same folder. Two wins lead
// from level 1 to 3, he leaves during mission 3, and the second game has to begin with that
// mission and reach level 4 with one win.
TEST_F(CampaignTest, OneMissionLeadsToTheNextAlsoAfterARestartOfTheProgram)
{
	int cash = 0;
	{
		PlayedGame game(Folder);
		game.Play();
		ASSERT_TRUE(game.PlayMissions(2)) << testing::PrintToString(game.Story);
		EXPECT_THAT(game.Story, Contains(HasSubstr("won")).Times(2));
		EXPECT_EQ(game.Level(), 3);
		ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 3"); })) << "and he leaves in its middle";
		cash = game.Cash();
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	}
	PlayedGame again(Folder);
	// Compared before the player acts, so this is the money that was saved and nothing earned
	// since.
	EXPECT_EQ(again.Cash(), cash);
	again.Play();
	ASSERT_TRUE(again.PlayMissions(1)) << testing::PrintToString(again.Story);
	EXPECT_THAT(again.Story.front(), HasSubstr("Mission 3"));
	EXPECT_EQ(again.Level(), 4);
}

TEST_F(CampaignTest, TheSameSeedRepeatsAnEveningLineByLine)
{
	std::vector<std::string> stories[2];
	for (std::vector<std::string>& story : stories)
	{
		// The game of the round before has ended by now, so its folder can go. With its progress
		// left in place the second evening would begin at a later mission.
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder);
		game.Play();
		EXPECT_TRUE(game.PlayMissions(3));
		story = game.Story;
	}
	EXPECT_EQ(stories[0], stories[1]);
}

// Play comes only after the second death. The first time the next hero has to stand up without any
// press; with nobody left it takes the player to go on.
TEST_F(CampaignTest, TheNextHeroTakesOverAndWhenAllAreDeadThePlayerTriesAgain)
{
	PlayedGame game(Folder);
	game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	ASSERT_TRUE(game.ComesToAMission());
	game.KillHero();
	ASSERT_TRUE(game.Until([&] { return game.IsHeroAlive(); })) << "by himself";

	game.KillHero();
	EXPECT_THAT(game.Story, Contains(HasSubstr("Varu takes over")));
	game.Play();
	ASSERT_TRUE(game.Until([&] { return game.IsHeroAlive(); })) << "the player pressed a button";
	ASSERT_TRUE(game.PlayMissions(1)) << testing::PrintToString(game.Story);
	EXPECT_EQ(game.Level(), 2);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
}

// The first round starts him on the street at ParkGate, the second on a roof.
TEST_F(CampaignTest, ThePlayerFindsHisWayToTheFightFromAnywhere)
{
	PlayedGame game(Folder);
	game.Play();
	const LayerMask houses = Layers::Current().Mask({"Environment", "stage"});
	for (bool isOnRoof : {false, true})
	{
		// PlayMissions counts from the start of the game, so each round asks for one more than
		// have ended so far.
		const int won = game.Reporter->EndedMissions();
		ASSERT_TRUE(game.Until([&] { return !game.Story.empty() && game.Story.back().starts_with("Mission"); }));
		Vector3 place = game.Get<ISpawnPointsProvider>()->Get(SpawnPointId("ParkGate")).Position();
		// Looks for a roof in a widening spiral, 37 degrees further and one unit farther out each
		// time: i = 0 looks 5 units away, i = 10 looks 15 units away at 370, that is 10 degrees.
		// The ray starts 60 above the hero and is 55 long, so it ends before it gets down to his
		// own height.
		for (int i = 0; isOnRoof && i < 100; ++i) // the nearest one
		{
			const Vector3 above = game.Hero()->Body().Position() + Quaternion::FromEuler({0, static_cast<float>(i) * 37, 0}) * Vector3{0, 60, 5 + static_cast<float>(i)};
			const auto roof = Physics::Current().CastRay({above, {0, -1, 0}}, 55, houses);
			if (roof && roof->Point.y > 5)
			{
				place = roof->Point;
				break;
			}
		}
		// Without a roof in the hundred tries place would still be the gate, and the second round
		// would repeat the first.
		ASSERT_EQ(place.y > 5, isOnRoof);
		// A little above the surface, so he doesn't start inside it.
		game.Hero()->Body().Transform().SetPosition(place + Vector3::Up * 0.1f);
		EXPECT_TRUE(game.PlayMissions(won + 1)) << place.ToString() << game.Reporter->Situation() << testing::PrintToString(game.Story);
	}
}

TEST_F(CampaignTest, ThePlayerClimbsARoofWithAHeroWhoHangsOnWalls)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Unlock Character; Play Character");
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("Lights on the roof");
	game.Play();
	EXPECT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation();
	// The story names the hero with the mission, so this shows that Varu played it and nobody
	// else.
	EXPECT_THAT(game.Story, Contains(HasSubstr("\"Lights on the roof\": Varu")));
}

// The automatic player only brings the game to the battle screen. Then he rests, and WalkTo alone
// leads the hero from z 59.6 to z 104, with the house between.
TEST_F(CampaignTest, AHouseInTheWayHoldsUpNobodyWhoHangsOnItsWall)
{
	PlayedGame game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("Select Character = Ruved; Unlock Character; Play Character");
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("Two gangs, one street");
	game.Play();
	game.Engine.Frames(300); // past all offers
	ASSERT_TRUE(game.Until([&] { return game.Get<IViewNavigationTrackingService>()->IsCurrentViewBattleScreen(); }));
	game.Rest();
	game.Hero()->Body().Transform().SetPosition({104.2f, 5, 59.6f}); // before the bathhouse
	game.Hero()->Body().SetForward(Vector3::Forward);
	// Owns the running walk, so it has to live until the wait below is over.
	Flows legs;
	const Task<> walk = legs.Start(WalkTo({104, 0, 104}, *game.Hero()));
	EXPECT_TRUE(game.Until([&] { return !walk.IsPending(); })) << game.Reporter->Situation();
}

// The player isn't acting yet when the hero is put far outside, so the game itself has to bring
// him back to within 50 units of his old place.
TEST_F(CampaignTest, AHeroWhoLeavesTheWorldComesBackAndWins)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.Engine.Frames(60);
	const Vector3 place = game.Hero()->Body().Position();
	game.Hero()->Body().Transform().SetPosition({1000, 80, 1000});
	ASSERT_TRUE(game.Until([&] { return Distance(game.Hero()->Body().Position(), place) < 50; }));
	game.Play();
	EXPECT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation();
	EXPECT_THAT(game.Story.back(), HasSubstr("won"));
}

TEST_F(CampaignTest, ABeaconStandsOverTheMissionUntilItIsOver)
{
	PlayedGame game(Folder);
	// Searches the scene anew at each call, as the beacon comes and goes while the test waits.
	const auto isMarked = [] { return Scenes::Current().Find<Beacon>() != nullptr; };
	ASSERT_TRUE(game.Until(isMarked));
	const auto mission = game.Get<ICampaignMissionInfoProvider>()->CurrentMissionInfo();
	EXPECT_EQ(Scenes::Current().Find<Beacon>()->Object().Position(),
		game.Get<ISpawnPointsProvider>()->Get(mission->MissionStartPoint()).Position());
	game.Play();
	ASSERT_TRUE(game.PlayMissions(1));
	EXPECT_TRUE(game.Until([&] { return !isMarked(); }));
}

// Its last film hides the screen of the fight.
TEST_F(CampaignTest, NoWindowAfterABossHoldsUpThePlayer)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("Dazu in person");
	// Declared before the subscription, whose callback writes into it: the subscription ends
	// first.
	std::vector<std::string> shown;
	const Subscription offers = game.Get<IViewNavigationTrackingService>()->CurrentViewChanged.Subscribe(
		[&](const std::string& window, const std::string&) { shown.push_back(window); });
	game.Play();
	ASSERT_TRUE(game.PlayMissions(1));
	// Forgets the windows of the mission itself, so the last check speaks of those after the boss.
	shown.clear();
	EXPECT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 16"); })) << game.Reporter->Situation();
	// If no window had come up, reaching mission 16 would prove nothing about windows.
	EXPECT_THAT(shown, Not(IsEmpty()));
}

// The buttons of the fight come back some three seconds after a mission: not over his heroes.
TEST_F(CampaignTest, WhoeverJumpsToALevelWhileAnEndIsShownPlaysItOnce)
{
	PlayedGame game(Folder);
	game.GoTo("Nothing to declare");
	game.Engine.Frames(600);
	const auto options = game.Get<IDebugOptionsPanel>();
	options->Use("Complete Current Level");
	game.Engine.Frames(200);
	options->Use("SetLevel = 3; Set Level");
	// Lines from before the jump would spoil the count.
	game.Story.clear();
	game.Play(); // closes what is still shown of the end
	ASSERT_TRUE(game.Until([&] { return game.Level() == 4; }));
	// The quotation mark after the number keeps a Mission 30 from being counted as Mission 3.
	EXPECT_THAT(game.Story, Contains(HasSubstr("Mission 3 \"")).Times(1)) << testing::PrintToString(game.Story);
}

// Completes a mission with the camera turned away and the hero marked as sitting on a perch, and
// then watches for the moment he is moved. The screen has to be dark by then, and neither the
// camera's turn nor the perch may come along into the next mission.
TEST_F(CampaignTest, NobodySeesTheHeroJumpToHisNextMission)
{
	PlayedGame game(Folder);
	game.GoTo("Louder than a bat");
	ASSERT_TRUE(game.ComesToAMission());
	game.Engine.Frames(60);
	IThirdPersonCamera& camera = *game.Get<ICameraManager>()->GetCamera(CameraType::Game);
	const Vector2 ahead = camera.AxisRotations();
	camera.SetAxisRotations({120, ahead.y});
	game.Hero()->State().Attributes().TryApply(UnitAttribute::OnPillar);
	game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	game.Play(); // closes what is shown of the end
	Vector3 place = game.Hero()->Body().Position();
	std::string view;
	bool hasJumped = false;
	// A change of more than 10 units between two looks counts as the jump, as no walk is that
	// fast. view is written only until then, so it keeps the name of what was shown just before
	// the jump.
	ASSERT_TRUE(game.Until([&] {
		const Vector3 last = std::exchange(place, game.Hero()->Body().Position());
		hasJumped |= Distance(last, place) > 10;
		if (!hasJumped)
			view = game.Get<IViewNavigationTrackingService>()->CurrentViewName();
		return hasJumped;
	}));
	game.Rest();
	EXPECT_EQ(view, "FadePopupViewMediator");
	EXPECT_EQ(camera.AxisRotations(), ahead);
	game.Engine.Frames(60);
	EXPECT_FALSE(game.Hero()->State().IsSitting()) << "he sat on a perch when the last mission ended";
	EXPECT_THAT(game.Story.back(), HasSubstr("Night shift"));
	EXPECT_TRUE(PhoneHands(0).FindButton("Joystick"));
}

TEST_F(CampaignTest, WhatComesAfterAMissionDoesntFollowThePlayerIntoTheNextScene)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.ComesToAMission());
	game.GoTo("One last fare");
	game.Play();
	ASSERT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation();
	// There may be no hero for a while between two scenes, so he is asked for before his state.
	ASSERT_TRUE(game.Until([&] {
		return game.Get<ISceneService>()->CurrentSceneId().View() == "Street" && game.Hero()
			&& game.Hero()->State().IsCinematicPlaying();
	}));
	// The player stops before the windows are recorded, so none of them can come from his own
	// taps.
	game.Rest();
	std::vector<std::string> shown;
	const Subscription windows = game.Get<IViewNavigationTrackingService>()->CurrentViewChanged.Subscribe(
		[&](const std::string& window, const std::string&) { shown.push_back(window); });
	game.Engine.Frames(600); // a film, and a lesson
	EXPECT_THAT(shown, IsEmpty());
}

// Tries eight waits, from 170 to 198 frames in steps of 4, to open the heroes' screen at different
// moments of a mission's end. Each round starts from an empty folder.
TEST_F(CampaignTest, WhoeverLooksAtHisHeroesWhileAMissionEndsGetsBackToPlay)
{
	int visits = 0;
	for (int frames = 170; frames <= 198; frames += 4)
	{
		SCOPED_TRACE(frames);
		std::filesystem::remove_all(Folder);
		PlayedGame game(Folder);
		Touches hands(game.Engine);
		const auto leaveHeroes = [&] { hands.Tap(*Scenes::Current().FindObject("Safe")->FindChild("BackButton")); };
		ASSERT_TRUE(game.Until([&] { return PhoneHands(0).FindButton("SkillsBtn"); }));
		hands.Tap("SkillsBtn"); // he has been there, or the game would tell of it
		leaveHeroes();
		game.Get<IDebugOptionsPanel>()->Use("SetLevel = 4; Set Level");
		ASSERT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 4"); }));
		game.Engine.Frames(60);

		game.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
		game.Engine.Frames(frames);
		if (!PhoneHands(0).FindButton("SkillsBtn"))
			break; // chance decides how long he cheers, and then it is dark
		hands.Tap("SkillsBtn");
		hands.Frames(120);
		// The tap may come too late to open the screen. That round isn't counted as a visit, but
		// mission 5 still has to begin.
		if (Scenes::Current().FindObject("SkillsScreen(Clone)"))
		{
			++visits;
			EXPECT_EQ(game.Get<IViewNavigationTrackingService>()->CurrentViewName(), "SkillsScreenViewMediator");
			EXPECT_FALSE(PhoneHands(0).FindButton("Joystick"));
			leaveHeroes();
		}
		game.Play();
		EXPECT_TRUE(game.Until([&] { return game.Story.back().starts_with("Mission 5"); })) << Touches::Seen();
	}
	// Without a single visit the rounds would have passed without testing anything.
	EXPECT_GT(visits, 0);
}

// It is longer than the screen is high. He knows all about the others.
TEST_F(CampaignTest, ThePlayerFindsTheLastHeroOfHisListAndTeachesHim)
{
	PlayedGame game(Folder);
	const auto rewards = game.Get<IContentService>();
	const CharacterId last = game.Get<ICharacterConfiguration>()->GetAllCharacters().back();
	for (const CharacterId& hero : game.Get<ICharacterConfiguration>()->GetAllCharacters())
	{
		rewards->TryApplyContent(std::make_shared<CharacterContent>(hero, 1));
		// The last hero gets no skills here, so his are the ones left to spend the money on.
		for (const SkillId& skill : game.Get<ICharacterSkillConfiguration>()->GetAllSkills(hero))
			if (hero != last)
				rewards->TryApplyContent(std::make_shared<SkillContent>(skill, 1));
	}
	game.Get<IInventoryService>()->AddCash(Cash(50000));
	const auto set = game.Get<ISkillSetProvider>();
	const List<SkillId>& sold = game.Get<ICharacterSkillConfiguration>()->GetAllSkills(last);
	game.Play();
	// He counts as taught when he has the last skill in his list.
	EXPECT_TRUE(game.Until([&] { return set->Get().HasSkill(sold[sold.Count() - 1]); })) << Touches::Seen();
}

TEST_F(CampaignTest, ThePlayerFetchesWhatSubscribersGetEveryDay)
{
	PlayedGame game(Folder);
	int gifts = 0;
	// Subscribed before the purchase, so the first gift is counted too. The comparison adds 1 for
	// money from the subscription and 0 for any other.
	const Subscription flows = game.Engine.Services().Signals().Subscribe<CashFlowAnalyticSignal>(
		[&](const CashFlowAnalyticSignal& flow) { gifts += flow.Source == "Subscription"; });
	ASSERT_TRUE(game.ComesToAMission());
	StoreStandIn::Current().PaymentsLeft = 1;
	const auto offer = game.Get<IWindowProvider>()->GetPopup<PremiumSubscriptionOfferViewModel>(true);
	offer->OfferShowReason.Set(OfferShowReason::Cheats);
	offer->TryShow.Execute();
	offer->Subscribe.Execute();
	game.Play();
	ASSERT_TRUE(game.Until([&] { return gifts == 1; }));
	// The second gift comes with the clock: it is set 23 hours ahead, with no new purchase.
	WallClock::Current().SetUtcNow(WallClock::Current().UtcNow() + Duration::FromHours(23));
	EXPECT_TRUE(game.Until([&] { return gifts == 2; })) << Touches::Seen();
}
