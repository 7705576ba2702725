/*
 * Follows a hero with the side view camera and checks where he and others appear in its picture.
 * The fixture instantiates the authored camera, sets the hero as its target and gives it a second
 * to settle. Tests then shift units by hand and read the camera's position, its visible area and
 * its zoom. The last test uses the visible area to bring an enemy back from outside.
 */
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/CameraZoomController.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/sideview/CameraFollow.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/steps/MotionStates.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

// The street as content/cameras/SideViewCamera.json shows it.

using namespace rooftop;

namespace {

struct SideViewTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	CameraFollow& Follow = Scenes::Current().Instantiate(
		*Assets::Current().Get<CameraFollow>("SideViewCamera"), {.Services = &Game.Engine.Services()});
	const SceneObject& View = Follow.Object();

	SideViewTest()
	{
		Follow.SetUnitTarget(Hero);
		Pass(1);
	}

	Vector3 Seen(const IUnit& unit) const { return View.Find<Camera>()->WorldToViewport(unit.Body().ColliderCenter()); }
	void Put(IUnit& unit, const Vector3& way) { unit.Body().Transform().SetPosition(unit.Body().Position() + way); }
};

} // namespace

TEST_F(SideViewTest, KeepsTheHeroWithinItsZones)
{
	EXPECT_NEAR(Seen(Hero).x, 0.5f, 0.06f);
	EXPECT_NEAR(Seen(Hero).z, 9, 0.5f);
	// A copy of the settled position, to compare with after the hero has moved.
	const Vector3 place = View.Position();
	const Rect& seen = Follow.AreaBounds();
	EXPECT_NEAR(seen.x + seen.width / 2, place.x, 0.01f);
	EXPECT_TRUE(seen.y < Hero.Body().Position().y && Hero.Body().Position().y + 2 < seen.y + seen.height);
	Put(Hero, {0.1f, 0, 0});
	Pass(0.2f);
	// Exact equality is meant: inside the dead zone the camera does not move at all.
	EXPECT_EQ(View.Position().x, place.x) << "still in the dead zone";

	Put(Hero, {30, 0, 0});
	Pass(0.5f);
	// During the chase he may be anywhere from 0.18 to 0.82 of the width, and then returns to the
	// middle.
	EXPECT_NEAR(Seen(Hero).x, 0.5f, 0.32f) << "it catches up, without a limit to either side";
	Pass(5);
	EXPECT_NEAR(Seen(Hero).x, 0.5f, 0.06f);
}

TEST_F(SideViewTest, FramesTheFightAndZoomsForAMoment)
{
	IUnit& thug = SpawnEnemy("Thug", {4, 0, 0});
	Pass(4);
	// A fight brings its own zone settings, and this width shows that they are in use.
	EXPECT_EQ(Follow.ZoneSettings().DeadZoneWidth, 0.2f);
	EXPECT_TRUE(Seen(thug).x > 0 && Seen(thug).x < 1);

	const float distance = View.Position().z;
	auto& zoom = Get<ICameraManager>().MainCamera()->Object().Add<CameraZoomController>(); // where heroes look for it
	zoom.FollowCamera = Follow;
	Get<ICameraManager>().Zoom({.Duration = 1, .Zoom = -4, .PlayerInFocus = true, .ZoomCurve = {{0, 1}, {1, 1}}});
	Pass(0.5f);
	// A zoom without duration is ignored and must not replace the one that is running.
	zoom.Zoom({.Duration = 0, .Zoom = 9}); // nothing, and the running one goes on
	EXPECT_TRUE(Follow.ZoomToPlayer);
	EXPECT_LT(View.Position().z, distance - 2);
	// Together with the wait above this makes 1.1 s, just past the zoom's one second, after which
	// focus and zoom are reset.
	Pass(0.6f);
	EXPECT_FALSE(Follow.ZoomToPlayer);
	EXPECT_EQ(Follow.Zoom, 0);
}

TEST_F(SideViewTest, WhoIsOutsideThePictureWalksBackIntoIt)
{
	Follow.CameraSideOffset = 4;
	Put(Hero, {-6, 0, 0});
	Pass(3);
	// A copy, so the edge stays put while the enemy walks, even if the camera moves.
	const Rect seen = Follow.AreaBounds();
	const float edge = seen.x + seen.width;
	IUnit& thug = SpawnEnemy("Thug", {edge + 3, 0, 0});
	Run(thug, {}, 0.1f); // nobody else moves him
	const auto way = std::make_shared<MoveToCameraState>(thug, [seen] { return seen; }, MoveToCameraSettings{.ViewOffset = 0.5f});
	Flows flows;
	const Task<> walk = flows.Start(way->Play());
	// The walk advances with the frames passed here. After 240 of them, four seconds, the loop
	// gives up.
	for (int frame = 0; frame < 240 && walk.IsPending(); ++frame)
		Pass(1.0f / 60);
	way->Exit();
	// He started 3 m beyond the edge and stops about the ViewOffset of 0.5 from it.
	EXPECT_NEAR(thug.Body().Position().x, edge + 0.5f, 0.3f);
}
