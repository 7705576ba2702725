/*
 * Spawns links between two objects, runs the engine for some frames and checks how the line of a
 * link grows, follows its ends, shrinks and is used again.
 */
#include "engine/Engine.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/Scenes.h"
#include "game/units/VisualLinkConfig.h"
#include "game/units/links/VisualLinkService.h"

using namespace rooftop;

namespace {

struct VisualLinksTest : testing::Test
{
	VisualLinksTest()
	{
		To.SetPosition({4, 0, 0});
		// Three points are the two ends and a middle, which the amplitude lifts by 1: with ends at
		// z 0 and 8 it stands at (0, 1, 4).
		Config.LineCount = 3;
		Config.Amplitude = 1;
		Config.StartEffectDuration = 0.5f;
	}

	// Built before the members below, which ask for the current scene, and destroyed after them.
	Engine Run;
	VisualLinkService& Links = Scenes::Current().Create("Links").Add<VisualLinkService>();
	SceneObject& From = Scenes::Current().Create("From");
	SceneObject& To = Scenes::Current().Create("To");
	VisualLinkConfig Config;
};

} // namespace

TEST_F(VisualLinksTest, GrowFromOneToTheOtherAndFollowThem)
{
	const Ref<VisualLinkData> link = Links.Spawn(From, To, Config);
	const Curve& width = link->Line->WidthCurve;
	EXPECT_EQ(width.Evaluate(0.5f), 0);
	Run.Frames(20);
	EXPECT_EQ(width.Evaluate(0.2f), 1);
	EXPECT_EQ(width.Evaluate(0.9f), 0);
	Run.Frames(20);
	EXPECT_EQ(width.Evaluate(1), 1);

	To.SetPosition({0, 0, 8});
	Run.Frames(1);
	EXPECT_THAT(link->Line->Points, testing::ElementsAre(Vector3(0, 0, 0), Vector3(0, 1, 4), Vector3(0, 0, 8)));
}

TEST_F(VisualLinksTest, ShrinkBeforeTheyGoAndLeaveTheirLineToTheNext)
{
	const Ref<VisualLinkData> link = Links.Spawn(From, To, Config);
	const Ref<LineRenderer> line = link->Line;
	Run.Frames(60);
	Links.Despawn(link);
	// Despawning again, while the link shrinks or after it has gone, must change nothing: the next
	// Spawn still gets this line.
	Links.Despawn(link);
	Run.Frames(15);
	EXPECT_EQ(line->Points.size(), 3u);
	EXPECT_EQ(line->WidthCurve.Evaluate(0.9f), 0);
	Run.Frames(30);
	EXPECT_TRUE(line->Points.empty());
	Links.Despawn(link);
	EXPECT_EQ(Links.Spawn(From, To, Config)->Line, line);

	To.Destroy();
	Run.Frames(2);
	EXPECT_TRUE(line->Points.empty()) << "at once, without an end to lead to";
}
