/*
 * Checks how a hero finds a point for his web and how he moves while he hangs on it. The tests of
 * the search alter Config and call Find, which builds a new search each time, so a change counts
 * from the next call on. The tests of the rope step a Pendulum by hand, forces first and position
 * second, without any game frames. The last two let frames pass and go through the skill and the
 * scene component instead.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/SwingDebugSettings.h"
#include "game/skills/WebInteractionConfig.h"
#include "game/skills/swings/Pendulum.h"
#include "game/skills/swings/PendulumTest.h"
#include "game/skills/swings/WebSwingingSkillModel.h"
#include "game/skills/webs/SwingPointSearch.h"
#include "game/skills/webs/WebSwingVolumeProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/rendering/Gizmos.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// High above the street nothing is near but what the test puts there.
struct SwingsTest : UnitWorld
{
	// Walls are placed relative to this point, whereas the search answers in world coordinates, so
	// expectations add or subtract it.
	static constexpr Vector3 Sky{0, 200, 0};

	IUnit& Hero = SpawnHero("Korvex");
	WebInteractionConfig Config{.EnvironmentLayerMask = Layers::Current().Mask({"Environment"}), .SwingIdealWebLength = 20,
		.SwingMinimalWebLength = 6, .SwingIdealWebHorizontalAngle = 45, .SwingIdealWebVerticalAngle = 80, .SwingRaysCount = 4,
		.UseMovementJoystickDirection = true, .JoystickDirectionMaxAngle = 45, .WallDetectionSphereCastRadius = 3,
		.WallDetectionSphereCastDistance = 12};

	SwingsTest() { Hero.Body().Transform().SetPosition(Sky); }

	// The place is the wall's centre, so a face lies half the size nearer: a wall of the default
	// size at x = 10 is met at x = 9.
	static SceneObject& AddWall(const Vector3& place, const Vector3& size = {2, 60, 60})
	{
		SceneObject& wall = Scenes::Current().Create("Wall");
		wall.SetPosition(Sky + place);
		wall.SetLayer(Layers::Current().Find("Environment"));
		wall.Add<BoxCollider>().Size = size;
		return wall;
	}

	// Empty when no point is found; the tests dereference the result directly where they count on
	// one.
	std::optional<WebSwingPoint> Find(WebSwingHand preferred, Vector2 stick = {})
	{
		return SwingPointSearch(Config).Find(Hero.Body(), Vector3::Forward, preferred, stick);
	}
};

} // namespace

TEST_F(SwingsTest, AWebHangsOnWhatIsAheadAndAboveByTheHandThatReachesIt)
{
	using enum WebSwingHand;
	EXPECT_FALSE(Find(Right)) << "there is nothing";
	SceneObject& right = AddWall({10, 0, 10});
	// The left hand is preferred, but the only wall stands on the right, and what can be reached
	// wins over the preference.
	EXPECT_EQ(Find(Left)->Hand, Right);
	EXPECT_GT(Find(Left)->Position.y, Sky.y + 5);
	EXPECT_NEAR(Find(Left)->Position.x, 9, 0.01f);

	AddWall({-10, 0, 10});
	EXPECT_EQ(Find(Left)->Hand, Right) << "just as far, and he wants it no more than that";
	// The walls stand as mirror images, so neither is nearer. Only with some tolerance in distance
	// does the preferred hand decide.
	Config.SwingTolerantHandDistance = 1;
	EXPECT_EQ(Find(Left)->Hand, Left);
	EXPECT_EQ(Find(Right)->Hand, Right);
	Config.SwingMinimalWebLength = 40;
	EXPECT_FALSE(Find(Right)) << "too near";

	Config.AlwaysUseIdealSwingingPoint = true;
	right.Destroy();
	// A web of 20 at 45 degrees goes 14.14 ahead and 14.14 up, counted from the top of the hero's
	// height. The minimal length is still 40 here and does not rule this point out.
	const Vector3 ideal = Find(Right)->Position - Sky;
	EXPECT_NEAR(ideal.y, Hero.Body().Height() + 14.14f, 0.01f);
	EXPECT_NEAR(ideal.z, 14.14f, 0.01f);
	// A stick to the side asks for 90 degrees but gets 45, and 14.14 ahead turned by 45 degrees
	// leaves 10 to the side. The next one points backwards and is held to 45 on the other side.
	EXPECT_NEAR(Find(Right, {1, 0})->Position.x, 10, 0.01f) << "the stick leads aside, by 45 degrees at most";
	EXPECT_NEAR(Find(Right, {-1, -1})->Position.x, -10, 0.01f);
}

TEST_F(SwingsTest, WhereNothingIsTheSceneMayLetHimSwingAllTheSame)
{
	Config.IsIdealSwingingPointFallbackEnabled = true;
	EXPECT_FALSE(Find(WebSwingHand::Left));
	// Clears away the volumes that the scene brings along, so that only the one built below can
	// make the difference.
	for (SceneObject* street : Scenes::Current().FindAllTagged(ObjectTag("WebSwingVolume")))
		street->Destroy();
	Pass(0.1f);

	SceneObject& volume = Scenes::Current().Create("Volume");
	// Kept inactive while it is put together, so the provider first becomes active with its tag
	// and its child box in place.
	volume.SetActive(false);
	volume.SetTag(ObjectTag("WebSwingVolume"));
	SceneObject& box = AddWall({0, 15, 15}, {10, 20, 20});
	// The search looks for walls on the Environment layer alone, so the box is no wall to it and
	// the point found must be the ideal one.
	box.SetLayer(Layers::Current().Find("Ignore Raycast"));
	box.SetParent(&volume);
	auto& provider = volume.Add<WebSwingVolumeProvider>();
	volume.SetActive(true);
	Pass(0.1f);
	ASSERT_TRUE(Find(WebSwingHand::Left));
	EXPECT_NEAR(Find(WebSwingHand::Left)->Position.z - Hero.Body().Position().z, 14.14f, 0.01f);
	// The centre is 15 above Sky and the box 20 high, so its top is at 25. Sky itself lies
	// outside, as the box only begins at z = 5, and yields a plain 0.
	EXPECT_EQ(provider.GetMaxHeight(Sky + Vector3(0, 15, 15)), Sky.y + 25);
	EXPECT_EQ(provider.GetMaxHeight(Sky), 0);
}

TEST_F(SwingsTest, ARopeHoldsWhoeverHangsOnIt)
{
	WebSwingingSkillModel model;
	model.VelocityLimit = 20;
	model.RopeLenghtChangeSpeed = 5;
	model.TensionPowerPattern = {{0, 1}};
	const SwingDebugSettings switches;
	Hero.Body().SetVelocity({0, 0, 10});
	// The anchor is 10 ahead and 10 above, which makes a rope of 14.14. The 14.2 allowed in the
	// loop leaves it next to no stretch.
	Pendulum pendulum(Hero, Sky + Vector3(0, 10, 10), model, switches);
	EXPECT_LT(pendulum.Angle(), 0) << "he comes down";
	float fastest = 0, lowest = Sky.y;
	for (float time = 0; time < 1; time += 0.01f)
	{
		pendulum.CalculateForces(0.01f, {});
		pendulum.UpdatePosition(0.01f, Vector3::Forward, {});
		fastest = std::max(fastest, Hero.Body().Velocity().Length());
		lowest = std::min(lowest, Hero.Body().Position().y);
		ASSERT_LE(Distance(Hero.Body().Position(), Sky + Vector3(0, 10, 10)), 14.2f);
	}
	// The limit is 20; one more is granted for the effect of single steps.
	EXPECT_LE(fastest, 21);
	EXPECT_LT(lowest, Sky.y - 2);
	EXPECT_GT(pendulum.Angle(), 0) << "and rises again";
}

TEST_F(SwingsTest, WhoeverIsHeldUpByAHouseSwingsOnFromItsCorner)
{
	WebSwingingSkillModel model;
	model.VelocityLimit = 20;
	model.TensionPowerPattern = {{0, 1}};
	const SwingDebugSettings switches{.ApplyBuildingForce = false};
	// Its near face is at x = 1 and it ends at z = 8. The sideways speed of 8 therefore presses
	// him against it until he has passed that corner.
	AddWall({3, 0, 0}, {4, 60, 16});
	Hero.Body().SetVelocity({8, 0, 12});
	Pendulum pendulum(Hero, Sky + Vector3(10, 20, 20), model, switches);
	for (float time = 0; time < 1.5f; time += 0.01f)
	{
		const Vector3 before = Hero.Body().Position();
		pendulum.CalculateForces(0.01f, {});
		pendulum.UpdatePosition(0.01f, Vector3::Forward, {});
		// At the limit of 20 a step of 0.01 covers 0.2, so 0.3 would mean that he was thrown off
		// the wall or moved by a jump.
		ASSERT_LT(Distance(before, Hero.Body().Position()), 0.3f) << time;
	}
	EXPECT_GT(Hero.Body().Position().z, Sky.z + 8) << "he has come past it";
}

TEST_F(SwingsTest, HisWayCanBeDrawn)
{
	AddWall({10, 0, 10});
	Get<SwingDebugSettings>() = {.DrawPathTrail = true, .PathTrailDuration = 0.5f};
	Hero.CombatManager().ActiveSkills().Get("KorvexWebSwing")->Use(ButtonState::Hold, {});
	Pass(1);
	const std::vector<Gizmos::Line>& trail = Gizmos::Current().Lines();
	ASSERT_FALSE(trail.empty());
	// The last line in the list has to begin close to where he is now, so the trail keeps up with
	// him.
	EXPECT_LT(Distance(trail.back().Points[0], Hero.Body().Position()), 1);
}

TEST_F(SwingsTest, ABobSwingsByItself)
{
	SceneObject& pivot = AddWall({0, 2, 0}, Vector3::One * 0.1f);
	SceneObject& bob = AddWall({0, 0, 0}, Vector3::One * 0.1f);
	SceneObject& rig = Scenes::Current().Create("Rig");
	// Inactive until its fields are set; the five seconds below must not move the bob.
	rig.SetActive(false);
	auto& test = rig.Add<PendulumTest>();
	test.Pivot = pivot;
	test.Bob = bob;
	test.BeginForce = 3;
	Pass(5); // before it starts
	rig.SetActive(true);
	Pass(0.1f);
	// A start of 3 for 0.1 seconds gives 0.3.
	EXPECT_NEAR(bob.Position().z, 0.3f, 0.06f);
	float highest = 0;
	for (int frame = 0; frame < 60; ++frame)
	{
		Pass(1.0f / 60);
		highest = std::max(highest, bob.Position().y - Sky.y);
		ASSERT_LE(Distance(bob.Position(), pivot.Position()), 2.001f);
	}
	// Speed 3 carries it up by 3² / (2 · 9.81), about 0.46.
	EXPECT_NEAR(highest, 0.46f, 0.1f) << "as high as its speed takes it";
	test.ResetPendulumPosition();
	EXPECT_EQ(bob.Position(), Sky);
}
