/*
 * Moves a hero through the city on his webs, by keys, by touch and by the game's own play, and
 * checks where he ends up and in what state. WebTravelTest loads the scene, spawns him and turns
 * on the camera and the scanner for web handles; WebTravelByKeysTest is the same world on a PC.
 * Most tests put him somewhere with Start, press something, let seconds pass and read his place,
 * attributes and complaints. Input stays pressed until it is released, so a press needs its
 * release. The last test runs a whole PlayedGame instead.
 */
#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/IBeaconService.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/IWebHandle.h"
#include "game/skills/IWebHandlesProvider.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/SkillModel.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/game/units/UnitWorld.h"
#include "tests/play/PlayedGame.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

#include <set>

using namespace rooftop;
using testing::IsEmpty;

// Korvex crosses the town on his webs.

namespace {

struct WebTravelTest : UnitWorld
{
	explicit WebTravelTest(PlayedOn device = PlayedOn::Phone) : UnitWorld(device)
	{
		// The scene comes first, then the hero, then the camera that follows him. The second that
		// passes at the end keeps the mission from moving him after a test has placed him.
		VisitScene(Game.Engine, "City");
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().SetActive(true);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Get<IWebHandlesScanner>().Enable();
		Pass(1); // until the mission has put him where it begins
		Complaints();
	}

	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }
	Vector3 Place() { return Hero().Body().Position(); }
	bool Has(UnitAttribute attribute) { return Hero().State().Attributes().Has(attribute); }

	// On the ground, and the camera looks the same way. 0 is along z.
	void Start(const Vector3& place, float heading, float height = 0.5f)
	{
		// Body and camera get the same heading in degrees. The second at the end lets him settle,
		// so callers read their starting place afterwards.
		Hero().Body().Transform().SetPosition(place);
		Hero().Body().SetForward(Quaternion::FromAxis(Vector3::Up, heading) * Vector3::Forward);
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({heading, height});
		Pass(1);
	}

	bool IsInsideSomething()
	{
		// Only a ball of 0.1 m about his centre is tried, so leaning on a wall does not count as
		// being inside it.
		const LayerMask solid = Layers::Current().Mask({"stage", "Environment"});
		return !Physics::Current().IsFree(Volume::Sphere(Hero().Body().ColliderCenter(), 0.1f), {solid, false});
	}

	bool IsInTown()
	{
		const Vector3 place = Place();
		return place.x > -98 && place.x < 158 && std::abs(place.z) < 118 && place.y > -0.2f && place.y < 60;
	}
};

struct WebTravelByKeysTest : WebTravelTest
{
	WebTravelByKeysTest() : WebTravelTest(PlayedOn::Pc) {}
};

} // namespace

TEST_F(WebTravelByKeysTest, ASwingEndsInTheOpenAtAnyFrameRate)
{
	// Way is the least straight distance from the start in metres, so 0 asks only that he has
	// moved. EndsOnWall demands a wall run, but false does not forbid one.
	struct Case { const char* Where; Vector3 Place; float Heading; std::vector<Key> Keys; float Way; bool EndsOnWall; };
	const std::vector<Case> cases = {
		{"along a street", {0, 0.1f, -90}, 0, {Key::W}, 100, false},
		{"around a corner", {0, 0.1f, -60}, 20, {Key::W, Key::D}, 20, false},
		{"along the bank and past its corner", {-11, 0.1f, -20}, -10, {Key::W}, 20, false},
		{"at a house", {-60, 0.1f, 0}, 0, {Key::W}, 0, true},
		{"off a tower", {55, 45, -15}, 0, {Key::W}, 0, false},
		{"out of the town", {144, 0.1f, 60}, 45, {Key::W}, 0, false},
	};
	for (const Case& is : cases)
		for (const int rate : {10, 120})
		{
			SCOPED_TRACE(testing::Message() << is.Where << ", " << rate << " frames a second");
			Start(is.Place, is.Heading);
			const Vector3 start = Place();
			for (const Key key : is.Keys)
				Input::Current().Press(key);
			Input::Current().Press(Key::F);
			bool wasOnWall = false;
			// At 10 frames a second the limit below is 3 + 0.5 = 3.5 m a step, at 120 it is 0.25 +
			// 0.5 = 0.75 m. A longer step is a jump from place to place and no flight.
			const float fastest = 30 / static_cast<float>(rate); // metres in a frame
			for (int frame = 0; frame < 7 * rate; ++frame)
			{
				const Vector3 before = Place();
				Game.Engine.Frames(1, 1.0f / static_cast<float>(rate));
				ASSERT_LT(Distance(before, Place()), fastest + 0.5f) << Place().ToString();
				wasOnWall |= Has(UnitAttribute::WallRunning);
				// Asked in each frame, because a hero who goes into a house and out again would
				// look right at the end.
				ASSERT_FALSE(IsInsideSomething()) << Place().ToString();
				ASSERT_TRUE(IsInTown()) << Place().ToString();
			}
			EXPECT_GT((Place() - start).Length(), is.Way) << Place().ToString();
			EXPECT_TRUE(wasOnWall || !is.EndsOnWall);
			Input::Current().Release(Key::F);
			for (const Key key : is.Keys)
				Input::Current().Release(key);
			Pass(5);
			EXPECT_FALSE(Has(UnitAttribute::WebSwinging));
			EXPECT_TRUE(Hero().State().IsOnGround()) << Place().ToString();
			EXPECT_THAT(Complaints(), IsEmpty());
		}
}

// Some heroes fly as high as they like.
TEST_F(WebTravelTest, TheTownEndsAboveItsRoofs)
{
	// Thirty steps of a metre would take him from 60 to 90, so staying below 70 shows that
	// something holds him.
	Hero().Body().Transform().SetPosition({0, 60, 0});
	for (int metre = 0; metre < 30; ++metre)
		Hero().Body().Move(Vector3::Up);
	EXPECT_GT(Place().y, 60);
	EXPECT_LT(Place().y, 70);
}

// He looks up at a roof, flies there, perches, walks along the edge, swings off it and is on the ground again. That stays so
// when he has learnt to leap on from there.
TEST_F(WebTravelByKeysTest, ARoofIsOnePressAwayAndSoIsTheStreet)
{
	struct Case { const char* House; Vector3 Place; float Heading; float Roof; };
	for (const Case& is : {Case{"Bakery", {2, 0.1f, -53}, 90, 9}, Case{"Cinema", {6, 0.1f, 83}, -90, 12}})
	{
		SCOPED_TRACE(is.House);
		// Height 0 instead of the usual 0.5 turns the view up to the roof.
		Start(is.Place, is.Heading, 0);
		const auto& webs = Get<IWebPositionProvider>();
		// HasZipPoint is asked first, so that the handle is read only when there is a point. For
		// the bakery it has to lie above 9 - 1 = 8 m.
		const auto aimsAtRoof = [&] {
			return webs.HasZipPoint() && webs.CurrentZipPoint().Handle->Transform().Position().y > is.Roof - 1;
		};
		for (int tenth = 0; tenth < 100 && !aimsAtRoof(); ++tenth)
			Pass(0.1f); // a car drives by
		ASSERT_TRUE(aimsAtRoof());
		Input::Current().Press(Key::G);
		Pass(0.1f);
		Input::Current().Release(Key::G);
		Pass(1.5f);
		EXPECT_NEAR(Place().y, is.Roof, 0.2f) << Place().ToString();
		EXPECT_TRUE(Has(UnitAttribute::OnPillar));
		EXPECT_EQ(Hero().Movement().CurrentMoveTactic(), "SittingOnPillarMovementState");
		EXPECT_FALSE(IsInsideSomething());

		Input::Current().Press(Key::F);
		Pass(3);
		Input::Current().Release(Key::F);
		Pass(5);
		EXPECT_TRUE(Hero().State().IsOnGround());
		EXPECT_FALSE(Has(UnitAttribute::OnPillar));
		EXPECT_THAT(Complaints(), IsEmpty());
		// Added at the end of the round, so the bakery is done without this skill and the cinema
		// with it.
		Hero().CombatManager().PassiveSkills().Add(Assets::Current().Get<PassiveSkillModel>("KorvexZipLaunch"));
	}
}

TEST_F(WebTravelByKeysTest, ASwingEndsInAJump)
{
	Start({0, 0.1f, -90}, 0);
	Input::Current().Press(Key::F);
	Pass(2);
	ASSERT_TRUE(Has(UnitAttribute::WebSwinging));
	const auto* wind = Hero().Body().Transform().FindChild("Swinging")->Find<AudioSource>();
	EXPECT_TRUE(wind->IsPlaying());
	// F stays down, so it is the jump and not a release that ends the swing.
	Input::Current().Press(Key::Space);
	Pass(0.1f);
	EXPECT_FALSE(Has(UnitAttribute::WebSwinging));
	EXPECT_GT(Hero().Body().Velocity().y, 5);
	Input::Current().Release(Key::Space);
	Input::Current().Release(Key::F);
	Pass(5);
	EXPECT_TRUE(Hero().State().IsOnGround());
	EXPECT_FALSE(wind->IsPlaying());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebTravelByKeysTest, ASwingLeadsBackToo)
{
	for (const float place : {-66.0f, -30.0f, 66.0f})
	{
		Start({0, 0.1f, place}, 0);
		Input::Current().Press(Key::S);
		Input::Current().Press(Key::F);
		Pass(5);
		// He faces along z, so S has to bring him back by more than 3 m. From -66 he must end
		// below -69.
		EXPECT_LT(Place().z, place - 3) << Place().ToString();
		Input::Current().Release(Key::F);
		Input::Current().Release(Key::S);
		Pass(3);
	}
}

// There is no place to aim at, so the same button takes him up the wall, and at last over the edge.
TEST_F(WebTravelByKeysTest, WebsTakeHimUpTheWallThatHeRunsOn)
{
	constexpr float Roof = 14;
	Start({11, 0.1f, -25}, 90);
	// Both calls are needed: the first stops the search, the second removes a point that it may
	// have found already.
	Get<IWebHandlesScanner>().Disable();
	Get<IWebPositionProvider>().ClearCurrentZipPoint();
	IActiveSkillsManager& skills = Hero().CombatManager().ActiveSkills();
	std::set<std::string_view> used;
	Input::Current().Press(Key::W);
	// Ends when he stands above 14 - 0.1 = 13.9 m, or after 240 frames.
	for (int frame = 0; frame < 60 * 4 && !(Hero().State().IsOnGround() && Place().y > Roof - 0.1f); ++frame)
	{
		// Above 14 - 3 = 11 m the press is meant to start WebOntoRoof, below that WebClimb. While
		// he runs on the wall, G is pressed anew in each frame until that skill has been seen to
		// run.
		const bool isNearEdge = Place().y > Roof - 3;
		if (Has(UnitAttribute::WallRunning) && !used.contains(isNearEdge ? "WebOntoRoof" : "WebClimb"))
			Input::Current().Press(Key::G);
		Pass(1.0f / 60);
		Input::Current().Release(Key::G);
		if (const IActiveSkill* skill = skills.RunningSkill())
			used.insert(skill->Key());
	}
	Input::Current().Release(Key::W);
	EXPECT_THAT(used, testing::IsSupersetOf({"WebClimb", "WebOntoRoof"}));
	Pass(2);
	EXPECT_NEAR(Place().y, Roof, 0.1f) << Place().ToString();
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebTravelTest, HeCrossesTheTownByTheButtonsOfThePhone)
{
	Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Start({0, 0.1f, -80}, 0);
	// Takes the position of the button's object as a point on the screen. The button must exist,
	// and finger 1 has to be lifted before it touches again.
	const auto touch = [](std::string_view button) {
		const Vector3& place = Scenes::Current().FindObject(button)->Position();
		Input::Current().Touch(1, {place.x, place.y});
	};
	bool wasSwinging = false;
	// From -80 he has 140 m to go. Each try holds the button for at most four seconds and then
	// lets go for 0.2, so that the next touch is a new press.
	for (int tries = 0; tries < 10 && Place().z < 60; ++tries)
	{
		touch("SkillWebSwing"); // anew when he has come down
		for (int frame = 0; frame < 60 * 4 && Place().z < 60; ++frame)
		{
			Pass(1.0f / 60);
			wasSwinging |= Has(UnitAttribute::WebSwinging);
		}
		Input::Current().Lift(1);
		Pass(0.2f);
	}
	EXPECT_TRUE(wasSwinging);
	EXPECT_GE(Place().z, 60);

	touch("SkillWebZip"); // in the air, or onto what is ahead
	Pass(0.1f);
	Input::Current().Lift(1);
	Pass(5);
	EXPECT_TRUE(Hero().State().IsOnGround());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(WebTravelByKeysTest, ACarTakesHimAlong)
{
	Start({12, 0.2f, -40}, 0);
	auto& aim = Get<IWebPositionProvider>();
	// Gives the handle of the nearest car, or null if there is none.
	const auto findCar = [this] {
		IWebHandle* nearest = nullptr;
		for (const Ref<IWebHandle>& handle : Get<IWebHandlesProvider>().All())
			if (handle->Type() == WebHandleType::Car
				&& (!nearest || Distance(handle->Position(), Place()) < Distance(nearest->Position(), Place())))
				nearest = handle.Get();
		return nearest;
	};
	const auto isAimedAt = [&] { return aim.HasZipPoint() && aim.CurrentZipPoint().Handle->Type() == WebHandleType::Car; };
	for (int frame = 0; frame < 60 * 60 && !isAimedAt(); ++frame)
	{
		// Cars move, so the camera turns to the nearest one in each frame. Height is left out of
		// the angle: a car 10 m away along x and 10 m along z lies 45 degrees off the z axis.
		if (const IWebHandle* car = findCar())
		{
			const Vector3 way = car->Position() - Place();
			const float heading = SignedAngle(Vector3::Forward, {way.x, 0, way.z}, Vector3::Up);
			Get<ICameraManager>().PlayerCamera()->SetAxisRotations({heading, 0.3f});
		}
		Pass(1.0f / 60);
	}
	ASSERT_TRUE(isAimedAt());
	// Kept from before the press, as the aim may change once he is on the car.
	const Ref<IWebHandle> car = aim.CurrentZipPoint().Handle;
	Input::Current().Press(Key::G);
	Pass(0.1f);
	Input::Current().Release(Key::G);
	Pass(3);
	// Taken after his flight to the car, so that only the ride counts.
	const Vector3 start = Place();
	for (int second = 0; second < 60 && Distance(Place(), start) < 5; ++second)
	{
		Pass(1); // it may wait for a green light
		ASSERT_LT(Distance(Place(), car->Position()), 1) << Place().ToString();
	}
	EXPECT_GT(Distance(Place(), start), 5);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GameRuns, WhoeverPlaysByHimselfTakesHisWebsToWhatIsFar)
{
	PlayedGame game(Folder);
	ASSERT_TRUE(game.Until([&] { return game.Hero() && !game.Get<IBeaconService>()->Places().empty(); }));
	game.Engine.Frames(60);
	const Vector3 mark = game.Get<IBeaconService>()->Places()[0].Position;
	// Puts him on the far side of the town from the mark. If that lies at z = 40 he starts from
	// -90, with at least 130 m to go.
	game.Hero()->Body().Transform().SetPosition({0, 0.1f, mark.z > 0 ? -90.0f : 90.0f});
	game.Play();
	EXPECT_TRUE(game.Until([&] { return game.Hero()->State().Attributes().Has(UnitAttribute::WebSwinging); }));
	EXPECT_TRUE(game.PlayMissions(1)) << game.Reporter->Situation();
}
