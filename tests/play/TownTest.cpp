/*
 * Walks a hero through the town and checks what its things do to him and he to them: smoke, first
 * aid, cars, crates and the testers' own tools. Most tests start a ProgressRun, put the hero in
 * place, step frames and compare a value from before with one from after, and then expect no
 * complaints. The last test uses a world set up as on a PC instead, because it needs a keyboard.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"
#include "tests/play/ProgressRun.h"

using namespace rooftop;
using testing::IsEmpty;

// What a player meets who walks through the town.

TEST_F(GameRuns, TheSmokeOfAClosedDistrictHurtsWhoeverGoesIn)
{
	ProgressRun game(Folder);
	IUnit& hero = *game.Get<IPlayerProvider>()->Player();
	hero.Body().Transform().SetPosition({-84, 0.1f, 60});
	game.Frames(120);
	// Read after two seconds at the first place, so only what happens after the second move can
	// make the difference.
	const int health = hero.Health().CurrentHp();
	hero.Body().Transform().SetPosition({105, 0.1f, 0});
	game.Frames(120);
	EXPECT_LT(hero.Health().CurrentHp(), health);
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(GameRuns, FirstAidLiesWhereABossIsFought)
{
	for (const char* start : {"SetLevel = 5; Set Level", ""}) // by the mission before it, and by the login
	{
		SCOPED_TRACE(start);
		ProgressRun game(Folder);
		if (*start)
			game.Get<IDebugOptionsPanel>()->Use(start);
		const SceneObject* firstAid = nullptr;
		// Looks once a second for at most twenty seconds, since the start of the level decides
		// when the object appears.
		for (int second = 0; second < 20 && !firstAid; ++second)
		{
			game.Frames(60);
			firstAid = Scenes::Current().FindObject("FirstAid");
		}
		ASSERT_TRUE(firstAid);
		game.Frames(5 * 60); // the boss enters
		IUnit& hero = *game.Get<IPlayerProvider>()->Player();
		// Without a wound there would be nothing to heal, and the check for more health could not
		// hold.
		hero.Health().Subtract(60);
		const int hurt = hero.Health().CurrentHp();
		hero.Body().Transform().SetPosition(firstAid->Position());
		game.Frames(3);
		EXPECT_GT(hero.Health().CurrentHp(), hurt);
		EXPECT_THAT(game.Complaints(), IsEmpty());
	}
}

TEST_F(GameRuns, VaruAtFullSpeedDamagesTheCarThatHeRunsInto)
{
	ProgressRun game(Folder);
	game.Get<IDebugOptionsPanel>()->Use("Select Character = Varu; Play Character");
	// A reference to the live list, so the loop sees the cars as they arrive.
	const auto& cars = game.Get<CarTrafficService>()->TrafficCars();
	for (int second = 0; second < 20 && cars.empty(); ++second)
		game.Frames(60);
	ASSERT_FALSE(cars.empty());
	// The reference turns false when the car is destroyed, which the loop below asks before each
	// look at its health.
	const Ref<CarController> car = *cars.front();
	const int health = car->Status().Health.Value();
	IUnitBody& body = game.Get<IPlayerProvider>()->Player()->Body();
	// Eight units behind the car, so that he runs up on it from the back.
	body.Transform().SetPosition(car->Object().Position() - car->Object().Forward() * 8.0f);
	for (int frame = 0; frame < 120 && car && car->Status().Health.Value() == health; ++frame)
	{
		const Vector3 way = car->Object().Position() - body.Position();
		// The way is reckoned anew in each frame because the car may drive on, and without height
		// so that he stays on the ground. At 20 units a second he makes a third of a unit per
		// frame: 24 frames to where a standing car was, and 40 units in all 120.
		body.SetVelocity(Vector3(way.x, 0, way.z).Normalized() * 20.0f);
		body.ApplyVelocity(1.0f / 60);
		game.Frames(1);
	}
	EXPECT_LT(car->Status().Health.Value(), health);
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(GameRuns, AHeroBreaksACrateOfTheTown)
{
	ProgressRun game(Folder);
	// Held as a reference that turns false once the object is destroyed, which is how the test
	// sees that the crate broke.
	const Ref<SceneObject> crate = *Scenes::Current().FindObject("HarborStreetBankCrate");
	SceneObject& hero = game.Get<IPlayerProvider>()->Player()->Body().Transform();
	// A step away along x and turned back towards it, so that the blow goes at the crate.
	hero.Place(crate->Position() + Vector3(1.1f, -0.35f, 0), Quaternion::Look({-1, 0, 0}));
	game.Frames(5);
	game.Press("SkillAttack", 90);
	EXPECT_FALSE(crate);
	EXPECT_TRUE(Scenes::Current().FindObject("CrateBoards(Clone)"));
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

TEST_F(GameRuns, TestersSendACarToHunt)
{
	ProgressRun game(Folder);
	// Crashed cars don't count, so a stopped car may be wrecked or gone. The zero at the start
	// makes sure that the one counted later is the testers' car.
	const auto countCars = [] {
		int count = 0;
		for (const SceneObject& object : Scenes::Current().Active().Objects())
			if (const auto* car = object.Find<CarController>(); car && car->Type() == CarType::Mission && !car->State.IsCrashed())
				++count;
		return count;
	};
	EXPECT_EQ(countCars(), 0);
	game.Get<IDebugOptionsPanel>()->Use("Start Test Car");
	game.Frames(60);
	EXPECT_EQ(countCars(), 1);
	game.Get<IDebugOptionsPanel>()->Use("Stop Test Car");
	game.Frames(60);
	EXPECT_EQ(countCars(), 0);
	EXPECT_THAT(game.Complaints(), IsEmpty());
}

struct TownOnAPc : UnitWorld
{
	TownOnAPc() : UnitWorld(PlayedOn::Pc) { VisitScene(Game.Engine, "City"); }
};

TEST_F(TownOnAPc, TestersTextsAreOnlyForWhoeverAsksForThem)
{
	// Also checks that both texts are shown or hidden together, so looking at one of them is
	// enough for the answer.
	const auto areSeen = [] {
		const SceneObject& canvas = *Scenes::Current().FindObject("TestersPanel")->FindChild("Canvas");
		EXPECT_EQ(canvas.FindChild("Keys")->IsActive(), canvas.FindChild("Speed")->IsActive());
		return canvas.FindChild("Speed")->IsActive();
	};
	Get<IInputManager>().SetActive(true);
	EXPECT_FALSE(areSeen());
	// The same key shows the texts at the first press and hides them at the second. It is let go
	// in between, so that the second press is a new one.
	for (const bool isShown : {true, false})
	{
		Input::Current().Press(Key::Digit8);
		Pass(0.1f);
		Input::Current().Release(Key::Digit8);
		Pass(0.1f);
		EXPECT_EQ(areSeen(), isShown);
	}
}
