/*
 * Plays gadgets as the player would: the fixture puts up the player's hero, Give adds an active
 * skill and Upgrade a passive one, and Press sends button events through the skill task manager.
 * The tests then let time run and read charges, stuns and lost health, or count the turrets and
 * drones in the active scene with All. The hero is looked up on each call, because Be replaces
 * him, and gadgets go to whoever is the hero at that moment.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IPlayerEnergeticShieldService.h"
#include "game/combat/Projectile.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/gadgets/FireflyDronePassiveSkill.h"
#include "game/skills/gadgets/StunTurret.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/Allocations.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// The player's hero, with whatever gadgets a test gives him.
struct GadgetsTest : UnitWorld
{
	const Vector3 Road{0, 0.02f, -30};

	GadgetsTest() { Be("Korvex"); }

	// The constructor has already made Korvex the hero, so a test that calls this replaces him.
	// Gadgets come after it, since they are added to the unit and not to the player.
	void Be(std::string_view hero)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId(hero), 1));
		Get<IHeroesSquadService>().TrySelectMember(CharacterId(hero));
		Get<IPlayerFactory>().RegeneratePlayer(Get<IHeroesSquadService>().SelectedMember(), Road, Quaternion::Identity);
		Hero().SetActive(true);
		Pass(0.2f);
	}

	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

	IActiveSkill& Give(std::string_view gadget)
	{
		return Hero().CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(gadget));
	}
	void Upgrade(std::string_view upgrade)
	{
		Hero().CombatManager().PassiveSkills().Add(Assets::Current().Get<PassiveSkillModel>(upgrade));
	}
	// A tap arrives as Press and Tap, a hold as Press and Hold. No Release follows.
	void Press(std::string_view family, ButtonState button = ButtonState::Tap)
	{
		for (ButtonState state : {ButtonState::Press, button})
			Hero().CombatManager().SkillTaskManager().HandleEvent(family, state, 0);
	}

	static bool IsStunned(const IUnit& unit) { return unit.State().Attributes().Has(UnitAttribute::Stunned); }
	static int Lost(const IUnit& unit) { return unit.Health().MaxHp() - unit.Health().CurrentHp(); }

	// The pointers don't own anything and are good only while the summon is there, so ask again
	// after a step that may have removed one.
	template<class Summon>
	static std::vector<Summon*> All()
	{
		std::vector<Summon*> all;
		for (SceneObject& object : Scenes::Current().Active().Objects())
			if (auto* summon = object.Find<Summon>())
				all.push_back(summon);
		return all;
	}

	// With somebody who means it.
	void BeginFight(IUnit& enemy)
	{
		enemy.State().Attributes().TryApply(UnitAttribute::HasAgro);
		// Goes in single frames to return as soon as the battle begins. Only that ends the loop,
		// so the enemy has to be one who draws the hero into battle.
		while (!Hero().State().InBattle().Value())
			Pass(1.0f / 60);
	}

	IUnit& SpawnStanding(const Vector3& place) // he doesn't fight back
	{
		IUnit& thug = SpawnEnemy("Thug", place);
		thug.EnemyController()->SetEnableAI(false);
		return thug;
	}
};

} // namespace

TEST_F(GadgetsTest, EachWebIsForSomebodyWhoIsFreeAndCostsACharge)
{
	IActiveSkill& webs = Give("WebShotGadget");
	IUnit& near = SpawnStanding({0, 0, 5});
	IUnit& far = SpawnStanding({2, 0, 8});
	Pass(0.1f);
	Press("WebShot", ButtonState::Hold);
	EXPECT_NE(webs.Status(), SkillStatus::Running) << "all at once has to be bought";
	Press("WebShot");
	Pass(0.2f);
	Press("WebShot"); // goes on with the next one
	Press("WebShot", ButtonState::Hold);
	Pass(0.9f);
	EXPECT_TRUE(IsStunned(near));
	EXPECT_TRUE(IsStunned(far));
	EXPECT_EQ(webs.Status(), SkillStatus::Success);
	// Two webs were shot. The tolerance leaves room for a charge that is partly back already.
	EXPECT_NEAR(webs.GetCurrentCharges(), 1, 0.5f);
	Pass(2);
	EXPECT_FALSE(IsStunned(near));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, AHeldButtonShootsAllWebsInTurn)
{
	IActiveSkill& webs = Give("WebShotGadget");
	IUnit& first = SpawnStanding({-2, 0, 6});
	IUnit& second = SpawnStanding({2, 0, 6});
	Press("WebShot");
	Pass(0.6f);
	// Bought after one web is gone: a count of 4 shows that the spent one is given back along with
	// the new room.
	Upgrade("WebShotCharges");
	EXPECT_EQ(webs.GetCurrentCharges(), 4) << "more room comes full";
	Upgrade("WebShotSalvo");
	// Waits until the first web has worn off, so that both stuns below come from the held button.
	Pass(3);
	Press("WebShot", ButtonState::Hold);
	Pass(0.8f);
	// The salvo uses up all four charges, although only two thugs are there.
	EXPECT_EQ(webs.GetCurrentCharges(), 0);
	EXPECT_TRUE(IsStunned(first));
	EXPECT_TRUE(IsStunned(second));
	Pass(3.5f);
	EXPECT_GE(webs.GetCurrentCharges(), 1);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ATurretStandsBeforeTheHeroAndWrapsWhoeverComesNear)
{
	IActiveSkill& turrets = Give("StunTurretGadget");
	IUnit& thug = SpawnStanding({0, 0, 9});
	IUnit& far = SpawnStanding({0, 0, 20});
	Press("StunTurret");
	EXPECT_LT(turrets.GetCurrentCharges(), 1);
	ASSERT_EQ(All<StunTurret>().size(), 1);
	// Only good until the turret's time is up; it isn't used after the next check.
	const SceneObject& turret = All<StunTurret>()[0]->Object();
	EXPECT_NEAR(Distance(turret.Position(), Road), 2.9f, 0.2f);

	FrameLoop::Current().Time().SetTimeScale(0);
	// These 3 s would be more than enough to stun him, as 1.5 s are below once time runs again.
	Pass(3);
	EXPECT_FALSE(IsStunned(thug)) << "a pause holds it";
	FrameLoop::Current().Time().SetTimeScale(1);
	Pass(1.5f);
	EXPECT_TRUE(IsStunned(thug));
	Pass(8);
	EXPECT_FALSE(IsStunned(far));
	// Without the pause 1.5 + 8 + 0.7 = 10.2 s have passed, and by then the turret has to be gone.
	Pass(0.7f);
	EXPECT_THAT(All<StunTurret>(), IsEmpty()) << "its time is up";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ATurretFindsRoomBesideAWall)
{
	SceneObject& wall = Scenes::Current().Create("Wall");
	wall.SetPosition(Road + Vector3(0, 1, 1.4f)); // so thin that there is room behind it
	wall.SetLayer(Layers::Current().Find("Environment"));
	wall.Add<BoxCollider>().Size = Vector3{12, 3, 0.2f};
	Give("StunTurretGadget");
	Press("StunTurret");
	ASSERT_EQ(All<StunTurret>().size(), 1);
	const Vector3 place = All<StunTurret>()[0]->Object().Position();
	// The wall reaches from 1.3 to 1.5 m before the hero, while a turret in the open stands about
	// 2.9 m away, which would be behind it. It has to stay on the hero's side and still keep 0.9 m
	// from him.
	EXPECT_LT(place.z, wall.Position().z);
	EXPECT_GT(Distance(place, Road), 0.9f);
	EXPECT_NEAR(place.y, 0, 0.1f);
}

TEST_F(GadgetsTest, AHeldButtonBlowsAllTurretsUpForNothing)
{
	IActiveSkill& turrets = Give("StunTurretGadget");
	IUnit& thug = SpawnStanding({0, 0, 6});
	// The detonation isn't bought yet, so a hold neither blows anything up nor puts up a turret.
	Press("StunTurret", ButtonState::Hold);
	EXPECT_THAT(All<StunTurret>(), IsEmpty());
	Upgrade("StunTurretDetonation");
	Press("StunTurret");
	// No time passes from here to the end, so no charge can come back meanwhile and the two counts
	// can be compared exactly.
	const float charges = turrets.GetCurrentCharges();
	Hero().CombatManager().SkillTaskManager().HandleEvent("Attack", ButtonState::Hold, 0);
	EXPECT_EQ(All<StunTurret>().size(), 1) << "that is another button";
	Press("StunTurret", ButtonState::Hold);
	EXPECT_THAT(All<StunTurret>(), IsEmpty());
	EXPECT_GE(Lost(thug), 20);
	EXPECT_EQ(turrets.GetCurrentCharges(), charges);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ALostMissionTakesTurretsAndDronesAlongAndNobodyIsHurt)
{
	Be("Vurever");
	Give("StunTurretGadget");
	Upgrade("StunTurretDetonation");
	Upgrade("FireflyDroneGadget");
	IUnit& thug = SpawnStanding({0, 0, 6});
	BeginFight(thug);
	Pass(1.2f);
	Hero().CombatManager().ActiveSkills().Get("StunTurretGadget")->Use(ButtonState::Tap, {});
	ASSERT_EQ(All<StunTurret>().size(), 1);
	ASSERT_EQ(All<FireflyDrone>().size(), 1);
	// With the detonation bought, a turret could hurt him when it goes. The loss is kept to show
	// that the restart doesn't set it off.
	const int lost = Lost(thug);
	Game.Engine.Services().Signals().Tell(MissionRestartSignal{});
	// There is no Pass before this: the signal has to clear the scene at once.
	EXPECT_THAT(All<StunTurret>(), IsEmpty());
	EXPECT_THAT(All<FireflyDrone>(), IsEmpty());
	EXPECT_EQ(Lost(thug), lost);
	Pass(1.5f);
	EXPECT_EQ(All<FireflyDrone>().size(), 1) << "the next fight has its own";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, DronesComeToAFightAndShootForTheirHero)
{
	Be("Vurever");
	Upgrade("FireflyDroneGadget");
	// The gadget alone brings no drone, not even after a while; it takes a fight.
	Pass(2);
	EXPECT_THAT(All<FireflyDrone>(), IsEmpty());
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 12});
	IUnit& gunman = SpawnEnemy("Gunman", {3, 0, 12});
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	BeginFight(gunman);
	Pass(1.2f);
	ASSERT_EQ(All<FireflyDrone>().size(), 1);
	EXPECT_TRUE(gunman.State().Attributes().Has(UnitAttribute::TargetedByFireflyDrone)) << "who shoots comes first";
	Upgrade("FireflyDroneCount");
	Pass(0.2f);
	EXPECT_EQ(All<FireflyDrone>().size(), 2);
	EXPECT_TRUE(thug.State().Attributes().Has(UnitAttribute::TargetedByFireflyDrone)) << "the second one takes the other";
	Get<IDebugOptionsPanel>().Use("ShowAttackSphere = on");
	Pass(5);
	EXPECT_TRUE(All<FireflyDrone>()[0]->AttackSphere->IsActive());
	EXPECT_GT(Lost(gunman), 0);
	EXPECT_GT(Lost(thug), 0);

	gunman.Body().Destroy();
	thug.Body().Destroy();
	// With both enemies gone the fight is over, and the drones have to leave within 4.5 s.
	Pass(4.5f);
	EXPECT_THAT(All<FireflyDrone>(), IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ADroneGoesWithItsHero)
{
	Be("Vurever");
	Upgrade("FireflyDroneGadget");
	BeginFight(SpawnStanding({0, 0, 8}));
	Pass(1.2f);
	ASSERT_EQ(All<FireflyDrone>().size(), 1);
	Hero().Body().Destroy();
	Pass(0.1f);
	EXPECT_THAT(All<FireflyDrone>(), IsEmpty());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ADroneAddsARocketToItsHerosBlow)
{
	Be("Vurever");
	Upgrade("FireflyDroneGadget");
	Upgrade("FireflyDroneRocket");
	Pass(6); // it is loaded by then
	IUnit& thug = SpawnStanding({0, 0, 8});
	BeginFight(thug);
	Pass(1.1f);
	ASSERT_EQ(All<FireflyDrone>().size(), 1);
	// He has to be unhurt up to the blow, so that the 12 below are what came after it.
	ASSERT_EQ(Lost(thug), 0);
	Press("Attack");
	Pass(1);
	EXPECT_GE(Lost(thug), 12);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, ADroneJumpsToWhomNoPathLeadsButNotPastHim)
{
	Be("Vurever");
	SceneObject& roof = Scenes::Current().Create("Roof");
	roof.SetPosition(Road + Vector3(0, 8, 16));
	roof.SetLayer(Layers::Current().Find("Environment"));
	roof.Add<BoxCollider>().Size = Vector3{6, 0.5f, 6};
	// The roof's upper side is at 8.27 m (0.02 + 8 + 0.25), so 8.3 puts him just above it.
	IUnit& thug = SpawnStanding({0, 8.3f, 13.5f});
	Upgrade("FireflyDroneGadget");
	BeginFight(thug);
	Pass(3);
	ASSERT_EQ(All<FireflyDrone>().size(), 1);
	const SceneObject& drone = All<FireflyDrone>()[0]->Object();
	int jumps = 0;
	for (int frame = 0; frame < 120; ++frame)
	{
		const Vector3 before = drone.Position();
		Pass(1.0f / 60);
		// More than 1 m within a frame would be over 60 m/s, so it counts as a jump and not as
		// flying. One is allowed in these 120 frames; a drone that kept landing past him would
		// jump back and forth.
		jumps += Distance(before, drone.Position()) > 1;
	}
	EXPECT_LT(Distance(drone.Position(), thug.Body().Position()), 9);
	EXPECT_LE(jumps, 1);
	EXPECT_GT(Lost(thug), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(GadgetsTest, AnEnergeticShieldBlocksTheFirstBlowsOfAFight)
{
	Be("Zuveruzo");
	Upgrade("EnergeticShieldGadget");
	Upgrade("EnergeticShieldStrength");
	IUnit& thug = SpawnStanding({0, 0, 1});
	BeginFight(thug);
	Pass(0.1f);
	auto& shield = Get<IPlayerEnergeticShieldService>();
	EXPECT_EQ(shield.AbsorbHits().Value(), 5);
	const Ref<IUnit> hero = Hero();
	// The receivers are passed as an address and a count, which is why the hero is kept in a Ref
	// of his own.
	thug.CombatManager().SendDamage({.Damage = 10}, {&hero, 1});
	EXPECT_EQ(Lost(*hero), 0);
	EXPECT_EQ(shield.AbsorbHits().Value(), 4);

	Be("Korvex"); // it helps him too, but fills up for its owner alone
	const Ref<IUnit> friendly = Hero();
	// Four hits are left, so of five blows four are absorbed and one costs 10.
	for (int blow = 0; blow < 5; ++blow)
		thug.CombatManager().SendDamage({.Damage = 10}, {&friendly, 1});
	EXPECT_EQ(Lost(*friendly), 10);
	Pass(10);
	EXPECT_EQ(shield.AbsorbHits().Value(), 0);
}

TEST_F(GadgetsTest, WhatFliesAsksForNoMemory)
{
	IUnit& thug = SpawnStanding({0, 0, 25});
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	// A copy, so that the summoner and the reload time set here don't get into the asset. A reload
	// time of 100 is far beyond the 3 s that both rounds take together.
	const std::shared_ptr<FireflyDroneModel> drone =
		CopyOf(Assets::Current().Get<FireflyDronePassiveSkillModel>("FireflyDroneGadget")->FireflyDroneModel).Share();
	drone->Summoner = Hero();
	drone->ReloadTime = 100;
	for (int i = 0; i < 3; ++i)
		Get<ISummonsManager>().Spawn<FireflyDroneModel>(Road + Vector3::Right * static_cast<float>(i), Quaternion::Identity, drone);
	const StunTurretShotData web{
		.ProjectileKeyId = PoolableElementId("webShot"), .ProjectileSpeed = 10, .ProjectileRotationSpeed = 10};
	// The first round may still ask for memory. The count taken in the middle of a round is
	// dropped, firing included, so the check at the end is about the last second of the second
	// round.
	for (int round = 0; round < 2; ++round)
	{
		for (int i = 0; i < 10; ++i)
			Fire(web, {.Inflictor = Hero()}, Hero().Body().Transform(), thug);
		Pass(0.5f);
		CountAllocations();
		Pass(1);
	}
	EXPECT_EQ(CountAllocations(), 0);
}
