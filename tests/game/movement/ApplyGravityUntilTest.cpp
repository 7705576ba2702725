/*
 * Tests a task that adds gravity to a unit's body for as long as a condition holds or until a
 * token is cancelled. A FreeBody serves as the unit's body part, and its downward speed tells how
 * long it has been falling. Cancelling the token and destroying the unit both have to end the task
 * as a success.
 */
#include "game/movement/ApplyGravityUntil.h"

#include "tests/FlowFixture.h"
#include "tests/game/FreeBody.h"
#include "tests/game/PartialUnit.h"

using namespace rooftop;

namespace {

// Five physics steps a frame.
struct ApplyGravityUntilTest : FlowFixture
{
	FreeBody Body;
	std::unique_ptr<PartialUnit> Falling = std::make_unique<PartialUnit>();

	ApplyGravityUntilTest() { Falling->BodyPart = &Body; }

	// Gravity of 20 turns speed back into seconds: a velocity of -4.4 gives 0.22.
	float FallTime() const { return Body.Velocity().y / -20; }
};

} // namespace

TEST_F(ApplyGravityUntilTest, FallsInEveryPhysicsStepWhileTheConditionHolds)
{
	bool isInAir = false;
	auto condition = [&] { return isInAir; };
	EXPECT_FALSE(Owner.Start(ApplyGravityUntil(*Falling, condition)).IsPending());
	EXPECT_EQ(FallTime(), 0);

	isInAir = true;
	Task<> fall = Owner.Start(ApplyGravityUntil(*Falling, condition));
	EXPECT_FLOAT_EQ(FallTime(), 0.02f) << "at once";
	RunFrames(2);
	// One step of 0.02 at the start, then five in each of two frames: 0.02 + 0.2 = 0.22.
	EXPECT_NEAR(FallTime(), 0.22f, 0.001f);
	isInAir = false;
	RunFrames(1);
	EXPECT_FALSE(fall.IsPending());
	EXPECT_NEAR(FallTime(), 0.22f, 0.001f);
}

TEST_F(ApplyGravityUntilTest, ACancelledFallEndsWithoutAnError)
{
	CancellationSource landing;
	Task<> fall = Owner.Start(ApplyGravityUntil(*Falling, landing.Token()));
	RunFrames(1);
	landing.Cancel();
	RunFrames(1);
	EXPECT_EQ(fall.Status(), TaskStatus::Succeeded);
	EXPECT_NEAR(FallTime(), 0.12f, 0.001f);
	EXPECT_EQ(Owner.Start(ApplyGravityUntil(*Falling, landing.Token())).Status(), TaskStatus::Succeeded);
}

TEST_F(ApplyGravityUntilTest, EndsWithTheUnit)
{
	Task<> fall = Owner.Start(ApplyGravityUntil(*Falling, CancellationToken()));
	Falling.reset();
	RunFrames(1);
	EXPECT_EQ(fall.Status(), TaskStatus::Succeeded);
	EXPECT_TRUE(Logged.empty());
}
