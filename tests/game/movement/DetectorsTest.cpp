/*
 * Tests what a hero's detectors find around him: walls to run along, edges, ceilings, areas that
 * react to his touch, and objects that enter or leave a sphere. Walls are boxes on the Environment
 * layer, placed relative to where the hero stands at that moment. Each gets a name of its own
 * where a test must tell which one was found. The last two tests run the hero towards or away from
 * an object, and there the running times decide what he reaches.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/IUnitDetectorArea.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/ITriggerCollisionDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

class Alarm : public Component, public IUnitDetectorArea
{
public:
	void UnitEntered(IUnit&) override { ++Touches; }
	void UnitEscaped(IUnit&) override {}

	int Touches = 0;

	DESCRIBED(Alarm)
};

struct DetectorsTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	const IObstaclesDetector& Detector = Hero.Detector();

	// Its middle is told from the hero's feet.
	SceneObject& AddWall(const Vector3& middle, const Vector3& size)
	{
		SceneObject& wall = Scenes::Current().Create("Wall");
		wall.SetLayer(Layers::Current().Find("Environment"));
		wall.SetPosition(Hero.Body().Position() + middle);
		wall.Add<BoxCollider>().Size = size;
		return wall;
	}

	static std::string NameOf(const IObstaclesDetector::Found& found)
	{
		return found ? found->Collider->Object().Name() : "nothing";
	}
};

} // namespace

DESCRIBE_DERIVED(Alarm, Component, Touches)

TEST_F(DetectorsTest, FindsTheWallThatAHeroWouldRunAlong)
{
	EXPECT_EQ(NameOf(Detector.IsAvailableWallRunning()), "nothing");
	AddWall({0.6f, 1, 0}, {0.2f, 2, 2}).SetName("Right");
	EXPECT_EQ(NameOf(Detector.IsAvailableWallRunning()), "Right");
	// Both walls are there now, each with its near face 0.5 from his middle, and the left one is
	// preferred.
	AddWall({-0.6f, 1, 0}, {0.2f, 2, 2}).SetName("Left");
	EXPECT_EQ(NameOf(Detector.IsAvailableWallRunning()), "Left");

	Hero.State().Attributes().TryApply(UnitAttribute::WallRunningJump);
	EXPECT_EQ(NameOf(Detector.IsAvailableWallRunning()), "nothing") << "only ahead, until the jump is over";
	// The side walls stay in place, so this result shows that they are passed over during the jump
	// and not merely gone.
	AddWall({0, 1, 0.6f}, {0.5f, 2, 0.2f}).SetName("Ahead");
	EXPECT_EQ(NameOf(Detector.IsAvailableWallRunning()), "Ahead");
	EXPECT_EQ(NameOf(Detector.HasWallForward()), "Ahead");
	EXPECT_EQ(NameOf(Detector.HasWallForwardForHanging()), "nothing") << "it ends below that";
}

TEST_F(DetectorsTest, FindsEdgesAndCeilings)
{
	const Vector3 center = Hero.Body().ColliderCenter();
	EXPECT_FALSE(Detector.HasCeiling(center, 3));
	AddWall({0, 3, 0}, {2, 0.2f, 2});
	EXPECT_TRUE(Detector.HasCeiling(center, 3));
	// The underside is at 3 - 0.1 = 2.9 above his feet, within a reach of 3 from the collider's
	// centre but not within 1.
	EXPECT_FALSE(Detector.HasCeiling(center, 1));

	EXPECT_EQ(NameOf(Detector.HasWallUnderBody()), "Road");
	EXPECT_EQ(NameOf(Detector.HasEdgeForwardWhileClimbing()), "Road");
	Hero.Body().Transform().SetPosition({8.1f, 5, -18}); // on the Workshop's roof, at its edge
	Hero.Body().SetForward(-Vector3::Right);
	EXPECT_EQ(NameOf(Detector.HasWallUnderBody()), "Workshop");
	EXPECT_EQ(NameOf(Detector.HasEdgeForwardWhileClimbing()), "nothing");
	// The shorter distance still meets the roof that the default one overshoots.
	EXPECT_EQ(NameOf(Detector.HasEdgeForwardWhileClimbing(0.05f)), "Workshop");
}

TEST_F(DetectorsTest, TellsAreasThatTheBodyTouchesThem)
{
	auto& alarm = AddWall({0, 1, 2}, {2, 2, 0.2f}).Add<Alarm>();
	// The near face is 1.9 ahead, too far for a tenth of a second but not for the full second that
	// follows.
	Run(Hero, {0, 1}, 0.1f);
	EXPECT_EQ(alarm.Touches, 0);
	Run(Hero, {0, 1}, 1);
	EXPECT_GT(alarm.Touches, 0);
}

TEST_F(DetectorsTest, ASphereTellsWhatComesAndGoes)
{
	std::vector<std::string> heard;
	ITriggerCollisionDetector& detector = AddTriggerDetector(Hero, "Surroundings").SetRadius(1.5f);
	// The returned handler outlives this call, so it copies the pointer to the text and refers
	// only to the list, which is declared before the subscriptions and destroyed after them. Other
	// objects may touch the sphere too, hence the check of the name.
	const auto note = [&](const char* what) {
		return [&heard, what](SceneObject& other) {
			if (other.Name() == "Crate")
				heard.emplace_back(what);
		};
	};
	const Subscription entered = detector.Entered().Subscribe(note("comes"));
	const Subscription left = detector.Left().Subscribe(note("goes"));

	Hero.State().Attributes().TryApply(UnitAttribute::WallRunningDisabled);
	SceneObject& crate = AddWall({0, 0.5f, 4}, {0.5f, 0.5f, 0.5f});
	crate.SetName("Crate");
	Pass(0.1f);
	EXPECT_TRUE(heard.empty());
	// The crate's near face is 3.75 ahead and the sphere reaches 1.5, so he has to cover about
	// 2.25 before it comes in.
	Run(Hero, {0, 1}, 0.7f);
	EXPECT_THAT(heard, testing::ElementsAre("comes"));
	Run(Hero, {0, -1}, 0.8f);
	EXPECT_THAT(heard, testing::ElementsAre("comes", "goes"));

	// Switched off while the crate is outside, so running back to it must add nothing to the two
	// entries.
	detector.SetActive(false);
	Run(Hero, {0, 1}, 0.8f);
	EXPECT_EQ(heard.size(), 2u);
	EXPECT_TRUE(Hero.State().IsOnGround()) << "the sphere is no ground, though it stands on a layer that is";
}
