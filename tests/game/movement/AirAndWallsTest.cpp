/*
 * Sends heroes through falls, glides, hovering, wall runs and perches, and checks the movement
 * tactic, the animation clip and the position that result. A test spawns a hero, puts him
 * somewhere by setting his transform, switches a movement on through an attribute, a skill or a
 * button, steers with the stick and lets time pass. Tactics and clips are compared by name.
 * Obstacles are colliders made in the test, and where several heroes take turns, each is destroyed
 * and the stick released before the next one comes.
 */
#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

// What heroes do above the street, each in his own way.

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct AirAndWallsTest : UnitWorld
{
	InputPopupViewModel& Popup = *Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true);

	// The stick stays where it is put until the next call, so a test that reuses it has to let go
	// with an empty vector.
	void Steer(Vector2 stick) { Popup.Direction = stick; }

	static IUnitAttributesState& AttributesOf(const IUnit& unit) { return unit.State().Attributes(); }
	static std::string_view Moves(const IUnit& unit) { return unit.Movement().CurrentMoveTactic(); }
	// Needs an animator below the unit with a clip playing, as neither is checked.
	static std::string Clip(const IUnit& unit) { return ObjectOf(unit).FindInChildren<Animator>()->State().Clip->Name; }

	// Up the bakery, which is 6 m high.
	void RunUpWall(IUnit& hero)
	{
		hero.Body().Transform().SetPosition({-7.2f, 1, -31});
		hero.Body().SetForward({-1, 0, 0});
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		// Looks along negative x, straight at the wall, so that pushing the stick forward means
		// going up it.
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({-90, 0.5f});
		Pass(1);
		// During the second in which the camera settled he was free to fall, so he is put back to
		// the same spot.
		hero.Body().Transform().SetPosition({-7.2f, 1, -31});
		// The run begins as in play: one frame of the beginning, then the run itself. The second
		// attribute is applied before the first is taken away, so he isn't without both in
		// between.
		AttributesOf(hero).TryApply(UnitAttribute::BeginWallRunning);
		Pass(1.0f / 60);
		AttributesOf(hero).TryApply(UnitAttribute::WallRunning);
		AttributesOf(hero).TryRemove(UnitAttribute::BeginWallRunning);
		// Upward at 5 m/s, so that he has speed on the wall from the start.
		hero.Body().SetVelocity({0, 5, 0});
		Pass(0.05f);
		EXPECT_EQ(Moves(hero), "WallRunningMovementState");
		EXPECT_EQ(Clip(hero), "WallRun");
	}
};

} // namespace

TEST_F(AirAndWallsTest, EveryHeroRunsAndFalls)
{
	for (const char* name : {"Korvex", "VuvaVor", "Varu", "Zuveruzo", "Vurever", "Zovozizad", "Ruved"})
	{
		SCOPED_TRACE(name);
		IUnit& hero = SpawnHero(name);
		Pass(0.3f);
		EXPECT_EQ(Moves(hero), "GroundedMovementState");
		Steer({0, 1});
		Pass(3);
		const bool sprints = Moves(hero) == "GroundedAccelerationMovementState";
		// Three seconds of running ahead are enough to sprint for Varu, Zovozizad and Ruved. The
		// others must stay in the plain grounded tactic.
		EXPECT_EQ(sprints, name == std::string_view("Varu") || name == std::string_view("Zovozizad") || name == std::string_view("Ruved"));
		Steer({});
		Pass(1);
		hero.Body().Transform().SetPosition({0, 5, -30});
		Pass(4);
		EXPECT_TRUE(hero.State().IsOnGround());
		EXPECT_EQ(Moves(hero), "GroundedMovementState");
		EXPECT_THAT(Complaints(), IsEmpty());
		hero.Body().Destroy();
		// Gives the destruction time to take effect before the next hero is spawned.
		Pass(0.1f);
	}
}

TEST_F(AirAndWallsTest, WhoFallsFarCrouchesUntilThePlayerMoves)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	hero.Body().Transform().SetPosition({0, 25, -30});
	// At ordinary gravity a fall from 25 m takes a little over two seconds. He has therefore
	// crouched for more than three when this is checked, and doesn't get up by himself.
	Pass(6);
	EXPECT_EQ(Moves(hero), "SittingCrouchMovementState");
	EXPECT_EQ(Clip(hero), "Crouch");
	Steer({0, 1});
	Pass(0.5f);
	EXPECT_EQ(Moves(hero), "GroundedMovementState");
	EXPECT_EQ(Clip(hero), "Run");
}

TEST_F(AirAndWallsTest, WhoeverHasLandedOnWhatDrivesOffFallsOn)
{
	// Lands is the tactic the hero passes through on touching down, and Height is measured from
	// the top of the truck.
	struct Case { const char* Hero; const char* Lands; float Height; bool IsGliding = false; };
	for (const Case& is : {Case{"Korvex", "SittingCrouchMovementState", 25}, Case{"VuvaVor", "FreeFallLandingMovementState", 8},
			 Case{"Vurever", "FlightLandingMovementState", 8, true}, Case{"Zovozizad", "FlightLandingMovementState", 8, true}})
	{
		SCOPED_TRACE(is.Hero);
		SceneObject& truck = Scenes::Current().Create("Truck");
		truck.SetLayer(Layers::Current().Find(LayerName::Environment));
		truck.SetPosition({0, 2, -20});
		// Centred at a height of 2 and 4 m tall, so its top is at 4. A Height of 25 thus starts
		// the fall at 29.
		truck.Add<BoxCollider>().Size = Vector3(12, 4, 40);
		IUnit& hero = SpawnHero(is.Hero, {0, 4, 0});
		Pass(0.2f);
		hero.Body().Transform().SetPosition({0, 4 + is.Height, -30});
		if (is.IsGliding)
			AttributesOf(hero).TryApply(UnitAttribute::GlidingInAir);
		// Goes frame by frame and stops at the first one of the landing, since the truck has to
		// vanish while the landing still lasts.
		for (int frame = 0; frame < 600 && Moves(hero) != is.Lands; ++frame)
			Pass(1.0f / 60);
		ASSERT_EQ(Moves(hero), is.Lands);
		truck.Destroy();
		// He has to notice that the ground is gone, fall the remaining four metres and land a
		// second time.
		Pass(4);
		EXPECT_TRUE(hero.State().IsOnGround());
		EXPECT_LT(hero.Body().Position().y, 0.1f);
		EXPECT_EQ(Moves(hero), "GroundedMovementState");
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(AirAndWallsTest, WhoGlidesGetsFarAndTurnsWithTheStick)
{
	IUnit& hero = SpawnHero("Vurever");
	Pass(0.2f);
	hero.Body().Transform().SetPosition({0, 12, -35});
	AttributesOf(hero).TryApply(UnitAttribute::GlidingInAir);
	Pass(1);
	EXPECT_EQ(Moves(hero), "FlightMovementState");
	EXPECT_EQ(Clip(hero), "SpreadWings");
	const Vector3 start = hero.Body().Position();
	Pass(1);
	const Vector3 way = hero.Body().Position() - start;
	EXPECT_GT(way.z, 5);
	// The height he loses is negative y, so this demands more than one metre forward for each
	// metre down.
	EXPECT_GT(way.z, -way.y) << "further than down";
	Pass(6);
	EXPECT_TRUE(hero.State().IsOnGround());
	EXPECT_EQ(Moves(hero), "GroundedMovementState");
	// Touching down must end the glide by itself, as nobody removes the attribute here.
	EXPECT_FALSE(AttributesOf(hero).Has(UnitAttribute::GlidingInAir));

	hero.Body().Transform().SetPosition({0, 25, -35});
	AttributesOf(hero).TryApply(UnitAttribute::GlidingInAir);
	Pass(1);
	// Compared with the speed before steering and not with zero, so that only the change made by
	// the stick counts.
	const float side = hero.Body().Velocity().x;
	Steer({1, 0});
	Pass(0.7f);
	EXPECT_GT(hero.Body().Velocity().x, side + 0.5f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, WhoHoversStaysInTheAir)
{
	IUnit& hero = SpawnHero("VuvaVor");
	Pass(0.2f);
	hero.Body().Transform().SetPosition({0, 10, -30});
	AttributesOf(hero).TryApply(UnitAttribute::FloatInAir);
	Pass(1);
	EXPECT_EQ(Moves(hero), "FloatInAirMovementState");
	const float height = hero.Body().Position().y;
	Steer({0, 1});
	Pass(1);
	EXPECT_NEAR(hero.Body().Position().y, height, 0.5f);
	// He began at -30, so he has covered more than two metres while keeping his height within half
	// a metre.
	EXPECT_GT(hero.Body().Position().z, -28);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, AWallIsRunUpThroughItsLampsAndLeftWhereItEnds)
{
	SceneObject& lamp = Scenes::Current().Create("Lamp");
	// Right in his way: the box reaches from -7.7 to -6.9 in x and he runs at -7.2, while its
	// height of 3.5 lies between his start and the top of the wall.
	lamp.SetPosition({-7.3f, 3.5f, -31});
	lamp.SetLayer(Layers::Current().Find(LayerName::EnvironmentDecor));
	lamp.Add<BoxCollider>().Size = Vector3{0.8f, 0.3f, 0.8f};
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	RunUpWall(hero);
	Steer({0, 1});
	float highest = 1, longestStep = 0;
	for (int frame = 0; frame < 120; ++frame)
	{
		Pass(1.0f / 60);
		// Measures how far one frame lifts him above his highest point so far. At 5 m/s a frame is
		// worth about 0.08 m, so a jump caused by the lamp would stand out against the limit of
		// 0.2.
		longestStep = std::max(longestStep, hero.Body().Position().y - highest);
		highest = std::max(highest, hero.Body().Position().y);
	}
	EXPECT_LT(longestStep, 0.2f) << "the lamp doesn't throw him";
	EXPECT_GT(highest, 5) << "as high as the wall";
	EXPECT_NE(Moves(hero), "WallRunningMovementState") << "there is no more of it";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, AShotOnAWallEndsInTheRunAndWingsTakeHimOff)
{
	IUnit& hero = SpawnHero("Vurever");
	Pass(0.2f);
	RunUpWall(hero);
	hero.Animator().SetTrigger("VureverRockets", 0);
	Pass(0.05f);
	// The shot's animation replaces the run for a while. About a second later the run has to be
	// back, without anything asking for it.
	EXPECT_NE(Clip(hero), "WallRun");
	Pass(1.2f);
	EXPECT_EQ(Clip(hero), "WallRun");
	Get<IInputManager>().Press("Dash");
	// Waits for up to a second, as the change to flight needn't happen in the frame of the button.
	for (int frame = 0; frame < 60 && Moves(hero) != "FlightMovementState"; ++frame)
		Pass(1.0f / 60);
	EXPECT_EQ(Moves(hero), "FlightMovementState");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, AJumpTakesEveryWallRunnerOffTheWall)
{
	// Once with the stick pushed towards the wall and once without, since the jump has to work
	// either way.
	for (const char* name : {"Korvex", "Zuveruzo", "Vurever", "Zovozizad"})
		for (const Vector2 stick : {Vector2(0, 1), Vector2(0, 0)})
		{
			SCOPED_TRACE(name);
			IUnit& hero = SpawnHero(name);
			Pass(0.2f);
			// Held down from before the run until he is on the wall. Neither this old press nor
			// its release may count as the jump that takes him off.
			Get<IInputManager>().Press("Jump");
			RunUpWall(hero);
			Steer(stick);
			Get<IInputManager>().Release("Jump");
			Pass(0.1f);
			EXPECT_EQ(Moves(hero), "WallRunningMovementState") << "only the next jump takes him off";
			const float wall = hero.Body().Position().x;
			Get<IInputManager>().Press("Jump");
			Pass(0.5f);
			Get<IInputManager>().Release("Jump");
			// The wall lies in the direction of negative x, so getting away from it makes x grow.
			EXPECT_GT(hero.Body().Position().x, wall + 1);
			EXPECT_NE(Moves(hero), "WallRunningMovementState");
			Steer({});
			Pass(3);
			EXPECT_EQ(Moves(hero), "GroundedMovementState");
			hero.Body().Destroy();
			Pass(0.1f);
		}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, AWallEndsNoMoveThatWasPaidFor)
{
	SceneObject& wall = Scenes::Current().Create("Wall");
	wall.SetLayer(Layers::Current().Find(LayerName::Environment));
	// The side facing him is at -26.5, one and a half metres ahead of him. It reaches from 0 to 20
	// in height, so it stands before him at both starting heights.
	wall.SetPosition({0, 10, -26});
	wall.Add<BoxCollider>().Size = Vector3{4, 20, 1};
	SpawnEnemy("Brute", {6, 0, 6});
	// Once from the ground and once from the air.
	for (float height : {0.0f, 6.0f})
	{
		SCOPED_TRACE(height);
		IUnit& hero = SpawnHero("Zuveruzo");
		Pass(0.2f);
		hero.Body().Transform().SetPosition({0, height, -28});
		IActiveSkill& rain = hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("ZuveruzoShieldRain"));
		rain.Use(ButtonState::Press, {});
		Steer({0, 1});
		// Either attribute counts, so the short beginning of a wall run is noticed as well.
		const auto isOnWall = [&] {
			return AttributesOf(hero).Has(UnitAttribute::BeginWallRunning) || AttributesOf(hero).Has(UnitAttribute::WallRunning);
		};
		int frames = 0;
		for (; rain.Status() == SkillStatus::Running && frames < 300; ++frames)
		{
			// The stick pushes him against the wall all the while, and the running skill alone
			// must keep him from taking to it. The frame number in the message shows when it
			// failed.
			EXPECT_FALSE(isOnWall()) << frames;
			Pass(1.0f / 60);
		}
		// Makes sure the skill ran for over half a second. If it ended at once, the loop above
		// would have checked next to nothing.
		EXPECT_GT(frames, 30);
		for (int frame = 0; frame < 60 && !isOnWall(); ++frame)
			Pass(1.0f / 60);
		EXPECT_TRUE(isOnWall()) << "as soon as he is done";
		Steer({});
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, WhoIsTornOffAWallFallsOn)
{
	IUnit& hero = SpawnHero("Ruved");
	Pass(0.2f);
	hero.Body().Transform().SetPosition({-7.2f, 4, -31}); // before the bakery
	hero.Body().SetForward({-1, 0, 0});
	const IActiveSkillsManager& skills = hero.CombatManager().ActiveSkills();
	// Nothing is pressed: being in the air before the wall has to start the hanging skill by
	// itself within a second.
	for (int frame = 0; frame < 60 && !skills.HasRunningSkill(); ++frame)
		Pass(1.0f / 60);
	ASSERT_TRUE(skills.HasRunningSkill());
	EXPECT_EQ(skills.RunningSkill()->Key(), "RuvedHang");
	hero.CombatManager().InterruptAll(); // as whoever takes him out of the player's hands does
	Pass(5);
	EXPECT_TRUE(hero.State().IsOnGround());
}

TEST_F(AirAndWallsTest, WhoStepsOffALedgeComesDownAndRunsOn)
{
	SceneObject& ledge = Scenes::Current().Create("Ledge");
	ledge.SetPosition({0, 4, -30});
	// This layer and the WebHandle make the ledge something to perch on. An object has one layer,
	// so a child with a box of the same size takes the Environment layer.
	ledge.SetLayer(Layers::Current().Find("WebInteraction"));
	ledge.Add<BoxCollider>().Size = Vector3{12, 8, 0.2f};
	ledge.Add<WebHandle>(&Game.Engine.Services());
	SceneObject& roof = Scenes::Current().Create("Roof", &ledge); // which carries him
	roof.SetLayer(Layers::Current().Find(LayerName::Environment));
	roof.Add<BoxCollider>().Size = Vector3{12, 8, 0.2f};
	for (const char* name : {"Korvex", "Ruved"})
	{
		SCOPED_TRACE(name);
		// The boxes are 8 m tall around a height of 4, so their top is at 8 and he starts just
		// above it.
		IUnit& hero = SpawnHero(name, {0, 8.05f, 0});
		Pass(0.2f);
		AttributesOf(hero).TryApply(UnitAttribute::OnPillar);
		Pass(0.5f);
		EXPECT_EQ(Moves(hero), "SittingOnPillarMovementState");
		Steer({0, 1});
		float fastest = 0;
		for (int frame = 0; frame < 180; ++frame)
		{
			Pass(1.0f / 60);
			if (!hero.State().IsOnGround())
				fastest = std::max(fastest, -hero.Body().Velocity().y);
		}
		EXPECT_NEAR(hero.Body().Position().y, 0, 0.2f);
		// At ordinary gravity a fall of 8 m ends at about 12.5 m/s, so 20 leaves room for a normal
		// fall but not for a push downwards.
		EXPECT_LT(fastest, 20) << "he falls, and isn't thrown";
		// The stick is still pushed, so after landing he must be running and not standing.
		EXPECT_GT(hero.Body().HorizontalVelocity().Length(), 1);
		Steer({});
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(AirAndWallsTest, WhoPerchesTurnsToWhereTheCameraLooks)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
	Get<ICameraManager>().SetCamera(CameraType::Game);
	AttributesOf(hero).TryApply(UnitAttribute::OnPillar);
	Pass(0.5f);
	EXPECT_EQ(Clip(hero), "SquatOnTop");
	// The two headings are 170 degrees apart, so he has to turn nearly all the way round for the
	// second.
	for (float heading : {130.0f, -60.0f})
	{
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({heading, 0.5f});
		Pass(3);
		const Vector2 look = Get<ICameraManager>().PlayerCamera()->Forward();
		// The camera's direction is flat, and its y is the world's z. He needn't match it exactly,
		// a deviation of up to about 45 degrees is allowed.
		EXPECT_LT(Angle(hero.Body().Forward(), Vector3{look.x, 0, look.y}), 46);
	}
	AttributesOf(hero).TryRemove(UnitAttribute::OnPillar);
	Steer({0, 1});
	Pass(0.5f);
	EXPECT_EQ(Clip(hero), "Run");
}

TEST_F(AirAndWallsTest, AJumpEndsAPerch)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	AttributesOf(hero).TryApply(UnitAttribute::OnPillar);
	Pass(0.3f);
	hero.CombatManager().ActiveSkills().Use(*Assets::Current().Get<ActiveSkillModel>("KorvexJump"));
	// No time has passed since the skill was used, so the perch has to end within that very call.
	EXPECT_FALSE(AttributesOf(hero).Has(UnitAttribute::OnPillar));
}

TEST_F(AirAndWallsTest, WhoPerchesStaysAndOthersGetUp)
{
	for (const auto& [name, perches] : {std::pair("Ruved", true), std::pair("Varu", false)})
	{
		SCOPED_TRACE(name);
		IUnit& hero = SpawnHero(name);
		Pass(0.2f);
		AttributesOf(hero).TryApply(UnitAttribute::OnPillar);
		Pass(1);
		// Varu loses the attribute by himself within the second, while Ruved keeps it until it is
		// taken from him below.
		EXPECT_EQ(AttributesOf(hero).Has(UnitAttribute::OnPillar), perches);
		AttributesOf(hero).TryRemove(UnitAttribute::OnPillar);
		Pass(0.2f);
		EXPECT_EQ(Moves(hero), "GroundedMovementState");
		hero.Body().Destroy();
		Pass(0.1f);
	}
}
