/*
 * Checks how heroes jump, hang on walls, land, charge and strike when they are played with a
 * keyboard. Play spawns a hero, turns the game camera to him and lets a second pass before the
 * first key. Press holds a key for the given time, releases it and lets another 0.05 s pass so
 * that the release takes effect. Where something must be seen while a key is down, the tests use
 * Input directly. The tests that loop over heroes destroy each body before the next one is
 * spawned.
 */
#include "engine/animation/Animator.h"
#include "engine/input/Input.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

// What single keys do, wherever the hero is.

namespace {

struct HeroMovesTest : UnitWorld
{
	HeroMovesTest() : UnitWorld(PlayedOn::Pc) {}

	IUnit& Play(std::string_view hero, const Vector3& place = {})
	{
		IUnit& unit = SpawnHero(hero, place);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Pass(1);
		return unit;
	}

	void Press(Key key, float seconds)
	{
		Input::Current().Press(key);
		Pass(seconds);
		Input::Current().Release(key);
		Pass(0.05f);
	}
};

} // namespace

TEST_F(HeroMovesTest, OneTapLeadsToAnEnemyAFewStepsAwayAndStrikesHim)
{
	IUnit& hero = Play("Korvex");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 6.5f + hero.Body().Position().z + 30});
	thug.State().Attributes().TryApply(UnitAttribute::Stunned); // he waits
	Pass(0.5f);
	// Place and health are taken after the half second of settling, so only what the key does is
	// measured. The hero must both cover more than 4 units and hurt the thug, so a blow from where
	// he stood isn't enough.
	const Vector3 start = hero.Body().Position();
	const int health = thug.Health().CurrentHp();
	Press(Key::J, 0.1f);
	Pass(2.5f);
	EXPECT_GT((hero.Body().Position() - start).Length(), 4);
	EXPECT_LT(thug.Health().CurrentHp(), health);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroMovesTest, WhoHangsOnAWallJumpsOffItByHisKeyAndTheHigherTheLongerHeHoldsIt)
{
	SceneObject& tower = Scenes::Current().Create("Tower");
	// The box is 30 high around y 15, so it stands on y 0. It is 2 deep around z -20, so its near
	// face is at -21, three units ahead of a hero placed at -24.
	tower.SetPosition({0, 15, -20});
	tower.SetLayer(Layers::Current().Find(LayerName::Environment));
	tower.Add<BoxCollider>().Size = Vector3{20, 30, 2};
	struct Case { const char* Hero; float Held, Least, Most; };
	// The ranges don't overlap: a short press must gain between 1 and 3, a long one between 5 and
	// 8. That is what proves that holding longer jumps higher.
	for (const Case& is : {Case{"Varu", 0.1f, 1, 3}, {"Varu", 0.9f, 5, 8}, {"Ruved", 0.1f, 1, 3}, {"Ruved", 0.9f, 5, 8}})
	{
		SCOPED_TRACE(testing::Message() << is.Hero << " holds it for " << is.Held << " s");
		IUnit& hero = Play(is.Hero);
		hero.Body().Transform().SetPosition({0, 0.2f, -24});
		hero.Body().SetForward(Vector3::Forward);
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({0, 0.5f});
		Pass(1);
		Press(Key::Space, 0.6f);
		Input::Current().Press(Key::W);
		auto isHanging = [&] { return hero.State().Attributes().Has(UnitAttribute::WallHanging); };
		// Waits at most 180 frames, which is 3 s, and stops as soon as he hangs. W is released
		// before the assertion, so it isn't left down if that ends the test.
		for (int frame = 0; frame < 180 && !isHanging(); ++frame)
			Pass(1.0f / 60);
		Input::Current().Release(Key::W);
		ASSERT_TRUE(isHanging());
		Pass(0.5f);
		const float height = hero.Body().Position().y;
		Press(Key::Space, is.Held);
		EXPECT_FALSE(isHanging());
		float highest = 0;
		// The peak lies somewhere within these 1.5 s, so the height is read after each frame and
		// the greatest is kept.
		for (int frame = 0; frame < 90; ++frame)
		{
			Pass(1.0f / 60);
			highest = std::max(highest, hero.Body().Position().y);
		}
		EXPECT_GT(highest, height + is.Least);
		EXPECT_LT(highest, height + is.Most);
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(HeroMovesTest, NobodyFliesByTappingJump)
{
	struct Case
	{
		const char* Hero;
		float Height;
	};
	for (const Case& is : {Case{"Varu", 2.5f}, Case{"Ruved", 4}, Case{"Korvex", 2.5f}})
	{
		SCOPED_TRACE(is.Hero);
		IUnit& hero = Play(is.Hero);
		float highest = 0;
		// Thirty taps of 0.1 s, each with 0.05 s after it, make 4.5 s of tapping. If each tap
		// lifted him further, he would soon pass the limit.
		for (int tap = 0; tap < 30; ++tap)
		{
			Press(Key::Space, 0.1f);
			highest = std::max(highest, hero.Body().Position().y);
		}
		EXPECT_GT(highest, 1);
		EXPECT_LT(highest, is.Height);
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(HeroMovesTest, AHeldJumpKeyIsOneJumpAndTheSecondOneInTheAirIsThePlayers)
{
	IUnit& hero = Play("Ruved");
	int jumps = 0;
	// Counts how often the skill starts running; other changes of status add 0.
	const Subscription begun = hero.CombatManager().ActiveSkills().Get("RuvedJump")->OnSetStatus().Subscribe(
		[&](SkillStatus status) { jumps += status == SkillStatus::Running; });
	Press(Key::Space, 1.9f);
	EXPECT_FALSE(hero.State().IsOnGround());
	EXPECT_EQ(jumps, 1);
	// Four seconds are enough to come down, and the key is held all that time. The count of 2
	// shows that landing with the key down starts no third jump.
	Press(Key::Space, 4);
	EXPECT_TRUE(hero.State().IsOnGround());
	EXPECT_EQ(jumps, 2);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroMovesTest, WhoeverPressesJumpShortlyBeforeHeLandsJumpsWhenHeLiftsTheKey)
{
	for (const char* name : {"Varu", "Ruved"})
	{
		SCOPED_TRACE(name);
		IUnit& hero = Play(name);
		IActiveSkill& jump = *hero.CombatManager().ActiveSkills().Get(std::string(name) + "Jump");
		Press(Key::Space, 0.5f);
		Pass(0.8f);
		// A hero who can jump again in the air does so now. Otherwise the press before landing
		// could count as that jump.
		if (jump.IsAvailable("Jump", ButtonState::Release))
			Press(Key::Space, 0.1f); // the second one in the air
		// Falling faster than 5 means that the ground is near, so the next press comes shortly
		// before he lands.
		while (hero.Body().Velocity().y > -5)
			Pass(1.0f / 60);
		// Counting begins only here, so the jumps that brought him into the air are left out.
		int jumps = 0;
		const Subscription begun =
			jump.OnSetStatus().Subscribe([&](SkillStatus status) { jumps += status == SkillStatus::Running; });
		Input::Current().Press(Key::Space);
		Pass(0.05f);
		EXPECT_FALSE(hero.State().IsOnGround());
		while (!hero.State().IsOnGround())
			Pass(1.0f / 60);
		Pass(0.1f);
		EXPECT_EQ(jumps, 0);
		Input::Current().Release(Key::Space);
		Pass(0.1f);
		EXPECT_EQ(jumps, 1);
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroMovesTest, WhatComesBackToHimInATalkLeavesTheTalkItsCamera)
{
	IUnit& hero = Play("Varu");
	ICameraManager& cameras = Get<ICameraManager>();
	// The order matters: the static camera is already on when the attribute comes to the inactive
	// hero, and it must stay on.
	hero.SetActive(false);
	cameras.SetCamera(CameraType::Static);
	hero.State().Attributes().TryApply(UnitAttribute::BrassKnuckles);
	EXPECT_TRUE(cameras.GetCamera(CameraType::Static)->IsActive());
}

TEST_F(HeroMovesTest, SheWhoSinksByHerKeyLandsWithAStomp)
{
	const IUnit& hero = Play("VuvaVor");
	Press(Key::Space, 1.5f);
	EXPECT_GT(hero.Body().Position().y, 4);
	Input::Current().Press(Key::Shift);
	// Shift stays down until she lands, for at most 240 frames or 4 s. The clip is read 0.1 s
	// after that, while the landing still plays.
	for (int frame = 0; frame < 240 && !hero.State().IsOnGround(); ++frame)
		Pass(1.0f / 60);
	Pass(0.1f);
	EXPECT_EQ(ObjectOf(hero).FindInChildren<Animator>()->State().Clip->Name, "LandHard");
	Input::Current().Release(Key::Shift);
	Pass(1);
	EXPECT_TRUE(hero.State().IsOnGround());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroMovesTest, AChargeBeginsAsFastAsItsHeroRuns)
{
	IUnit& hero = Play("Zuveruzo");
	Input::Current().Press(Key::W);
	Pass(1);
	const float start = hero.Body().Position().z;
	Input::Current().Press(Key::Shift);
	Pass(0.1f);
	// At 10 m/s he covers 1 m in 0.1 s. The tolerance accepts 0.6 to 1.4 m, so a start from rest
	// or a sudden leap fails.
	EXPECT_NEAR(hero.Body().Position().z - start, 1, 0.4f) << "10 m/s";
}

TEST_F(HeroMovesTest, ABlowOutOfADashIsHarder)
{
	IUnit& hero = Play("Korvex");
	const Ref<IUnit> brute = SpawnEnemy("Brute", {0, 0, 12});
	// Sends a blow of 10 straight to the brute and returns the health he lost. No attack skill is
	// started, so the results differ only by the state the hero is in.
	auto strike = [&] {
		const int health = brute->Health().CurrentHp();
		DamageObject blow;
		blow.Damage = 10;
		blow.Inflictor = hero;
		hero.CombatManager().SendDamage(blow, {&brute, 1});
		return health - brute->Health().CurrentHp();
	};
	const int plain = strike();
	EXPECT_GT(plain, 0);
	Press(Key::Shift, 0.5f);
	// If a plain blow took 10, this one should take 12, give or take 1. Two seconds later the
	// bonus must be gone and the loss exactly the plain one again.
	EXPECT_NEAR(strike(), static_cast<float>(plain) * 1.2f, 1);
	Pass(2);
	EXPECT_EQ(strike(), plain);
}
