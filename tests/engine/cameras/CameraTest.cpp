/*
 * Checks a camera's conversions between world and picture, the search for the main camera, and the
 * order in which draw lists are drawn. The tests share a fixture with one camera and a screen of
 * 200 x 100 pixels. Draw lists show their effect only after a frame has run.
 */
#include "engine/cameras/Camera.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

namespace {

struct CameraTest : testing::Test
{
	Context Fresh;
	SceneObject& Eye = Scenes::Current().Create("Eye");
	Camera& View = Eye.Add<Camera>();

	CameraTest()
	{
		Screen::Current().Width = 200;
		Screen::Current().Height = 100;
		View.FieldOfView = 90;
	}
};

MATCHER_P(Near, expected, "") { return Distance(arg, expected) < 1e-3f; }

} // namespace

TEST_F(CameraTest, KnowsWhereThingsAreInItsPicture)
{
	Eye.Place({0, 5, 0}, Quaternion::FromAxis(Vector3::Up, 90)); // looks to the right

	EXPECT_THAT(View.WorldToScreen({10, 5, 0}), Near(Vector3(100, 50, 10))) << "straight ahead";
	EXPECT_THAT(View.WorldToScreen({10, 15, 0}), Near(Vector3(100, 100, 10))) << "at the upper edge";
	// With 90 degrees from bottom to top, the picture reaches 10 units up at a distance of 10, and
	// twice that sideways, as the screen is twice as wide as high. So 20 units are the edge, and
	// the right is -z when looking along +x.
	EXPECT_THAT(View.WorldToScreen({10, 5, -20}), Near(Vector3(200, 50, 10))) << "at the right edge";
	EXPECT_THAT(View.WorldToViewport({10, 5, 20}), Near(Vector3(0, 0.5f, 10)));
	EXPECT_LT(View.WorldToScreen({-10, 5, 0}).z, 0) << "behind it";
	EXPECT_THAT(View.ScreenToWorld({200, 100, 10}), Near(Vector3(10, 15, -20)));
	// The camera's own place has no distance to divide by.
	EXPECT_TRUE(std::isfinite(View.WorldToScreen(Eye.Position()).x));

	View.Target = std::make_shared<RenderTexture>(50, 50);
	EXPECT_THAT(View.WorldToScreen({10, 15, -10}), Near(Vector3(50, 50, 10))) << "pixels of the texture";
}

TEST_F(CameraTest, TheMainCameraIsAnEnabledOne)
{
	EXPECT_EQ(Camera::FindMain(), nullptr);
	View.IsMain = true;
	EXPECT_EQ(Camera::FindMain(), &View);
	View.SetEnabled(false);
	EXPECT_EQ(Camera::FindMain(), nullptr);
}

TEST_F(CameraTest, DrawsListsAtTheirEventUntilTheyAreRemoved)
{
	auto shield = std::make_shared<Material>();
	auto& body = Scenes::Current().Create("Body").Add<SkinnedMeshRenderer>();
	auto late = std::make_shared<DrawList>(DrawList{{body, 1, shield}});
	auto early = std::make_shared<DrawList>(DrawList{{body, 0, shield}});
	View.AddDrawList(DrawEvent::AfterTransparents, late);
	View.AddDrawList(DrawEvent::AfterOpaques, early);
	// The later event was added first, so the order must come from the events.
	FrameLoop::Current().RunFrame(0.1f);
	ASSERT_EQ(View.Drawn().size(), 2u);
	EXPECT_EQ(View.Drawn()[0].SubMesh, 0);
	EXPECT_EQ(View.Drawn()[1].SubMesh, 1);

	View.RemoveDrawList(DrawEvent::AfterOpaques, early);
	// Drawn() tells of the last frame alone, or the count would grow.
	FrameLoop::Current().RunFrame(0.1f);
	EXPECT_EQ(View.Drawn().size(), 1u);
}
