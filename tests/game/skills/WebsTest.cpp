/*
 * Checks webs as lines that are drawn, as a grip on enemies and their weapons, and as a way to
 * reach a place. The fixture spawns the hero, lets the game camera follow and waits a second,
 * while its helpers put anchors and handles into the current scene. A web comes from the spawner
 * as a Ref that turns false once the web is gone, so a test can keep it beyond the web's end. What
 * a line looks like is read from the LineRenderer found in the scene, after time has passed or a
 * timeline was evaluated.
 */
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/timeline/TimelinePlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/FindAhead.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponPreset.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/MathWebConfig.h"
#include "game/skills/traversal/WallWebJumpSkills.h"
#include "game/skills/webs/AbstractWebSkill.h"
#include "game/skills/webs/PulledUnit.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct WebsTest : UnitWorld
{
	// A member initialiser runs before the constructor's body, so he is already there when the
	// camera is set up.
	IUnit& Hero = SpawnHero("Korvex");

	WebsTest()
	{
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Pass(1);
	}

	static SceneObject& Mark(const Vector3& place)
	{
		SceneObject& mark = Scenes::Current().Create("Mark");
		mark.SetPosition(place);
		return mark;
	}

	// The handle can be zipped to at once. Its layer decides which searches see it, so a test that
	// looks on another layer has to change it afterwards.
	static WebHandle& AddHandle(const Vector3& place, Container& services)
	{
		SceneObject& object = Mark(place);
		object.SetLayer(Layers::Current().Find("WebInteraction"));
		object.Add<SphereCollider>().Radius = 0.5f;
		auto& handle = object.Add<WebHandle>(&services);
		handle.IsAvailableForZipping = true;
		return handle;
	}

	// How far the line is from a straight one, at most.
	static float WaveOf(const LineRenderer& line)
	{
		// Each point's offset from the start is projected onto the plane across the line's way,
		// which leaves only its sideways part. For a line from (0, 2, 0) to (0, 2, 20) a point at
		// (0.3, 2, 5) gives 0.3. The line must have points, since front and back are read
		// unchecked.
		const Vector3 start = line.Points.front(), way = line.Points.back() - start;
		float widest = 0;
		for (const Vector3& point : line.Points)
			widest = std::max(widest, ProjectOnPlane(point - start, way).Length());
		return widest;
	}
};

} // namespace

TEST_F(WebsTest, ALineFliesWavesSettlesAndFades)
{
	SceneObject& from = Mark({0, 2, 0});
	SceneObject& to = Mark({0, 2, 20});
	const Ref<IWebRenderer> web = Get<IWebSpawner>().Spawn();
	std::vector<std::string> told;
	const Subscription grown = web->OnSpawnComplete().Subscribe([&] { told.push_back("sticks"); });
	const Subscription gone = web->OnDestroyed().Subscribe([&] { told.push_back("is gone"); });
	web->Shoot(from, to);
	const auto& line = *Scenes::Current().Find<LineRenderer>();
	// After 0.1 s the tip has covered more than 5 but less than 18 of the 20 units and nothing has
	// been told yet. Half a second later the line sticks, is straight and has its full colour.
	Pass(0.1f);
	EXPECT_THAT(told, IsEmpty());
	EXPECT_GT(line.Points.back().z, 5);
	EXPECT_LT(line.Points.back().z, 18);
	EXPECT_GT(WaveOf(line), 0.1f);
	Pass(0.5f);
	EXPECT_THAT(told, testing::ElementsAre("sticks"));
	EXPECT_LT(WaveOf(line), 0.01f);
	EXPECT_EQ(line.StartColor.a, 1);

	to.Destroy(); // it stays where it stuck
	Pass(0.1f);
	EXPECT_GT(line.Points.back().z, 18);
	web->Despawn(true, false);
	// The web goes gradually: 0.2 s later the line is paler and its near end has sunk below y = 2,
	// where it began. The Ref turns false and the second event comes only afterwards.
	Pass(0.2f);
	EXPECT_LT(line.StartColor.a, 1);
	EXPECT_LT(line.Points.front().y, 2);
	Pass(1);
	EXPECT_FALSE(web);
	EXPECT_THAT(told, testing::ElementsAre("sticks", "is gone"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebsTest, OneThatFallsWavesAsItCameAndStaysWhereItWas)
{
	const auto still = std::make_shared<MathWebData>();
	still->PointsDensity = 4;
	still->WaveFrequency = 2;
	// A curve with a single key has the same value throughout, so none of these three factors
	// changes over time.
	still->SpawnFadeFactor = still->WaveFrequencyFadeFactor = still->WaveVerticalAmplitudeFadeFactor = Curve{CurveKey{0, 1}};
	// Differs from the other data only in its amplitude. If the falling line took up the data
	// meant for its end, WaveOf would show it at once.
	const auto wild = std::make_shared<MathWebData>(*still);
	wild->WaveAmplitude = {3, 3};
	const Ref<IWebRenderer> web = Get<IWebSpawner>().Spawn({.Spawn = still, .Destroy = wild});
	web->Shoot(Mark({0, 2, 0}), Mark({0, 2, 20}));
	const auto& line = *Scenes::Current().Find<LineRenderer>();
	Pass(0.1f);
	web->Destroy(1);
	// Comes after Destroy and must have no effect. If the line still followed its target, its end
	// would move towards z = 0 and not stay beyond 18.
	web->SetTargetConstraint(Mark({20, 2, 0}));
	Pass(0.1f);
	EXPECT_GT(line.Points.back().z, 18);
	EXPECT_LT(WaveOf(line), 0.01f);
}

TEST_F(WebsTest, ASplashShowsWhereTheLineEnds)
{
	const Ref<IWebRenderer> web = Get<IWebSpawner>().Spawn();
	web->Shoot(Mark({0, 2, 0}), Mark({0, 2, 20}));
	const auto& line = *Scenes::Current().Find<LineRenderer>();
	const SceneObject& cone = *line.Object().FindChild("Cone");
	const SceneObject& splash = *cone.FindChild("Splash");
	EXPECT_FALSE(cone.IsActive());
	Pass(0.6f);
	EXPECT_TRUE(cone.IsActive());
	EXPECT_LT((splash.LocalRotation() * Vector3::Up).y, 0.9f) << "it turns while it spreads";
	// The cone sits 0.15 before the anchor at z = 20, on the side the line comes from.
	EXPECT_NEAR(cone.Position().z, 20 - 0.15f, 0.01f);
	const float size = cone.LocalScale().x;
	web->Destroy(0.5f);
	// Looked at shortly before the 0.5 s are over, while the cone is still there to be measured
	// and has already shrunk.
	Pass(0.4f);
	EXPECT_LT(cone.LocalScale().x, size);
}

TEST_F(WebsTest, ATimelineDrawsAWebBetweenItsAnchors)
{
	SceneObject& scene = Scenes::Current().Instantiate(*Assets::Current().Get<SceneObject>("StrangerLeaves"),
		{.Position = Vector3(0, 0, -30), .Services = &Game.Engine.Services()});
	auto& player = *scene.Find<TimelinePlayer>();
	const auto& line = *scene.FindChild("Web")->Find<LineRenderer>();
	// Jumps to a moment of the timeline and evaluates it, then measures from end to end. A line
	// that is fully transparent or has no points counts as 0, and asking for the points first
	// keeps front and back from being called on an empty list.
	const auto lengthAt = [&](double time) {
		player.SetTime(time);
		player.Evaluate();
		return line.StartColor.a > 0 && !line.Points.empty() ? Distance(line.Points.front(), line.Points.back()) : 0;
	};
	player.Play();
	EXPECT_EQ(lengthAt(0.5), 0);
	const float half = lengthAt(0.95), whole = lengthAt(1.5);
	EXPECT_GT(half, 3);
	EXPECT_GT(whole, half * 1.5f);
	// Read before the next call, because the line shows only the moment evaluated last, here 1.5
	// s. At 2.8 s it must be as long as before but paler, so it fades and doesn't draw back.
	const float alpha = line.StartColor.a;
	EXPECT_NEAR(lengthAt(2.8), whole, 0.5f);
	EXPECT_LT(line.StartColor.a, alpha);
	EXPECT_EQ(lengthAt(3), 0);
}

TEST_F(WebsTest, AWebLetsGoWhenItSticksAndSomebodyIsDrawnNear)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 8});
	Pass(0.1f);
	const Ref<IWebRenderer> web =
		ShootWeb(Get<IWebSpawner>(), Hero, HumanBone::RightHand, *thug.Skin().GetBone(HumanBone::Chest), 0.2f);
	ASSERT_TRUE(web);
	PulledUnit pulled;
	// The pull lasts 0.3 s and is looked at after 0.1 s and again after 0.4 s. Root motion has to
	// be off while he is drawn and must be given back at the end, when the colliders are about 0.6
	// apart.
	pulled.Pull(Hero, thug, 0.3f);
	Pass(0.1f);
	EXPECT_TRUE(thug.Movement().DisableRootMotion());
	Pass(0.3f);
	EXPECT_NEAR(DistanceBetweenColliders(Hero, thug), 0.6f, 0.1f);
	EXPECT_FALSE(thug.Movement().DisableRootMotion());
	Pass(1);
	EXPECT_FALSE(web);

	pulled.Pull(Hero, thug, 0.3f);
	// The second pull loses its unit before it is over. It has to end by itself and without
	// complaints.
	thug.Body().Destroy();
	Pass(0.4f);
	EXPECT_FALSE(pulled.IsUnderWay());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebsTest, WhoeverIsCaughtIsWrappedInWebUntilTheAttackEnds)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 6});
	Pass(0.5f);
	const SceneObject& wrap = thug.Skin().GetElementContainer(AvatarMeshElement::Web)->Elements[0]->Object();
	EXPECT_FALSE(wrap.IsActive());
	IActiveSkillsManager& skills = Hero.CombatManager().ActiveSkills();
	IActiveSkill& shot = skills.Add(Assets::Current().Get<ActiveSkillModel>("KorvexWebLauncher"));
	IActiveSkill& thrown = skills.Add(Assets::Current().Get<ActiveSkillModel>("KorvexWebThrow"));
	ASSERT_TRUE(shot.IsAvailable("Skill", ButtonState::Hold));
	shot.Use(ButtonState::Hold, {});
	// Nobody uses the throw here; the shot has to lead to it. It gets 120 frames, which is two
	// seconds, and the assertion below fails if it didn't start or ended too soon.
	for (int frame = 0; frame < 120 && thrown.Status() != SkillStatus::Running; ++frame)
		Pass(1.0f / 60);
	Pass(0.5f);
	ASSERT_EQ(thrown.Status(), SkillStatus::Running);
	EXPECT_TRUE(wrap.IsActive());
	// Nothing interrupts the throw, so it must end on its own within this time and take the
	// wrapping with it.
	Pass(5);
	EXPECT_NE(thrown.Status(), SkillStatus::Running);
	EXPECT_FALSE(wrap.IsActive());
}

TEST_F(WebsTest, OnlyTakeWeaponsThatTheirOwnerWouldKeep)
{
	const IUnit& thug = SpawnEnemy("ThugBat", {0, 0, 6});
	Pass(0.5f);
	IActiveSkill& thrown = Hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("KorvexWeaponThrow"));
	EXPECT_TRUE(thrown.IsAvailable("WebAttack", ButtonState::Hold));
	// Nothing but the thug's weapon changes between the two checks, so it alone decides whether
	// the skill is available.
	thug.Weapons().EquipWeapon(Assets::Current().Get<WeaponPreset>("Stone"));
	EXPECT_FALSE(thrown.IsAvailable("WebAttack", ButtonState::Hold)) << "it is gone with his attack";
}

TEST_F(WebsTest, FindsThingsOfAKindBetweenTwoDistances)
{
	const Vector3 eye = Hero.Body().Position() + Vector3::Up;
	const auto find = [&](Vector2 distances) {
		return FindComponentsAhead<WebHandle>(eye, Vector3::Forward, distances, "DestroyableObject").size();
	};
	// The spheres have a radius of 0.5, so they cover 3.5 to 4.5 and 8.5 to 9.5. The range from 1
	// to 6 meets one, 1 to 10 meets both, 5 to 8 falls into the gap between them, and a range
	// without length finds nothing.
	for (const float distance : {4.0f, 9.0f})
		AddHandle(eye + Vector3::Forward * distance, Game.Engine.Services())
			.Object().SetLayer(Layers::Current().Find("DestroyableObject"));
	EXPECT_EQ(find({1, 6}), 1u);
	EXPECT_EQ(find({1, 10}), 2u);
	EXPECT_EQ(find({5, 8}), 0u);
	EXPECT_EQ(find({0, 0}), 0u);
}

TEST_F(WebsTest, TheHeroAimsAtWhatLiesAhead)
{
	auto& places = Get<IWebPositionProvider>();
	Get<ICameraManager>().PlayerCamera()->SetAxisRotations({0, 0}); // up, over the street
	Pass(1);
	// Switched on once the camera has come to rest. Without any handle in view there must be no
	// zip point, which makes the later finds meaningful.
	Get<IWebHandlesScanner>().Enable();
	Pass(0.1f);
	EXPECT_FALSE(places.HasZipPoint());
	const Vector3 eye = Hero.Body().Position() + Vector3::Up * 2;
	const Vector3 look = Get<ICameraManager>().MainCamera()->Object().Forward();
	const Vector3 right = Get<ICameraManager>().MainCamera()->Object().Right();
	// Is 3 to the right and 4 up, so about 5 off the line of sight. The handle added next is only
	// 3 off it at the same 20 ahead, and must take its place.
	WebHandle& aside = AddHandle(eye + look * 20 + right * 3 + Vector3::Up * 4, Game.Engine.Services());
	Pass(0.1f);
	ASSERT_TRUE(places.HasZipPoint());
	EXPECT_EQ(places.CurrentZipPoint().Handle.Get(), &aside);
	WebHandle& ahead = AddHandle(eye + look * 20 + Vector3::Up * 3, Game.Engine.Services());
	Pass(0.1f);
	EXPECT_EQ(places.CurrentZipPoint().Handle.Get(), &ahead) << "it is nearer to where he looks";

	// Stands halfway to both handles and is 30 wide and high, so it covers the way to either of
	// them.
	SceneObject& wall = Mark(eye + look * 10);
	wall.SetLayer(Layers::Current().Find("Environment"));
	wall.Add<BoxCollider>().Size = Vector3(30, 30, 1);
	Pass(0.1f);
	EXPECT_FALSE(places.HasZipPoint()) << "no web gets through";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebsTest, TwoWebsTakeHimUpTheWall)
{
	auto climb = std::make_shared<WallRunningSimplyJumpWebSkillModel>();
	climb->Key = "WebClimb";
	climb->MinimalYSpeed = 4;
	auto roof = std::make_shared<WallRunningWebJumpSkillModel>();
	roof->Key = "WebOntoRoof";
	roof->MinimalYSpeed = 4;
	roof->PushToRoofForce = 6;
	roof->ResetForwardDuration = 0.2f;
	IUnitAttributesState& attributes = Hero.State().Attributes();
	IActiveSkillsManager& skills = Hero.CombatManager().ActiveSkills();
	// Set in front of the wall and turned towards it; the normal given to the skills points the
	// opposite way, out of the wall.
	Hero.Body().Transform().SetPosition({-7.5f, 2, -31}); // before the bakery, which is 6 m high
	Hero.Body().SetForward({-1, 0, 0});

	SkillParameters goal;
	goal.Point = Vector3(-7.5f, 4.5f, -31);
	goal.Normal = Vector3::Right;
	IActiveSkill& first = skills.Add(climb);
	first.Use(ButtonState::None, goal);
	// Waits for the skill to end by itself instead of for a fixed time. There is no limit, so a
	// skill that never ended would keep the test here.
	while (first.Status() == SkillStatus::Running)
		Pass(1.0f / 60);
	EXPECT_GE(Hero.Body().Position().y, 4.4f);
	// The second web starts from this state: he must still be running on the wall when the first
	// one lets go.
	EXPECT_TRUE(attributes.Has(UnitAttribute::WallRunning));

	// The point is 0.2 above the roof's edge. In the end he must stand at 6 and beyond x = -8, so
	// on top of the house and not before it, and no line may be left in the scene.
	goal.Point = Vector3(-7.5f, 6.2f, -31);
	skills.Add(roof).Use(ButtonState::None, goal);
	EXPECT_NE(Scenes::Current().Find<LineRenderer>(), nullptr);
	Pass(3);
	EXPECT_NEAR(Hero.Body().Position().y, 6, 0.1f);
	EXPECT_LT(Hero.Body().Position().x, -8);
	EXPECT_EQ(Scenes::Current().Find<LineRenderer>(), nullptr);
	EXPECT_THAT(Complaints(), IsEmpty());
}
