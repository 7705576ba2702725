/*
 * Tests movement states and climbing skills by driving them directly on a hero whose own movement
 * is held still by a cinematic attribute. A state is built from settings made in the test,
 * entered, updated once a frame through Move and left again, while the hero's body shows the
 * result. A few tests call a single method of a state that was never entered. The climbing skills
 * go through the hero's skill manager instead and run while time passes. Positions refer to the
 * bakery, whose wall is at x = -8 and whose roof is at y = 6.
 */
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/MockCameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/states/ClimbingMovementStates.h"
#include "game/movement/states/FloatInAirMovementState.h"
#include "game/movement/states/GliderMovementStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/traversal/ClimbSkills.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitIK.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

// Ways to move that no hero has by now. The tests move him by them.

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct GlidersAndClimbersTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Varu");
	IUnitBody& Body = Hero.Body();
	IUnitAttributesState& Attributes = Hero.State().Attributes();

	GlidersAndClimbersTest()
	{
		Pass(0.2f);
		Attributes.TryApply(UnitAttribute::CinematicPlaying); // nothing else moves him
		Pass(0.1f);
	}

	// Time passes before each update, so the state sees the frame that has just gone by. Entering
	// and leaving the state is left to the caller; one second makes about 60 updates.
	void Move(IMovementState& state, float seconds)
	{
		for (float time = 0; time < seconds; time += 1.0f / 60)
		{
			Pass(1.0f / 60);
			state.OnUpdate();
		}
	}
};

} // namespace

TEST_F(GlidersAndClimbersTest, AParachuteComesDownSlowlyWhereItGoesAhead)
{
	auto settings = std::make_shared<ParachuteMovementSettings>();
	settings->FallSpeed = 2;
	settings->FallFastSpeed = 6;
	settings->DotToMoveForward = 0.3f;
	settings->MinForwardSpeed = 1;
	settings->DefaultForwardSpeed = 5;
	settings->VelocityChangeSpeed = 20;
	settings->TurnSpeed = 90;
	ParachuteMovementState parachute(Hero, settings, Get<ICameraManager>(), Get<IInputManager>());
	Body.Transform().SetPosition({0, 25, -30});
	parachute.Enter();
	EXPECT_TRUE(Attributes.Has(UnitAttribute::GlidingInAir));
	Move(parachute, 1);
	// Without a stick direction he drops at FallFastSpeed. Once he steers ahead, the checks below
	// expect FallSpeed, 2, and DefaultForwardSpeed, 5.
	EXPECT_NEAR(Body.Velocity().y, -6, 0.1f);
	const Camera* camera = Get<ICameraManager>().MainCamera();
	// The stick is pointed where the camera looks, or where the body faces if there is no main
	// camera. Height is dropped and the rest normalised, so that a camera looking down does not
	// weaken the push.
	const Vector3 look = camera ? camera->Object().Forward() : Body.Forward();
	Hero.State().SetStickDirection(Vector2(look.x, look.z).Normalized());
	Move(parachute, 1);
	EXPECT_NEAR(Body.Velocity().y, -2, 0.3f);
	EXPECT_NEAR(Body.HorizontalVelocity().Length(), 5, 0.3f);
	parachute.Exit();
	EXPECT_FALSE(Attributes.Has(UnitAttribute::GlidingInAir));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GlidersAndClimbersTest, AGliderIsCarriedByTheAirAheadOfIt)
{
	auto settings = std::make_shared<GliderMoveStateSettings>();
	settings->MaxSpeed = 20;
	settings->AirDensity = 1;
	settings->ShapeDragMinCoefficient = 0.1f;
	settings->ShapeDragMaxCoefficient = 0.02f;
	settings->UpVectorTurnSpeed = settings->UpVectorResetSpeed = 1;
	settings->WingsLift = 0.15f;
	settings->BasePullForce = 5;
	GliderMovementState glider(Hero, settings, Get<ICameraManager>());
	// Gives the height lost in one second. Position and velocity are set anew before Enter, so
	// that the second run owes nothing to the first.
	const auto fall = [&](const Vector3& velocity) {
		Body.Transform().SetPosition({0, 30, -30});
		Body.SetVelocity(velocity);
		glider.Enter();
		Move(glider, 1);
		glider.Exit();
		return 30 - Body.Position().y;
	};
	// The fast run is made first, so the speed checked below is the one that the slow run leaves.
	// It may pass MaxSpeed, 20, by no more than 0.5.
	const float fast = fall({0, 0, 15}), slow = fall({0, 0, 1});
	EXPECT_LT(fast, slow - 2);
	EXPECT_LE(Body.Velocity().Length(), 20.5f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GlidersAndClimbersTest, AGliderLeansOnlySoFar)
{
	auto settings = std::make_shared<GliderMoveStateSettings>();
	settings->TurnSpeed = 90;
	settings->MaxXRotation = 20;
	settings->MaxZRotation = 30;
	const GliderMovementState glider(Hero, settings, Get<ICameraManager>());
	SceneObject& body = Body.Transform();
	body.SetRotation(Quaternion::Identity);
	// A second of turning at 90 degrees per second would go far past 20, so only the limit
	// MaxXRotation can stop the tilt there.
	for (int frame = 0; frame < 60; ++frame)
	{
		Pass(1.0f / 60);
		glider.ApplyTilt({0, -1});
	}
	EXPECT_NEAR(glider.GetForwardTiltAngle(), 20, 2) << "down";
	// The 50 is cut to 20. The 300 means -60, which is cut to -30 and so becomes 330. The turn of
	// 90 about the vertical stays. Forward and up are compared because the same rotation can be
	// written with different angles.
	body.SetRotation(Quaternion::FromEuler({50, 90, 300}));
	glider.ClampRotationAngles();
	EXPECT_LT(Angle(body.Forward(), Quaternion::FromEuler({20, 90, 330}) * Vector3::Forward), 0.1f);
	EXPECT_LT(Angle(body.Up(), Quaternion::FromEuler({20, 90, 330}) * Vector3::Up), 0.1f);
}

TEST_F(GlidersAndClimbersTest, WhoHoversCanTurnAwayFromAWallThatIsTooNear)
{
	const FloatInAirMovementState hover(
		Hero, std::make_shared<FloatInAirMovementStateSettings>(), Get<IInputManager>(), Get<ICameraManager>());
	Body.Transform().SetPosition({0, 1, -31});
	Body.SetVelocity({-5, 3, 0});
	hover.SetVelocityAccordingToSurfaces();
	EXPECT_EQ(Body.Velocity(), Vector3(-5, 3, 0)) << "there is none";
	// His middle is half a radius from the wall, so the body overlaps it. The speed of -5 towards
	// the wall has to become 0.5 away from it, and the climb of 3 must stay.
	Body.Transform().SetPosition({-8 + Body.Radius() / 2, 1, -31}); // the bakery ends at -8
	hover.SetVelocityAccordingToSurfaces();
	EXPECT_NEAR(Body.Velocity().x, 0.5f, 0.05f);
	EXPECT_EQ(Body.Velocity().y, 3);
}

TEST_F(GlidersAndClimbersTest, AClimberGetsOntoTheWallAndUp)
{
	// Before the bakery, which is 6 m high.
	Body.Transform().SetPosition({-7.5f, 0.2f, -31});
	Body.SetForward({-1, 0, 0});
	auto model = std::make_shared<BeginClimbSkillModel>();
	model->Key = "BeginClimb";
	model->TransitionDuration = 0.3f;
	Attributes.TryApply(UnitAttribute::BeginClimbing);
	Hero.CombatManager().ActiveSkills().Add(model).Use(ButtonState::None, {});
	// Longer than the transition of 0.3, so the skill has finished moving him.
	Pass(0.5f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Climbing));
	// His up direction points away from the wall, along positive x, and not to the sky.
	EXPECT_GT(Body.Transform().Up().x, 0.9f) << "flat against the wall";

	auto settings = std::make_shared<ClimbMoveStateSettings>();
	ClimbingMovementState climbing(Hero, settings);
	climbing.Enter();
	Move(climbing, 0.1f);
	EXPECT_GT(Hero.Animator().IK()->GetPosition(IkGoal::LeftHand).Weight.Value(), 0) << "he holds on";
	const float start = Body.Position().y;
	Hero.State().SetMoveSpeed(6);
	// The direction leads into the wall, and the state has to turn it into a climb.
	Hero.State().SetMoveDirection({-1, 0});
	Hero.State().SetLookDirection({-1, 0});
	Move(climbing, 1);
	EXPECT_GT(Body.Position().y, start + 0.5f);
	climbing.Exit();
	EXPECT_EQ(Hero.Animator().IK()->GetPosition(IkGoal::LeftHand).Weight.Value(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GlidersAndClimbersTest, AClimberPullsHimselfOntoTheRoofOrTheNextWall)
{
	const Vector3 roof(-8.4f, 6, -31); // of the bakery
	// Hangs him 0.2 from the wall and 0.8 below the roof, his forward direction pointing up and
	// his up direction away from the wall. It is called before each skill, since the first one
	// leaves him standing on the roof without the climbing attributes.
	auto hang = [&] {
		Body.Transform().Place({-7.8f, 5.2f, -31}, Quaternion::Look(Vector3::Up, Vector3::Right));
		Attributes.TryApply(std::array{UnitAttribute::Climbing, UnitAttribute::FacingToWall});
	};
	auto model = std::make_shared<ClimbOnRoofSkillModel>();
	model->Key = "ClimbOnRoof";
	model->TransitionDuration = 0.3f;
	model->ClimbTrigger = {"StandUp", 0};
	model->CharacterControllerConfig = {{0, 0.9f, 0}, 0.3f, 1.8f};
	model->BodyOffset = {0, 0, 0};
	hang();
	SkillParameters goal;
	goal.Point = roof;
	goal.Normal = Vector3::Up;
	IActiveSkill& climb = Hero.CombatManager().ActiveSkills().Add(model);
	climb.Use(ButtonState::None, goal);
	// Still within the transition of 0.3, so the hand is checked while he is on his way; the 2
	// seconds below let the skill end.
	Pass(0.2f);
	EXPECT_GT(Hero.Animator().IK()->GetPosition(IkGoal::RightHand).Weight.Value(), 0.3f);
	Pass(2);
	EXPECT_EQ(climb.Status(), SkillStatus::Success);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Climbing));
	EXPECT_FALSE(Attributes.Has(UnitAttribute::FacingToWall));
	EXPECT_TRUE(Body.Gravity());
	EXPECT_GT(Body.Transform().Up().y, 0.99f) << "he stands upright";

	auto surface = std::make_shared<ClimbOnSurfaceSkillModel>();
	surface->Key = "ClimbOnSurface";
	surface->TransitionDuration = 0.3f;
	hang();
	goal.Point = Vector3(-8, 5.8f, -31);
	goal.Normal = Vector3(1, 1, 0).Normalized();
	Hero.CombatManager().ActiveSkills().Add(surface).Use(ButtonState::None, goal);
	Pass(0.5f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Climbing)) << "he climbs on";
	// Hanging straight gives a dot product of only 0.71 with this slanted normal, so he must have
	// turned. Above 0.95 means within about 18 degrees.
	EXPECT_GT(Dot(Body.Transform().Up(), *goal.Normal), 0.95f);
	EXPECT_THAT(Complaints(), IsEmpty());
}
