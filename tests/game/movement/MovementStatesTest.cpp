/*
 * Drives one movement state at a time by hand and looks at what it does to the body, the
 * attributes, the animator and the camera. A test makes settings and a state, sets the place,
 * velocity and attributes that the state would find, and then calls Enter, Play and Exit in this
 * order. Play does the work of the switched-off controllers: it writes the wanted direction and
 * speed, lets a frame pass and updates the state. Settings that come from assets are copied before
 * a test changes them.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/MockCameraManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/InputStates.h"
#include "game/movement/body/ThirdPersonMovement.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMoveStateSettings.h"
#include "game/movement/states/FreeFallMovementState.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/SimpleMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "game/units/player/PlayerController.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

// Single states on a real hero, whose own movement stands still meanwhile.

using namespace rooftop;

namespace {

// Remembers which kind of camera a state asked for last and hands out the eye that a test gave it.
struct CameraOfTest : MockCameraManager
{
	void SetCamera(CameraType camera) override { Type = camera; }
	rooftop::Camera* MainCamera() const override { return Eye; }
	// Empty until a state asks for a camera, so a state that never asks can't pass for one that
	// asked for the right one.
	std::optional<CameraType> Type;
	rooftop::Camera* Eye = nullptr;
};

struct MovementStatesTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnitBody& Body = Hero.Body();
	IUnitAttributesState& Attributes = Hero.State().Attributes();
	CameraOfTest Camera;
	std::shared_ptr<GroundedMovementSettings> Ground = std::make_shared<GroundedMovementSettings>();

	MovementStatesTest()
	{
		// The hero gets time to settle with his own movement before it is switched off.
		Pass(0.2f);
		// Otherwise the hero's own movement and the state under test would both steer the same
		// body.
		Body.Transform().Find<ThirdPersonMovement>()->SetEnabled(false);
		Body.Transform().Find<PlayerController>()->SetEnabled(false);
	}

	// Direction and speed are written anew in each step, before the frame passes and the state
	// reads them. A zero way means that nobody pushes the stick. Only OnUpdate is called, so a
	// test that needs OnFixedUpdate has to call it itself.
	void Play(IMovementState& state, Vector2 way, float seconds)
	{
		for (float time = 0; time < seconds; time += 1.0f / 60)
		{
			Hero.State().SetMoveDirection(way);
			Hero.State().SetLookDirection(way);
			Hero.State().SetMoveSpeed(Hero.Movement().GetSpeed(true));
			Pass(1.0f / 60);
			state.OnUpdate();
		}
	}

	// Leaves out the vertical part, so a falling hero can have a speed of 0.
	float Speed() const { return Body.HorizontalVelocity().Length(); }
};

} // namespace

TEST_F(MovementStatesTest, ASprintIsFasterThanARunAndTurnsSlowly)
{
	auto figures = std::make_shared<GroundedAccelerationMovementSettings>();
	figures->MaxSpeed = 12;
	figures->AccelerationTime = figures->FastAccelerationTime = figures->DeccelerationTime = 0.5f;
	figures->AngularSpeedSlowdown = 20;
	figures->AngularSpeedSlowdownCurve = {{0, 0, 1, 1}, {1, 1, 1, 1}};
	GroundedAccelerationMovementState sprint(Hero, Ground, figures, Camera);
	Body.SetVelocity({0, 0, 7.5f});
	sprint.Enter();
	EXPECT_EQ(Camera.Type, CameraType::GroundedAccelerated);
	// Three times the acceleration time of 0.5, so the sprint is at its full speed by the end.
	Play(sprint, {0, 1}, 1.5f);
	EXPECT_NEAR(Hero.Animator().MovementSpeed(), 2, 0.02f);
	// The animator's 2 times MaxSpeed 12 times the clip's pace of 1.25 makes 30.
	EXPECT_NEAR(Speed(), 2 * 12 * 1.25f, 0.5f) << "the clip's pace counts too";
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Moving));

	// A quarter turn is asked for, but in a tenth of a second the body may turn by less than 10
	// degrees.
	Play(sprint, {1, 0}, 0.1f);
	EXPECT_LT(Angle(Body.Forward(), Vector3::Forward), 10);
	// More than twice the decceleration time, so the speed must be exactly 0 and not just small.
	Play(sprint, {0, 0}, 1.2f);
	EXPECT_EQ(Speed(), 0);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Moving));
	sprint.Exit();
	EXPECT_EQ(Hero.Animator().MovementSpeed(), 0);
}

// Equal speeds and times of 0 divide by nothing.
TEST_F(MovementStatesTest, NoSprintThatContentMaySayEndsOutsideTheWorld)
{
	// 7.5 is the run speed that default stats give, so there is nothing between run and sprint to
	// accelerate over. The smaller and negative values would make the sprint slower than the run.
	for (const float maxSpeed : {0.0f, 6.0f, 7.5f, 1.0f, -5.0f})
	{
		SCOPED_TRACE(maxSpeed);
		auto figures = std::make_shared<GroundedAccelerationMovementSettings>();
		figures->MaxSpeed = maxSpeed;
		figures->AngularSpeedSlowdown = -1;
		figures->AngularSpeedSlowdownCurve = {{0, 1, 0, 0}};
		GroundedAccelerationMovementState sprint(Hero, Ground, figures, Camera);
		// Put back in each round, so that the distance below belongs to one sprint only.
		Body.Transform().SetPosition({0, 0.02f, -30});
		Body.SetVelocity({0, 0, 9});
		sprint.Enter();
		Play(sprint, {0, 1}, 0.3f);
		Play(sprint, {1, 0}, 0.3f);
		Play(sprint, {0, 0}, 0.3f);
		sprint.Exit();
		// A position that is not a number fails here too, because such a comparison is false.
		EXPECT_LT(Distance(Body.Position(), {0, 0, -30}), 30);
		EXPECT_THAT(Complaints(), testing::IsEmpty());
	}
}

TEST_F(MovementStatesTest, WhoRunsLongEnoughMaySprint)
{
	Ground->TimeUntilAccelerate = 0.5f;
	Ground->ExitStateScaleVelocity = 0.5f;
	GroundedMovementState run(Hero, Ground, Camera);
	run.Enter();
	Play(run, {0, 1}, 0.4f);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::RunAccelerationReady));
	// A short rest is enough to start the count again. Without that, 0.4 and 0.4 would add up to
	// 0.8 and pass the limit of 0.5.
	Play(run, {0, 0}, 0.05f);
	Play(run, {0, 1}, 0.4f);
	EXPECT_FALSE(Attributes.Has(UnitAttribute::RunAccelerationReady)) << "a rest begins it anew";
	// Together with the 0.4 since the rest this makes 0.6, which is past the limit.
	Play(run, {0, 1}, 0.2f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::RunAccelerationReady));
	const float speed = Speed();
	// With the sprint ready, ExitStateScaleVelocity is not applied and the direction stays, so the
	// next state takes over a running hero.
	run.Exit();
	EXPECT_FLOAT_EQ(Speed(), speed) << "the sprint goes on with it";
	EXPECT_EQ(Hero.State().MoveDirection(), Vector2(0, 1));

	run.Enter();
	// Too short for a sprint, so this time Exit halves the speed, as ExitStateScaleVelocity says,
	// and clears the direction.
	Play(run, {0, 1}, 0.3f);
	const float again = Speed();
	run.Exit();
	EXPECT_FLOAT_EQ(Speed(), again / 2);
	EXPECT_EQ(Hero.State().MoveDirection(), Vector2::Zero);
}

TEST_F(MovementStatesTest, OnAWallTheStickMeansWhatTheCameraSees)
{
	SceneObject& eye = Scenes::Current().Create("Eye");
	Camera.Eye = &eye.Add<rooftop::Camera>();
	// A copy, because the skills are changed below and the loaded asset must stay as it is.
	auto figures = std::make_shared<WallRunningMovementStateSettings>(*Assets::Current().Get<WallRunningMovementStateSettings>("WallRun"));
	const auto swing = Assets::Current().Get<ActiveSkillModel>("KorvexDash");
	figures->WallRunSkillExecutor = figures->WebSwingSkill = swing;
	figures->JumpAwaySkill = nullptr; // nobody lets him jump
	WallRunningMovementState wall(Hero, figures, Get<IInputManager>(), Camera);
	auto& stick = Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true)->Direction;
	Body.Transform().SetPosition({-7.2f, 1, -31}); // before the bakery
	Body.SetForward({-1, 0, 0});
	// The eye looks straight at the wall, so pushing the stick forward means up.
	eye.SetRotation(Quaternion::Look({-1, 0, 0}));
	Body.SetVelocity({0, 0.1f, 0});
	// Applied by hand, as no state machine runs here that would lead the hero onto the wall.
	Attributes.TryApply(UnitAttribute::WallRunning);
	wall.Enter();
	Play(wall, {}, 0.1f);
	stick = Vector2(0, 1);
	Play(wall, {}, 0.2f);
	EXPECT_GT(Body.Velocity().y, 1) << "he runs up";

	// Presses the button of the skill that both WallRunSkillExecutor and WebSwingSkill hold. With
	// no JumpAwaySkill the hero must neither leave the wall nor slow down.
	Get<IInputManager>().States().GetActionState(swing->SkillFamily).SetState(ButtonState::Press);
	Play(wall, {}, 0.05f);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::WallRunning));
	EXPECT_GT(Body.Velocity().y, 1) << "and on, as there is no jump";

	Get<IInputManager>().States().GetActionState(swing->SkillFamily).Reset();
	stick = Vector2();
	// Now the eye looks along the wall. The stick is let go before the turn and pushed again after
	// it, and the same push must lead along z instead of up.
	eye.SetRotation(Quaternion::Identity);
	Play(wall, {}, 0.1f);
	stick = Vector2(0, 1);
	Play(wall, {}, 0.1f);
	EXPECT_GT(Body.Velocity().z, std::abs(Body.Velocity().y)) << "along the wall, where the camera looks by now";
	stick = Vector2();
	wall.Exit();
}

TEST_F(MovementStatesTest, AFallIsSteeredALittle)
{
	const auto figures = Assets::Current().Get<FreeFallMoveStateSettings>("HeroFall");
	FreeFallMovementState fall(Hero, figures, Camera);
	// High enough to stay in the air for the whole test: 0.8 seconds at a gravity of 20 take him
	// down by 6.4.
	Body.Transform().SetPosition({0, 12, -30});
	Body.SetVelocity(Vector3::Zero);
	Attributes.TryApply(UnitAttribute::InAir);
	fall.Enter();
	EXPECT_EQ(Camera.Type, CameraType::Air);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Falling));
	Hero.State().SetStickDirection({1, 0});
	Play(fall, {}, 0.7f);
	EXPECT_GT(Body.Position().x, 0.5f);
	EXPECT_LT(Speed(), figures->MaximalHorizontalVelocity + 0.01f);
	EXPECT_LT(Angle(Body.Forward(), Vector3::Right), 60);
	// He started at rest, so 0.7 seconds at a gravity of 20 give a speed of 14 downwards.
	EXPECT_NEAR(Body.Velocity().y, -20 * 0.7f, 0.7f);

	// The stick still points to the right, but it no longer counts, so the horizontal speed can
	// only fade.
	Attributes.TryApply(UnitAttribute::BlockAirControls);
	const float blocked = Speed();
	Play(fall, {}, 0.1f);
	EXPECT_LT(Speed(), blocked);
	// Turned against his own flight, he must lose all horizontal speed when the state ends.
	Body.SetForward(-Body.Velocity());
	fall.Exit();
	EXPECT_EQ(Speed(), 0) << "it looks the other way";
	EXPECT_FALSE(Attributes.Has(UnitAttribute::Falling));
}

TEST_F(MovementStatesTest, AnyFallEndsOnTheGround)
{
	auto figures = std::make_shared<FreeFallMoveStateSettings>(*Assets::Current().Get<FreeFallMoveStateSettings>("HeroFall"));
	// From here on the figures are senseless on purpose: no animation, huge friction and
	// acceleration, a negative turn and a negative limit.
	figures->BeginFallIdVariants = Empty;
	figures->AirHorizontalFriction = 1e9f;
	figures->RotationSpeed = -90;
	figures->MaximalHorizontalVelocity = -1;
	figures->StickHorizontalAcceleration = 1e9f;
	FreeFallMovementState fall(Hero, figures, Camera);
	Body.Transform().SetPosition({0, 3, -30});
	Body.SetVelocity({0, 2, 0});
	Attributes.TryApply(UnitAttribute::InAir);
	fall.Enter();
	Hero.State().SetStickDirection({0, -1}); // straight back
	// Starting 3 up and rising with 2, he reaches the ground after about 0.66 seconds at a gravity
	// of 20, so a second is enough.
	Play(fall, {}, 1);
	EXPECT_TRUE(Attributes.Has(UnitAttribute::Landing));
	EXPECT_LT(Distance(Body.Position(), {0, 0, -30}), 5);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(MovementStatesTest, EachWayToComeDownHasItsLanding)
{
	const auto figures = Assets::Current().Get<FreeFallMoveStateSettings>("HeroFall");
	FreeFallLandingMovementState landing(Hero, figures, Camera);
	Animator& clips = *Hero.Skin().Transform()->Find<Animator>();
	// Landing grows by 1 if the hero also moves sideways and by 2 if he comes down with 16 instead
	// of 14. Seconds is how long that landing lasts.
	struct Case { Vector3 Velocity; int Landing; float Seconds; };
	for (const Case& one : {Case{{0, -14, 0}, 0, 0.075f}, {{0, -14, 4}, 1, 0.06f}, {{0, -16, 0}, 2, 0.56f}, {{0, -16, 4}, 3, 0.4f}})
	{
		SCOPED_TRACE(one.Landing);
		// Applied in each round, because the state takes it away when the landing is over.
		Attributes.TryApply(UnitAttribute::Landing);
		Body.SetVelocity(one.Velocity);
		landing.Enter();
		EXPECT_EQ(clips.GetInt("LandingId"), one.Landing);
		// The two plays close in on the end of the landing: it still goes on 0.03 seconds before
		// the expected time and is over 0.02 seconds after it.
		Play(landing, {}, one.Seconds - 0.03f);
		EXPECT_TRUE(Attributes.Has(UnitAttribute::Landing));
		Play(landing, {}, 0.05f);
		EXPECT_FALSE(Attributes.Has(UnitAttribute::Landing));
		landing.Exit();
	}
	EXPECT_EQ(Camera.Type, CameraType::Game);
}

TEST_F(MovementStatesTest, VuvaVorStompsWhenSheComesDownStraightAndFast)
{
	const auto figures = Assets::Current().Get<FreeFallMoveStateSettings>("HeroFall");
	auto stomp = std::make_shared<VuvaVorLandingMovementStateSettings>();
	stomp->MaxHorizontalVelocity = 3;
	stomp->MinVerticalVelocity = 10;
	VuvaVorLandingMovementState landing(Hero, stomp, figures, Camera);
	struct Case { Vector3 Velocity; bool Stomps; };
	// Both limits are strict: a horizontal 3 or a vertical 10 is not enough to stomp. Flying
	// upwards with 11 doesn't count as coming down.
	for (const Case& one : {Case{{0, -11, 2}, true}, {{0, -11, 3}, false}, {{0, -10, 0}, false}, {{0, 11, 0}, false}})
	{
		// A stomp takes FloatInAir away, so each round has to start with it again.
		Attributes.TryApply(UnitAttribute::FloatInAir);
		Body.SetVelocity(one.Velocity);
		landing.Enter();
		EXPECT_EQ(Attributes.Has(UnitAttribute::FloatInAir), !one.Stomps) << one.Velocity.y << " " << one.Velocity.z;
		EXPECT_EQ(Body.Velocity() == Vector3::Zero, one.Stomps);
		landing.Exit();
	}
}

TEST_F(MovementStatesTest, APlainFallSwitchesGravityOnIfItIsAsked)
{
	for (const bool switchesOn : {false, true})
	{
		StartFallMovementState fall(Hero, switchesOn);
		// Gravity is off and the body at rest before Enter, so a downward speed can only come from
		// the state having switched it on.
		Body.SetGravity(false);
		Body.SetVelocity(Vector3::Zero);
		fall.Enter();
		fall.OnFixedUpdate();
		EXPECT_EQ(Body.Velocity().y < 0, switchesOn);
		fall.Exit();
	}
}
