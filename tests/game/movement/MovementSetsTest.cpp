/*
 * Checks how a unit gets its movement set, which conditions hold for which attributes, and in
 * which state a unit ends up. The fixture spawns a hero in a UnitWorld. The tests then change
 * attributes, reactions or the place of a unit, let time go by with Pass or Run, and read the name
 * of the current state from CurrentMoveTactic. The table of conditions is asked directly instead,
 * without time going by.
 */
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/camera/IRotationInput.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/sets/AbstractMovementStateMachineFactory.h"
#include "game/movement/sets/BaseMovementStateMachineFactory.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/ErrorOf.h"
#include "tests/game/units/UnitWorld.h"

// Which states a unit has, and when it goes from one to another.

using namespace rooftop;

namespace {

using Set = BaseMovementStateMachineFactory;
using Type = MovementStateMachineFactoryType;

// The members are initialised in the order of their declaration, so Hero has to stay above
// Attributes, which is taken from it.
struct MovementSetsTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnitAttributesState& Attributes = Hero.State().Attributes();
};

} // namespace

TEST_F(MovementSetsTest, EveryKindOfUnitHasItsSet)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	auto settings = std::make_shared<ThirdPersonMovementSettings>();
	MovementStateMachineFactoryConfiguration all;
	all.PlayerBaseFactorySettings = settings;
	// The null settings are on purpose: the type of the thug can still be told, but asking for its
	// settings has to throw an error that names the unit.
	all.UnitMovementFactoryTypeSet.Add({UnitId("Thug"), Type::Ruved, nullptr});
	all.UnitMovementFactoryTypeSet.Add({UnitId("Thug"), Type::Varu, nullptr});
	EXPECT_EQ(all.GetStateMachineFactoryType(Hero), Type::BasePlayer);
	EXPECT_EQ(&all.GetStateMachineSettings(Hero), settings.get());
	EXPECT_EQ(all.GetStateMachineFactoryType(thug), Type::Ruved) << "the first entry counts";
	EXPECT_THAT(ErrorOf([&] { all.GetStateMachineSettings(thug); }), testing::HasSubstr("no movement settings for Thug"));

	MockCameraManager cameras;
	// The hero's settings are there but have no grounded settings in them, so the choice of the
	// set succeeds and only the making of the state machine fails.
	AbstractMovementStateMachineFactory factory(all, cameras, Get<IInputManager>(), Get<IRotationInput>());
	EXPECT_THAT(ErrorOf([&] { factory.GetStateMachine(Hero); }),
		testing::HasSubstr("The movement of Korvex needs GroundedMovementSettings."));
}

TEST_F(MovementSetsTest, AttributesDecideWhatAUnitMayDo)
{
	// Has is applied as a whole. Hold names each condition that must be true then; whatever it
	// leaves out must be false.
	struct Case
	{
		std::vector<UnitAttribute> Has;
		std::vector<Set::Condition> Hold;
	};
	// A failure prints the index into this list, counted from 0, so "condition 4" is
	// IsLandingFailed.
	const std::vector<Set::Condition> all = {Set::CanRunOnGround, Set::CanAccelerateOnGround, Set::CanStartFalling,
		Set::CanStartLanding, Set::IsLandingFailed, Set::CanSit, Set::IsWallRunningBegin, Set::CanWallRunning,
		Set::IsGlidingInAir, Set::CanFallIntoFlight, Set::CanStartFlightLanding, Set::IsDead, Set::IsInitializing};
	// The rows show how attributes work together. InAir alone allows falling and counts as a
	// failed landing; Landing added to it keeps the falling but turns the failed landing into
	// CanStartLanding, while BeginWallRunning added to it takes the falling away.
	const Case cases[] = {
		{{}, {Set::CanRunOnGround}},
		{{UnitAttribute::RunAccelerationReady}, {Set::CanRunOnGround, Set::CanAccelerateOnGround}},
		{{UnitAttribute::PlayingJumpAnimation}, {Set::CanRunOnGround, Set::CanStartFalling}}, // also on the ground
		{{UnitAttribute::InAir}, {Set::CanStartFalling, Set::IsLandingFailed}},
		{{UnitAttribute::InAir, UnitAttribute::BeginWallRunning}, {Set::IsLandingFailed, Set::IsWallRunningBegin}},
		{{UnitAttribute::InAir, UnitAttribute::WallRunning}, {Set::IsLandingFailed, Set::CanWallRunning}},
		{{UnitAttribute::InAir, UnitAttribute::Landing}, {Set::CanStartFalling, Set::CanStartLanding}},
		{{UnitAttribute::InAir, UnitAttribute::GlidingInAir},
			{Set::CanStartFalling, Set::IsLandingFailed, Set::IsGlidingInAir, Set::CanFallIntoFlight}},
		{{UnitAttribute::GlidingInAir}, {Set::CanRunOnGround, Set::CanStartFlightLanding}},
		{{UnitAttribute::Crouch}, {Set::CanSit}},
		{{UnitAttribute::Initialization}, {Set::CanRunOnGround, Set::IsInitializing}},
	};
	Pass(0.1f);
	for (const Case& one : cases)
	{
		Attributes.TryApply(one.Has);
		// Both answers are checked. For InAir two conditions must hold and the other eleven must
		// not.
		for (std::size_t i = 0; i < all.size(); ++i)
			EXPECT_EQ(all[i](Hero), std::ranges::count(one.Hold, all[i]) > 0)
				<< "condition " << i << " with " << testing::PrintToString(one.Has);
		// The next row has to start without the attributes of this one.
		Attributes.TryRemove(one.Has);
	}
}

TEST_F(MovementSetsTest, ReactionsTakeAUnitOverAndTheDeadStayWhereTheyAre)
{
	Pass(0.2f);
	auto stun = Make<StunnReactionData>();
	// Five seconds outlast the tenth of a second that he runs below, so the reaction can't end by
	// itself before it is interrupted.
	stun->RecoveryDuration = 5;
	Hero.CombatManager().ReactionManager().TryStart(std::move(stun));
	// If no reaction ran, the empty state below would prove nothing, so the test ends here in that
	// case.
	ASSERT_TRUE(Set::SkillOrReactionRunning(Hero));
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_EQ(Hero.Movement().CurrentMoveTactic(), "EmptyMovementState");
	Hero.CombatManager().ReactionManager().InterruptAll();
	Pass(0.1f);
	EXPECT_EQ(Hero.Movement().CurrentMoveTactic(), "GroundedMovementState");

	// He dies four units above the ground. The dead state must still let him come down, which the
	// height of the grave shows.
	Hero.Body().Transform().SetPosition({0, 4, -30});
	Attributes.TryApply(UnitAttribute::Dead);
	Pass(1);
	EXPECT_EQ(Hero.Movement().CurrentMoveTactic(), "DeadMovementState");
	// Taken only after he has come to rest, because it is compared exactly after he was told to
	// run.
	const Vector3 grave = Hero.Body().Position();
	EXPECT_NEAR(grave.y, 0, 0.02f);
	Run(Hero, {0, 1}, 0.3f);
	EXPECT_EQ(Hero.Body().Position(), grave);
	Attributes.TryRemove(UnitAttribute::Dead);
	Pass(0.1f);
	EXPECT_EQ(Hero.Movement().CurrentMoveTactic(), "GroundedMovementState") << "he was revived";
}

TEST_F(MovementSetsTest, WhoIsBornInTheAirStandsOnTheGroundAtOnce)
{
	Attributes.TryApply(UnitAttribute::Initialization);
	Hero.Body().Transform().SetPosition({0, 10, -30});
	// With the gravity of 20 that the test of the steered fall expects, he would fall just 0.9 in
	// this time and need a whole second for 10. Standing by now means that he was put down and
	// didn't fall.
	Pass(0.3f);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Initialization));
	EXPECT_EQ(Hero.Movement().CurrentMoveTactic(), "GroundedMovementState");
}

TEST_F(MovementSetsTest, AThugWithoutGroundIsBroughtDownByAReaction)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	Pass(0.2f);
	thug.Body().Transform().SetPosition({0, 3, -30});
	// Short enough to find the thug still on its way down: a fall of 3 takes about 0.55 seconds at
	// a gravity of 20.
	Pass(0.2f);
	EXPECT_TRUE(thug.CombatManager().ReactionManager().HasActive());
	EXPECT_TRUE(thug.State().Attributes().Has(UnitAttribute::FlyingDown));
	// Leaves time for the fall and for the reaction to end, after which the ordinary state must be
	// back.
	Pass(5);
	EXPECT_NEAR(thug.Body().Position().y, 0, 0.02f);
	EXPECT_EQ(thug.Movement().CurrentMoveTactic(), "GroundedMovementState");
}
