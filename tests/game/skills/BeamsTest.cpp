/*
 * Plays beam, storm and charge skills in a simulated world and checks whom they hit. A test spawns
 * units, gives one a skill through Teach, starts it with Use, lets time run with Pass and then
 * reads Struck, which holds one entry per hit. Struck keeps growing across phases, so tests clear
 * it or empty it through TakeStruck before judging the next one. Dummy positions are chosen so
 * that distance, angle or cover decides who gets hit. Time moves on through Pass, so a check
 * straight after Use or Interrupt sees what that call did by itself.
 */
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/ISkillTarget.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IStatsStorage.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitSkin.h"
#include "game/units/player/PlayerController.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::AllOf;
using testing::Contains;
using testing::Each;
using testing::IsEmpty;
using testing::Not;
using testing::UnorderedElementsAre;

namespace {

struct BeamsTest : StruckUnits
{
	static bool IsSeen(std::string_view effect) { return Scenes::Current().FindObject(effect); }

	// Turns the hits into a set, so their order and number are lost, and empties Struck, so the
	// next call sees just what came later. Tests that count hits read Struck directly instead.
	std::set<IUnit*> TakeStruck()
	{
		std::set<IUnit*> struck(Struck.begin(), Struck.end());
		Struck.clear();
		return struck;
	}
};

} // namespace

TEST_F(BeamsTest, ThePlayerTurnsTheLaserFromTheFirstToOthers)
{
	IUnit& hero = SpawnHero("Vurever");
	IActiveSkill& laser = Teach(hero, "VureverLaser");
	hero.State().SetSkillEnergy(100);
	Pass(0.2f);
	auto isAvailable = [&] { return laser.IsAvailable("Skill", ButtonState::Hold); };
	EXPECT_TRUE(isAvailable()) << "at nothing, where nobody fights";
	// Without a fight the laser may be used at nothing. Once the hero is forced into battle it
	// needs a target, so it stays unavailable until the dummies stand there.
	hero.State().Attributes().TryApply(UnitAttribute::ForceInBattle);
	EXPECT_FALSE(isAvailable());
	IUnit& ahead = SpawnDummy({0, 0, 5});
	IUnit& behind = SpawnDummy({0, 0, 8});
	IUnit& right = SpawnDummy({5, 0, 0.5f});
	Pass(0.2f);
	ASSERT_TRUE(isAvailable());

	hero.Body().Transform().Find<PlayerController>()->SetEnabled(false); // the test has the stick
	laser.Use(ButtonState::Hold, {});
	Pass(0.6f);
	EXPECT_TRUE(IsSeen("LaserBeam"));
	// Each alone would also pass on an empty list, so Contains demands at least three hits within
	// 0.6 seconds. Each then rules out the dummy at 8, which stands in line behind the one at 5.
	EXPECT_THAT(Struck, AllOf(Contains(&ahead).Times(testing::Ge(3)), Each(&ahead))) << "who stands in front covers the other";
	Struck.clear();
	// The stick is held sideways for one second so that the beam swings towards the dummy at x =
	// 5. Struck was cleared just before, so the hits below belong to the turn.
	hero.State().SetPureStickDirection({0.75f, 0});
	Pass(1);
	hero.State().SetPureStickDirection({});
	EXPECT_THAT(Struck, Contains(&right));
	EXPECT_THAT(Struck, Not(Contains(&behind)));
	laser.Interrupt();
	// Hits from before the interruption are dropped, so whatever turns up in the next second would
	// come from a beam that still burns.
	Struck.clear();
	Pass(1);
	EXPECT_FALSE(IsSeen("LaserBeam"));
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BeamsTest, BladesOfLightCutAheadAndWhoeverIsNearUntilTheyGoOut)
{
	IUnit& hero = SpawnHero("VuvaVor");
	IUnit& near = SpawnDummy({0, 0, -1.5f});
	IUnit& ahead = SpawnDummy({-1.1f, 0, 4});
	IUnit& aside = SpawnDummy({5, 0, 0});
	IActiveSkill& blades = Teach(hero, "VuvaVorLightBlades");
	Pass(0.2f);
	blades.Use(ButtonState::None, {});
	Pass(1.6f);
	// The dummy 1.5 behind the hero takes exactly four hits in 1.6 seconds, and the one about 4.1
	// away in front takes two or more. The one 5 to the side takes none, though the distance is
	// not much greater.
	EXPECT_THAT(Struck, AllOf(Contains(&near).Times(4), Contains(&ahead).Times(testing::Ge(2)), Not(Contains(&aside))));
	blades.Use(ButtonState::None, {});
	Pass(0.5f);
	blades.Interrupt();
	Struck.clear();
	Pass(1);
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BeamsTest, AStormStrikesWithinItsRingAndABoltOneWhomItFollows)
{
	IUnit& boss = SpawnEnemy("BossHammer", {});
	IUnit& near = SpawnHero("Korvex", {0, 0, 3});
	IUnit& far = SpawnHero("Ruved", {1, 0, 8});
	for (IUnit* hero : {&near, &far})
	{
		hero->State().InitHealthLimit(10000);
		Get<IBotTargetsStorage>().Add(*hero);
	}
	// SetEnabled is reached through Component, so the controller is cast across from its
	// interface. The line relies on the controller really being a Component, as the result is used
	// at once.
	dynamic_cast<Component*>(boss.EnemyController())->SetEnabled(false); // he does what the test says
	IActiveSkill& storm = Teach(boss, "HammerStorm");
	Pass(0.2f);
	storm.Use(ButtonState::None, {});
	Pass(0.2f);
	const SceneObject* ring = Scenes::Current().FindObject("LightningRadius");
	ASSERT_TRUE(ring);
	// A width of 10 is a radius of 5 around the boss: the hero at 3 is inside, the one at about
	// 8.1 is outside.
	EXPECT_FLOAT_EQ(ring->FindChild("Radius")->Find<ParticleSystem>()->Size.Max.x, 10) << "as wide as the storm";
	EXPECT_TRUE(boss.Skin().GetBone("Hammer")->IsActive());
	const Vector3 place = near.Body().Position();
	// The near hero leaves the ring while the storm is still gathering, ending up 11 away, and is
	// struck all the same. The storm therefore goes by who was inside at the start, not by who is
	// there when it strikes.
	near.Body().Transform().SetPosition(place + Vector3(0, 0, 8));
	Pass(3);
	EXPECT_THAT(TakeStruck(), UnorderedElementsAre(&near)) << "who was there when it began";
	EXPECT_FALSE(boss.Skin().GetBone("Hammer")->IsActive());
	near.Body().Transform().SetPosition(place);

	// Six more of range takes in the hero at about 8.1, so the same storm now strikes both.
	storm.StatsStorage().AddLastModificator(std::make_shared<UpdateStatsDecorator>(
		UpdateStatsDecorator{{{StatOperation::Plus, {StatsUtility::StormRange, 6}}}}));
	storm.Use(ButtonState::None, {});
	Pass(3);
	EXPECT_THAT(TakeStruck(), UnorderedElementsAre(&near, &far));

	IActiveSkill& bolt = Teach(boss, "HammerBolt");
	bolt.Use(ButtonState::None, {});
	Pass(0.85f);
	EXPECT_EQ(TakeStruck().size(), 1u);
	const SceneObject* light = Scenes::Current().FindObject("LightningBolt");
	ASSERT_TRUE(light);
	const Vector3 first = light->Forward();
	// Both heroes stand almost straight ahead of the boss, at most about 7 degrees off. Moving the
	// target to his right puts it at 90 degrees, so a bolt that follows must turn by far more than
	// 30.
	bolt.SkillTarget()->Unit()->Body().Transform().SetPosition(boss.Body().Position() + Vector3(4, 0, 0));
	Pass(0.05f);
	EXPECT_GT(Angle(first, light->Forward()), 30);
	bolt.Interrupt();
	// No time passes after Interrupt, so the bolt has to vanish within that call.
	EXPECT_FALSE(IsSeen("LightningBolt"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BeamsTest, WhatStaysOnTheGroundIsForNobodyOnARoof)
{
	constexpr std::tuple<const char*, const char*, ButtonState> moves[] = {
		{"Zovozizad", "ZovozizadMotorbike", ButtonState::Hold},
		{"Ruved", "RuvedRageRun", ButtonState::Hold},
		{"Varu", "VaruRubble", ButtonState::Tap},
	};
	IUnit& foe = SpawnDummy({0, 0, 8});
	const Vector3 street = foe.Body().Position();
	IUnit& giant = SpawnEnemy("BossRift", {0, 0, -30});
	const Vector3 away = giant.Body().Position();
	for (const auto& [name, move, button] : moves)
	{
		IUnit& hero = SpawnHero(name);
		IActiveSkill& skill = Teach(hero, move);
		hero.State().SetSkillEnergy(100);
		// On the street the foe makes the move available; three units higher he must not.
		for (const float height : {0.0f, 3.0f})
		{
			Pass(0.5f);
			foe.Body().Transform().SetPosition(street + Vector3::Up * height);
			Pass(0.1f);
			EXPECT_EQ(skill.IsAvailable("Skill", button), height == 0) << move;
		}
		// The foe is still up at height 3 from the last round of the loop, so availability here
		// can come only from the giant. He goes back to his place afterwards, or he would spoil
		// the height check of the next hero.
		giant.Body().Transform().SetPosition(hero.Body().Position() + Vector3::Forward * 1.1f);
		Pass(0.1f);
		EXPECT_TRUE(skill.IsAvailable("Skill", button)) << move << " at a giant right in front";
		giant.Body().Transform().SetPosition(away);
	}
}

TEST_F(BeamsTest, ABikeKicksOnItsWayAndExplodesBehindItsTarget)
{
	IUnit& hero = SpawnHero("Zovozizad");
	hero.State().SetSkillEnergy(100);
	IUnit& target = SpawnDummy({0, 0, 8});
	IUnit& near = SpawnDummy({2.5f, 0, 9});
	IUnit& far = SpawnDummy({-5, 0, 8});
	auto canTurnCamera = [this] { return Get<ICameraManager>().PlayerCamera()->EnabledInput(); };
	IActiveSkill& bike = Teach(hero, "ZovozizadMotorbike");
	Pass(0.2f);
	bike.Use(ButtonState::None, {});
	EXPECT_FALSE(canTurnCamera());
	Pass(0.6f);
	EXPECT_FALSE(canTurnCamera());
	EXPECT_TRUE(IsSeen("Motorbike(Clone)"));
	// The ride is broken off after 0.6 seconds. Camera input must be back at once, and two more
	// seconds show that no explosion follows.
	bike.Interrupt();
	EXPECT_TRUE(canTurnCamera());
	Pass(2);
	EXPECT_THAT(TakeStruck(), IsEmpty()) << "it never got there";

	hero.State().SetSkillEnergy(100);
	bike.Use(ButtonState::None, {});
	Pass(2);
	EXPECT_EQ(bike.Status(), SkillStatus::Success);
	EXPECT_FALSE(IsSeen("Motorbike(Clone)"));
	// The second dummy is about 2.7 from the target and is caught by the ride or its explosion;
	// the third, 5 to the side, is not.
	EXPECT_THAT(TakeStruck(), UnorderedElementsAre(&target, &near));

	// The hero now stands 3 in front of the dummy that was spared before. The passerby is 2 to the
	// side of that dummy and gets hit too, although he is neutral.
	hero.Body().Transform().SetPosition(far.Body().Position() - Vector3::Forward * 3);
	hero.State().SetSkillEnergy(100);
	Pass(0.5f);
	IActiveSkill& close = Teach(hero, "ZovozizadMotorbikeClose");
	IUnit& passerby = SpawnNeutral("Passerby", {-3, 0, 8});
	passerby.State().InitHealthLimit(1000);
	close.Use(ButtonState::None, {});
	Pass(1.5f);
	EXPECT_EQ(close.Status(), SkillStatus::Success);
	EXPECT_THAT(TakeStruck(), AllOf(Contains(&far), Contains(&passerby)));
	EXPECT_TRUE(canTurnCamera());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(BeamsTest, AFighterDashesAtWhoeverStandsTooFarForABlow)
{
	Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
	IUnit& hero = *Get<IPlayerProvider>().Player();
	// The player comes from the real factory here, so he is placed and activated by hand.
	hero.Body().Transform().SetPosition({0, 0.02f, -25});
	hero.SetActive(true);
	hero.State().InitHealthLimit(10000);
	IUnit& fighter = SpawnEnemy("DazuFighter", {});
	IActiveSkill& dash = Teach(fighter, "DazuDash");
	Pass(0.2f);
	for (const float distance : {5.0f, 1.5f})
	{
		SCOPED_TRACE(distance);
		// The place is taken from where the hero is now, because the earlier dash has moved the
		// fighter. Looking forward from there, he faces the hero.
		fighter.Body().Transform().SetPosition(hero.Body().Position() - Vector3::Forward * distance);
		fighter.Body().SetForward(Vector3::Forward);
		Pass(0.1f);
		Struck.clear();
		dash.Use(ButtonState::None, {});
		Pass(4);
		EXPECT_EQ(dash.Status(), SkillStatus::Success);
		// From 5 away the dash lands three hits, from 1.5 two. The 2.5 merely tells the two rounds
		// apart.
		EXPECT_EQ(Struck.size(), distance > 2.5f ? 3u : 2u);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}
