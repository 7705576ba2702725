/*
 * Checks how the manager shares out updates among the units it hears of from the factory. The
 * player gets a whole update in each frame, while the others alternate between whole and light
 * ones by their place in the list and the number of the frame. The walkers note each call, and
 * Tick joins their notes into one line: first the hero, then the others in the order of their
 * birth, whatever places they have in the manager.
 */
#include "game/movement/body/UnitsMovementManager.h"

#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/units/EmptyUnitAnimator.h"
#include "game/units/IUnitFactory.h"
#include "tests/FlowFixture.h"
#include "tests/game/FreeBody.h"
#include "tests/game/PartialUnit.h"
#include "tests/game/StandingStill.h"

using namespace rooftop;

namespace {

// Notes how it is moved.
struct NotedMovement : StandingStill
{
	std::string Steps;
	// Throws before anything is noted, so a stumble shows as an empty place in the line.
	bool Fails = false;

	void OnUpdate() override
	{
		if (Fails)
			throw InvalidOperationException("I stumbled");
		Steps += "whole ";
	}
	void OnLightUpdate() override { Steps += "light "; }
	void OnLateUpdate() override { Steps += "late "; }
};

struct SomeSkin : EmptyUnitAnimator
{
	bool IsExist() const override { return IsThere; }
	bool IsThere = true;
};

// A unit put together from parts that the walker owns. The unit holds pointers to them, so a
// walker must not change its address; those in the array below are built in place. The unit is
// held by a pointer of its own, so a test can destroy it while the notes of its movement remain.
struct Walker
{
	explicit Walker(UnitType team)
	{
		Unit->TeamPart = team;
		Unit->BodyPart = &Body;
		Unit->MovementPart = &Movement;
		Unit->AnimatorPart = &Skin;
	}

	FreeBody Body;
	NotedMovement Movement;
	SomeSkin Skin;
	std::unique_ptr<PartialUnit> Unit = std::make_unique<PartialUnit>();
};

// Only the event matters: tests raise it themselves for units they made, and the spawning methods
// just throw.
struct Births : IUnitFactory
{
	Event<IUnit&> Spawned;

	const Event<IUnit&>& OnSpawnUnit() const override { return Spawned; }
	const Event<IUnit&>& OnSpawnPlayer() const override { return Spawned; }
	IUnit* Player() const override { return nullptr; }
	using Preset = std::shared_ptr<const UnitPreset>;
	IUnit& SpawnPlayer(Preset, const Vector3&, const Quaternion&, float, int) override { throw NotImplementedException(""); }
	IUnit& SpawnPlayerCompanion(Preset, const Vector3&, const Quaternion&) override { throw NotImplementedException(""); }
	IUnit& SpawnNeutral(Preset, const Vector3&, const Quaternion&) override { throw NotImplementedException(""); }
	IUnit& SpawnEnemy(Preset, const Vector3&, const Quaternion&, BotsBrainId, EnemyGroupId, bool) override
	{
		throw NotImplementedException("");
	}
};

struct UnitsMovementManagerTest : FlowFixture
{
	Births Factory;
	UnitsMovementManager Manager{Factory};
	Walker Hero{UnitType::Player};
	std::array<Walker, 4> Others{
		Walker(UnitType::Enemy), Walker(UnitType::Neutral), Walker(UnitType::Enemy), Walker(UnitType::Enemy)};

	UnitsMovementManagerTest()
	{
		// The manager is initialised before the first birth is told, so that it misses nobody. The
		// order of births gives the places: the hero 0, the others 1 to 4.
		Manager.Initialize();
		Factory.Spawned.Raise(*Hero.Unit);
		for (Walker& other : Others)
			Factory.Spawned.Raise(*other.Unit);
		// Who gets the whole update depends on whether the frame is even, so each test starts on
		// an even one: an even count goes on by two frames, an odd one by one.
		RunFrames(Frame.Time().FrameCount() % 2 == 0 ? 2 : 1); // an even frame
	}

	// What became of the hero and of the others, one after another.
	std::string Tick()
	{
		Manager.Tick();
		// Takes the notes away while reading them, so the next Tick tells only its own.
		std::string steps = std::exchange(Hero.Movement.Steps, {});
		for (Walker& other : Others)
			steps += "| " + std::exchange(other.Movement.Steps, {});
		return steps;
	}
};

} // namespace

TEST_F(UnitsMovementManagerTest, ThePlayerMovesInEveryFrameTheOthersTakeTurns)
{
	EXPECT_EQ(Tick(), "whole | whole | light | whole | light ");
	// One frame later the four others swap whole and light.
	RunFrames(1);
	EXPECT_EQ(Tick(), "whole | light | whole | light | whole ");
	Frame.Time().SetTimeScale(0);
	RunFrames(1);
	EXPECT_EQ(Tick(), "| | | | ") << "nobody moves in a pause";
	Manager.LateTick();
	EXPECT_EQ(Tick(), "| | | | ");
}

TEST_F(UnitsMovementManagerTest, TheLastOneTakesThePlaceOfWhoIsGone)
{
	// Only the unit goes away. No frame passes in this test, so turns change only when places do.
	Others[0].Unit.reset();
	Tick(); // finds that out
	// The fourth walker moved from place 4 to place 1 and so from a light to a whole update. The
	// second and third kept their places and their turns.
	EXPECT_EQ(Tick(), "whole | | light | whole | whole ");
	// A missing skin takes a unit out as well. This one was last in the list, so nobody changes
	// places.
	Others[2].Skin.IsThere = false;
	Tick();
	EXPECT_EQ(Tick(), "whole | | light | | whole ");
	Hero.Unit->IsActivePart = false;
	// An inactive unit is passed over in the same Tick, without one before it to find that out.
	EXPECT_EQ(Tick(), "| | light | | whole ");
}

TEST_F(UnitsMovementManagerTest, WhoStumblesStopsNobodyElse)
{
	// One fails at the head of the list and one in the middle, so there are others after each of
	// them who must still get their turn.
	Hero.Movement.Fails = Others[2].Movement.Fails = true;
	EXPECT_EQ(Tick(), "| whole | light | | light ");
	// Each stumble is logged by itself.
	ASSERT_EQ(Logged.size(), 2u);
	EXPECT_THAT(Logged.back().Message, testing::HasSubstr("I stumbled"));
}
