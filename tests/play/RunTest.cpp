/*
 * Steers one hero by keys through a street and measures how he moves, what his skills do and
 * whether the camera keeps him in view. The fixture spawns him with an enemy and a passerby and
 * sets the camera on him. Tests hold keys, let time pass with Pass and compare places or states
 * before and after. Hold changes only the keys, so nothing happens until time passes.
 */
#include "engine/cameras/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

// A player runs, jumps and dashes through the street with his keys, and sees what the camera shows.

namespace {

struct RunTest : UnitWorld
{
	// Members are made in this order after UnitWorld and before the constructor's body, so the
	// hero is there when the camera gets its target.
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {3, 0, 25});
	IUnit& Passerby = SpawnNeutral("Passerby", {-3, 0, 20});
	ICameraManager& Cameras = Get<ICameraManager>();

	RunTest() : UnitWorld(PlayedOn::Pc)
	{
		Cameras.SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Cameras.SetCamera(CameraType::Game);
		Pass(1);
	}

	static void Hold(std::initializer_list<Key> keys)
	{
		// All six are released first, so a call replaces the keys held before instead of adding to
		// them.
		for (Key key : {Key::W, Key::A, Key::S, Key::D, Key::Space, Key::Shift})
			Input::Current().Release(key);
		for (Key key : keys)
			Input::Current().Press(key);
	}

	void Walk(std::initializer_list<Key> keys, float seconds)
	{
		Hold(keys);
		Pass(seconds);
		Hold({});
		// A moment without keys, so that he has slowed down before anybody measures.
		Pass(0.2f);
	}

	Vector3 Place() const { return Hero.Body().Position(); }
	const IUnitAttributesState& Attributes() const { return Hero.State().Attributes(); }
	IActiveSkill& Skill(std::string_view key) const { return *Hero.CombatManager().ActiveSkills().Get(key); }
	float AttackPower() const { return Hero.Stats().GetStat(StatsUtility::BaseDamageMultiplier); }

	bool IsInPicture() const
	{
		// x and y go from 0 to 1 across the picture, and z is the distance in front of the camera.
		// (0.5, 0.5, 10) is in its middle; with z at -10 he would be behind it, whatever x and y
		// say.
		const Vector3 seen = Cameras.MainCamera()->WorldToViewport(Hero.Body().ColliderCenter());
		return seen.z > 0 && seen.x > 0 && seen.x < 1 && seen.y > 0 && seen.y < 1;
	}
};

} // namespace

TEST_F(RunTest, ThroughTheStreetAndTheCameraFollows)
{
	for (IUnit* unit : {&Hero, &Thug, &Passerby})
	{
		EXPECT_NE(unit->Skin().Transform(), nullptr);
		EXPECT_GT(unit->Health().Normalize(), 0);
	}

	const Vector3 start = Place();
	Walk({Key::W}, 1);
	EXPECT_GT(Place().z, start.z + 5) << "away from the camera";
	EXPECT_TRUE(IsInPicture());

	Walk({Key::D}, 1.5f);
	EXPECT_NEAR(Place().y, 0.16f, 0.02f) << "up the kerb";
	// By now he should have reached the house. Half a second of running takes him more than 2 m on
	// a free street, so staying within 0.5 m shows that the wall holds him.
	const float wall = Place().x;
	Walk({Key::D}, 0.5f);
	EXPECT_NEAR(Place().x, wall, 0.5f) << "a house stands there";
	EXPECT_TRUE(IsInPicture());

	const float enemy = Thug.Body().Position().z;
	// Moves the enemy by a direction instead of keys, for he has no player.
	Run(Thug, {0, -1}, 1);
	EXPECT_LT(Thug.Body().Position().z, enemy - 1) << "he walks by the same rules";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(RunTest, WithoutAskingForMemoryInAnyFrame)
{
	Hold({Key::W});
	// The first half second is for starting to run, and isn't counted. W stays down while the
	// memory is watched.
	Pass(0.5f);
	EXPECT_EQ(Game.CountAllocationsOfASecond(), 0);
}

TEST_F(RunTest, WithJumpsAndDashesThatAlwaysGiveHimBack)
{
	Hold({Key::Space});
	Pass(0.4f);
	EXPECT_GT(Place().y, 1);
	EXPECT_FALSE(Hero.State().IsOnGround());
	Hold({});
	// Long enough to come down. The jump has to end as a success then, and not stay running.
	Pass(1.5f);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_EQ(Skill("KorvexJump").Status(), SkillStatus::Success);

	// Taken before the dash, to compare with during it and after it.
	const float power = AttackPower();
	const Vector3 start = Place();
	Hold({Key::Shift});
	Pass(0.1f);
	// This also releases Shift, so the dash has to go on without its key.
	Hold({Key::Space}); // waits for the end of the dash
	EXPECT_EQ(Skill("KorvexDash").Status(), SkillStatus::Running);
	EXPECT_GT(AttackPower(), power) << "for a moment he strikes harder";
	// The dash has used up a charge, which must be back by the end of the test.
	EXPECT_LT(Skill("KorvexDash").GetCurrentCharges(), 2);
	// Space is still held, so the jump takes its turn as soon as the dash is over.
	Pass(0.6f);
	EXPECT_EQ(Skill("KorvexJump").Status(), SkillStatus::Running);
	EXPECT_GT((Place() - start).Length(), 1);

	Hold({});
	// Time to land, to get the charge back and to lose the extra strength.
	Pass(4);
	// Exactly equal: what the dash added has to be taken away whole. If 1 became 1.5, it has to be
	// 1 again.
	EXPECT_EQ(AttackPower(), power);
	EXPECT_GE(Skill("KorvexDash").GetCurrentCharges(), 2);
	// Left behind, this mark would say that he is still busy with a skill.
	EXPECT_FALSE(Attributes().Has(UnitAttribute::UsingSkill));
	const Vector3 rest = Place();
	Walk({Key::W}, 0.5f);
	EXPECT_GT((Place() - rest).Length(), 2) << "and he can run again";
	EXPECT_THAT(Complaints(), IsEmpty());
}
