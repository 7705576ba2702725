/*
 * Tests what a unit's movement makes of its settings and orders: speeds, turning, stopping,
 * looking at targets, changes of state and root motion. Most tests speak to the hero through
 * IUnitMovement and read the result from his state or body. Frames pass through Pass and Run, and
 * rates such as RotateAcceleration are per second, so the expected steps depend on the length of a
 * frame. Two further tests try extreme settings and compare a whole chase with its repetition.
 */
#include "engine/scene/SceneObject.h"
#include "game/movement/IMovementState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "tests/game/units/UnitWorld.h"

// What a unit is told, and what its movement makes of it.

using namespace rooftop;

namespace {

struct ThirdPersonMovementTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnitMovement& Movement = Hero.Movement();

	void SetStats(const MovementStats& stats) { Movement.SetSettings(stats); }
};

} // namespace

TEST_F(ThirdPersonMovementTest, TellsSpeedsWithTheScaleOfAllUnits)
{
	SetStats({});
	EXPECT_FLOAT_EQ(Movement.WalkSpeed(), 3.75f);
	EXPECT_FLOAT_EQ(Movement.GetSpeed(true), 7.5f);
	Movement.SetRunSpeed(10);
	EXPECT_FLOAT_EQ(Movement.RunSpeed(), 10);
	// Neither 0 nor a negative speed is taken; the last good one stays.
	Movement.SetRunSpeed(0);
	Movement.SetRunSpeed(-1);
	EXPECT_FLOAT_EQ(Movement.RunSpeed(), 10);
}

TEST_F(ThirdPersonMovementTest, TurnsAtItsOwnPaceAndStopsSlowly)
{
	// At 60 frames in a second this makes a turn of 180 / 60 = 3 degrees and a fading of 1.2 / 60
	// = 0.02 for each call.
	SetStats({.RotateAcceleration = 180, .MovementSpeedFading = 1.2f});
	Pass(1.0f / 60);
	Movement.Move({1, 0}, true);
	const Vector2 way = Hero.State().MoveDirection();
	EXPECT_NEAR(Angle(way, {0, 1}), 3, 0.01f) << "in a sixtieth of a second";
	EXPECT_EQ(Hero.State().LookDirection(), way);

	// The speed goes from 0.03 to 0.01 and then to 0, not below it. TrySlowStop returns true only
	// when the unit already stood still at the call, so the second call, which brings it to 0,
	// still returns false.
	Hero.State().SetMoveSpeed(0.03f);
	EXPECT_FALSE(Movement.TrySlowStop());
	EXPECT_NEAR(Hero.State().MoveSpeed(), 0.01f, 0.0001f);
	EXPECT_FALSE(Movement.TrySlowStop());
	EXPECT_EQ(Hero.State().MoveSpeed(), 0);
	EXPECT_TRUE(Movement.TrySlowStop());
}

TEST_F(ThirdPersonMovementTest, LooksAtWhatIsThereAndKeepsItsHeadingForWhatIsAbove)
{
	const Vector3 place = Hero.Body().Position();
	// The height of the target is left out: (5, 3, 0) becomes a look to the right.
	Movement.LookAtTarget(place + Vector3(5, 3, 0));
	EXPECT_EQ(Hero.Body().Forward(), Vector3::Right) << "upright";
	// Straight above there is no horizontal direction left, so the old heading has to stay.
	Movement.LookAtTarget(place + Vector3(0, 3, 0));
	EXPECT_EQ(Hero.Body().Forward(), Vector3::Right);

	Hero.State().Attributes().TryApply(UnitAttribute::Landing);
	Movement.LookAtTarget(place - Vector3::Right);
	EXPECT_EQ(Hero.Body().Forward(), Vector3::Right) << "it can't move";
	// The second argument turns the unit even while its attributes forbid it to move.
	Movement.LookAtTarget(place - Vector3::Right, true);
	EXPECT_EQ(Hero.Body().Forward(), -Vector3::Right);
}

TEST_F(ThirdPersonMovementTest, TellsEachStateThatItEnters)
{
	std::vector<std::string> entered;
	// Subscribed before the first frame passes, because the first grounded state must be heard
	// too.
	const auto heard = Hero.Events().Subscribe<MovementStateStartedSignal>([&](const MovementStateStartedSignal& signal) {
		entered.emplace_back(KindName(*signal.MovementState));
	});
	Pass(0.1f);
	Hero.Body().Transform().SetPosition({0, 1.5f, -30});
	// Long enough for a fall from 1.5, which takes about 0.4 seconds, and for the landing after
	// it.
	Pass(1.5f);
	EXPECT_EQ(Movement.CurrentMoveTactic(), "GroundedMovementState");
	Hero.State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
	Pass(0.1f);
	Hero.State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	Pass(0.1f);
	// After the cinematic the unit goes through the empty state before it stands on the ground
	// again, so a listener hears of both.
	EXPECT_THAT(entered, testing::ElementsAre("GroundedMovementState", "FreeFallMovementState",
		"FreeFallLandingMovementState", "GroundedMovementState", "CinematicMovementState", "EmptyMovementState",
		"GroundedMovementState"));
}

TEST_F(ThirdPersonMovementTest, FollowsWhatItsClipsDoWithTheSkin)
{
	Pass(0.2f);
	SceneObject& skin = *Hero.Skin().Transform();
	Movement.LookAtTarget(Hero.Body().Position() + Vector3::Right);
	const Vector3 before = Hero.Body().Position();
	// Does what a clip with root motion would do: it shifts the skin inside the body. OnLateUpdate
	// then has to hand this shift to the body and put the skin back, or the two would drift apart.
	auto step = [&] {
		skin.SetLocalPosition({0, 0.1f, 0.5f});
		Hero.Animator().SetApplyRootMotion(true);
		Movement.OnLateUpdate();
	};
	step();
	// The shift of 0.5 is along the skin's own z, which is the world's x while the body looks to
	// the right.
	EXPECT_NEAR(Hero.Body().Position().x, before.x + 0.5f, 0.001f) << "ahead, as the body looks";
	EXPECT_EQ(skin.LocalPosition(), Vector3::Zero);

	Movement.SetDisableRootMotion(true);
	step();
	// Still the 0.5 of the first step: with root motion disabled the second shift doesn't reach
	// the body.
	EXPECT_NEAR(Hero.Body().Position().x, before.x + 0.5f, 0.001f);
}

// Nothing that content may say takes a unit out of the world.
TEST_F(ThirdPersonMovementTest, StaysInTheWorldWithExtremeSettings)
{
	// In turn no speed at all, huge values, negative values, and rates of 0.
	const MovementStats cases[] = {
		{.WalkSpeed = 0, .RunSpeed = 0},
		{.RunSpeed = 1e6f, .RotateAcceleration = 1e9f, .MovementSpeedFading = 1e9f, .MovementSpeedAcceleration = 1e9f},
		{.WalkSpeed = -3, .RunSpeed = -6, .RotateAcceleration = -90, .MovementSpeedFading = -1, .MovementSpeedAcceleration = -1},
		{.RotateAcceleration = 0, .MovementSpeedFading = 0, .MovementSpeedAcceleration = 0},
	};
	for (const MovementStats& stats : cases)
	{
		SCOPED_TRACE(stats.RunSpeed);
		// Each round starts in the air, so the settings are tried in a fall as well as on the
		// ground.
		Hero.Body().Transform().SetPosition({0, 3, -30});
		SetStats(stats);
		Run(Hero, {1, 0}, 1);
		Run(Hero, {0, -1}, 0.5f);
		// The start is about 30 from the origin. A run at 1e6 without bounds would be far outside,
		// and a position that is not a number fails here as well.
		EXPECT_LT(Hero.Body().Position().Length(), 100);
		EXPECT_THAT(Complaints(), testing::IsEmpty());
	}
}

namespace {

// Somebody runs, climbs, falls and is steered in the air, with a thug behind him.
struct Chase : UnitWorld
{
	// The base class demands a body, but this world is made by hand inside another test and only
	// its Play is used.
	void TestBody() override {}

	// Notes the place of hero and thug after each of the five ways, ten places in all, in an order
	// that both runs share.
	std::vector<Vector3> Play()
	{
		std::vector<Vector3> places;
		IUnit& hero = SpawnHero("Korvex");
		IUnit& thug = SpawnEnemy("Thug", {1, 0, -2});
		const Vector2 ways[] = {{0, 1}, {1, 0.3f}, {0.2f, 1}, {-1, 0}, {-0.6f, -0.7f}};
		for (const Vector2 way : ways)
		{
			hero.State().SetStickDirection(way);
			thug.Movement().Move(way, false);
			Run(hero, way, 0.7f);
			places.push_back(hero.Body().Position());
			places.push_back(thug.Body().Position());
			// Lifted by 2 after his place was noted, so the next way begins with a steered fall.
			hero.Body().Transform().SetPosition(hero.Body().Position() + Vector3::Up * 2);
		}
		return places;
	}
};

} // namespace

TEST(MovementReplay, GoesTheSameWayBitByBit)
{
	// Each chase is a temporary and gone at the end of its line, so the two worlds never exist
	// side by side.
	const std::vector<Vector3> first = Chase().Play();
	const std::vector<Vector3> second = Chase().Play();
	ASSERT_EQ(first.size(), second.size());
	// Compares bytes and not values, so even 0 and -0 would count as different. The sizes have to
	// be equal first, or this could read past the end of the second list.
	EXPECT_EQ(std::memcmp(first.data(), second.data(), first.size() * sizeof(Vector3)), 0);
	EXPECT_GT(Distance(first.front(), first.back()), 1);
}
