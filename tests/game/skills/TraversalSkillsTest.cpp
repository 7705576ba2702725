/*
 * Runs jumps, wall hangs, climbs, a teleport and leaps out of water or a closed district in a
 * simulated world, then checks where the hero ends up and which attributes he carries. A test
 * spawns its units, starts a skill either directly through Use or through the button event that
 * PressJump sends, and advances time with Pass before it measures. The fixture adds helpers but no
 * fields of its own, so whatever a test changes lives in the units and the current scene. Where
 * one hero follows another in the same world, the earlier body is destroyed and given a moment to
 * go.
 */
#include "engine/physics/BoxCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/ICameraManager.h"
#include "game/city/districts/DistrictAreas.h"
#include "game/combat/ICombatManager.h"
#include "game/missions/places/PlayerSpawnPoint.h"
#include "game/missions/places/SpawnPoint.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/models/SkillPositionsProvider.h"
#include "game/skills/traversal/ClimbSkills.h"
#include "game/skills/traversal/JumpSkill.h"
#include "game/skills/traversal/LeavingSkills.h"
#include "game/skills/traversal/TeleportationSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitIK.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitLayers.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct TraversalSkillsTest : UnitWorld
{
	// Goes through the unit's own skills manager, so a model built by hand in a test becomes a
	// skill of that unit and can be used or asked like those it already has.
	static IActiveSkill& Teach(IUnit& unit, std::shared_ptr<const ActiveSkillModel> model)
	{
		return unit.CombatManager().ActiveSkills().Add(std::move(model));
	}

	static bool Has(const IUnit& unit, UnitAttribute attribute) { return unit.State().Attributes().Has(attribute); }

	// The task manager decides which skill answers the button. Tests that want one particular
	// skill call Use on it instead.
	static void PressJump(IUnit& unit)
	{
		unit.CombatManager().SkillTaskManager().HandleEvent("Jump", ButtonState::Press, 0);
	}

	// Advances the world in steps of a sixtieth of a second and samples the height after each,
	// because a single long Pass would only show where the unit ends. The maximum starts at 0, so
	// a unit that stays below y = 0 yields 0.
	float HighestOf(const IUnit& unit, float seconds)
	{
		float highest = 0;
		for (float time = 0; time < seconds; time += 1.0f / 60)
		{
			Pass(1.0f / 60);
			highest = std::max(highest, unit.Body().Position().y);
		}
		return highest;
	}
};

} // namespace

TEST_F(TraversalSkillsTest, AJumpIsAsHighAsItsButtonWasHeld)
{
	IUnit& hero = SpawnHero("Varu");
	Pass(0.2f);
	IActiveSkill& jump = *hero.CombatManager().ActiveSkills().Get("VaruJump");
	// Pairs of hold time and expected peak: 0.1 s gives about 2, 0.5 s about 4 and 3 s about 7,
	// each within 0.5. The same hero jumps all three times, so the three seconds that HighestOf
	// runs also give him time to come down again.
	for (const auto& [hold, height] : {std::pair(0.1f, 2.0f), std::pair(0.5f, 4.0f), std::pair(3.0f, 7.0f)})
	{
		jump.Use(ButtonState::None, {.HoldDuration = hold});
		EXPECT_NEAR(HighestOf(hero, 3), height, 0.5f) << hold;
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, WhoHangsOnAWallFallsOnWhenHisTimeIsUpOrJumpsOff)
{
	IUnit& hero = SpawnHero("Ruved");
	Pass(0.2f);
	// Puts him in mid-air at the wall, facing it, and waits at most about a second for the
	// attribute to appear. It returns his height either way, so whether he really hangs has to be
	// checked by the caller.
	const auto hang = [&] {
		hero.Body().Transform().SetPosition({-7.6f, 5.5f, -31}); // before the bakery
		hero.Body().SetForward({-1, 0, 0});
		for (float time = 0; time < 1 && !Has(hero, UnitAttribute::WallHanging); time += 1.0f / 60)
			Pass(1.0f / 60);
		return hero.Body().Position().y;
	};
	const float height = hang();
	EXPECT_TRUE(Has(hero, UnitAttribute::WallHanging));
	// After two seconds he must still be at the same height, and after three more he must already
	// stand on the ground, so the hang has to end early enough to leave time for the fall.
	Pass(2);
	EXPECT_NEAR(hero.Body().Position().y, height, 0.05f);
	Pass(3);
	EXPECT_TRUE(hero.State().IsOnGround());
	EXPECT_FALSE(Has(hero, UnitAttribute::WallHangingBlocked));

	hang();
	// The stick is moved through the popup's view model, not through the unit's state. The height
	// compared below is still that of the first hang, since the second result is dropped; both
	// hangs begin at the same place.
	Get<IWindowModelsFactory>().Build<InputPopupViewModel>(true)->Direction = Vector2(0, 1);
	EXPECT_GT(HighestOf(hero, 1.5f), height + 1) << "he jumps as soon as the stick is moved";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, WhoeverHasNoEnergyCanStillJump)
{
	auto model = std::make_shared<JumpSkillModel>();
	model->Key = "Hop";
	// The skill is told to spend energy that the freshly spawned hero doesn't have, and it must be
	// available all the same: lacking energy alone doesn't forbid this jump.
	model->HaveToSpendSkillEnergy = true;
	IActiveSkill& hop = Teach(SpawnHero("Korvex"), model);
	EXPECT_FALSE(hop.IsEnoughSkillEnergy());
	EXPECT_TRUE(hop.IsAvailable("", ButtonState::None));
}

TEST_F(TraversalSkillsTest, OnlyThePlainJumpTurnsToTheStickOnAPerch)
{
	for (const auto& [name, jump, turns] :
		{std::tuple("Korvex", "KorvexJump", true), std::tuple("VuvaVor", "VuvaVorJump", false)})
	{
		IUnit& hero = SpawnHero(name);
		Pass(0.2f);
		// He doesn't really stand on a perch; the attribute is applied by hand, and the stick then
		// points along +x.
		hero.State().Attributes().TryApply(UnitAttribute::OnPillar);
		hero.State().SetStickDirection({1, 0});
		hero.CombatManager().ActiveSkills().Get(jump)->Use(ButtonState::None, {});
		// For a forward vector of length 1, an x above 0.9 means he looks within about 26 degrees
		// of the stick's direction. Korvex has to get there and VuvaVor must not.
		EXPECT_EQ(hero.Body().Forward().x > 0.9f, turns) << name;
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(TraversalSkillsTest, OnlyHandsReachOverAnEdge)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	auto model = std::make_shared<ClimbOnSurfaceSkillModel>();
	model->Key = "ClimbOver";
	model->TransitionDuration = 1;
	// Both limbs get an attach event although only the hand may gain weight. Without the foot's
	// event its weight of 0 would prove nothing.
	model->Limbs.AttachEvents.Add({IkGoal::LeftFoot, AnimatorEventName("leftFoot")});
	model->Limbs.AttachEvents.Add({IkGoal::LeftHand, AnimatorEventName("leftHand")});
	Teach(hero, model).Use(ButtonState::None, {});
	// The events are raised by hand after Use, and the weights are read 0.1 s later, while the
	// transition with its duration of 1 is still under way.
	hero.Animator().AnimatorEvent("leftFoot");
	hero.Animator().AnimatorEvent("leftHand");
	Pass(0.1f);
	EXPECT_EQ(hero.Animator().IK()->GetPosition(IkGoal::LeftFoot).Weight.Value(), 0);
	EXPECT_GT(hero.Animator().IK()->GetPosition(IkGoal::LeftHand).Weight.Value(), 0);
}

TEST_F(TraversalSkillsTest, ATeleportEndsBehindSomebodysBack)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 4});
	Pass(0.2f);
	// The thug has to lie within this volume, or the availability asserted below fails and the
	// teleport is never tried.
	auto search = std::make_shared<SearchUnitConfig>();
	search->MaxTargetsCount = 1;
	search->ScanMethod = VolumeScanMethod::Angle;
	search->AllowUnitsInSearchArea = true;
	search->AngleScanVolumeConfig.AvailableDistance = {0, 10};
	search->AngleScanVolumeConfig.HorizontalViewAngle = 90;
	search->AngleScanVolumeConfig.VerticalViewAngle = 90;
	auto model = std::make_shared<TeleportationSkillModel>();
	model->Key = "Vanish";
	model->SearchConfig = search;
	model->TpPointModel = Make<BehindUnitsBackPositions>();
	// Invulnerable is checked right after Use and again a full second later, well past this delay,
	// so the test sees it both given and taken back.
	model->ReleaseUnitDelay = 0.2f;
	model->Attributes.Add(UnitAttribute::Invulnerable);
	IActiveSkill& vanish = Teach(hero, model);
	ASSERT_TRUE(vanish.IsAvailable("", ButtonState::None));
	vanish.Use(ButtonState::None, {});
	EXPECT_TRUE(Has(hero, UnitAttribute::Invulnerable));
	Pass(1);
	EXPECT_EQ(vanish.Status(), SkillStatus::Success);
	EXPECT_FALSE(Has(hero, UnitAttribute::Invulnerable));
	// Points from the hero to the thug. A positive product with the thug's forward means the hero
	// is behind him, and one with the hero's own forward means he faces him. With the thug at z =
	// 4 looking along -z and the hero at z = 5, the vector is (0, 0, -1) and the first product is
	// 1.
	const Vector3 toThug = thug.Body().Position() - hero.Body().Position();
	EXPECT_LT(toThug.Length(), 1.2f);
	EXPECT_GT(Dot(toThug, thug.Body().Forward()), 0);
	EXPECT_GT(Dot(toThug, hero.Body().Forward()), 0) << "he looks at him";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, WhoLeavesTheWaterLeapsToTheNearestPlace)
{
	IUnit& hero = SpawnHero("Korvex");
	auto& places = *Scenes::Current().Find<PlayerSpawnPoint>();
	// The two places lie on opposite sides in x, so the check for x above 1 at the end tells which
	// of them he leapt to.
	for (const Vector3& place : {Vector3(-30, 0, -30), Vector3(5, 0, -30)})
	{
		SceneObject& object = Scenes::Current().Create("Place");
		object.SetPosition(place);
		places.SpawnPoints.Add(object.Add<SpawnPoint>());
	}
	auto model = std::make_shared<LeaveWaterSkillModel>();
	model->Key = "Leave";
	model->JumpVerticalVelocity = 4;
	model->JumpForwardVelocity = 6;
	model->IncreaseVelocityDuration = 0.5f;
	Pass(0.2f);
	IActiveSkill& leave = Teach(hero, model);
	leave.Use(ButtonState::None, {});
	// A little longer than the 0.5 s in which the velocity grows: the skill must be over by then,
	// while he is still expected above y = 0.5.
	Pass(0.7f);
	EXPECT_EQ(leave.Status(), SkillStatus::Success);
	EXPECT_GT(hero.Body().Position().x, 1);
	EXPECT_GT(hero.Body().Position().y, 0.5f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, TheJumpButtonAlsoLeadsOutOfTheCanalAndOutOfALockedDistrict)
{
	for (const char* name : {"Korvex", "Varu", "VuvaVor"})
	{
		SCOPED_TRACE(name);
		IUnit& hero = SpawnHero(name, {0, -2.9f, 75});
		Pass(0.2f);
		// Makes sure he is really down in the canal, because the same button starts a different
		// skill depending on where he is.
		ASSERT_LT(hero.Body().Position().y, -2.5f);
		PressJump(hero);
		EXPECT_EQ(hero.CombatManager().ActiveSkills().RunningSkill()->Key(), "LeaveWater");
		Pass(3);
		EXPECT_GT(hero.Body().Position().y, -0.1f);

		// Back on the street and without leftover velocity, so that the leap out of the canal
		// doesn't carry over into the next part.
		hero.Body().Transform().SetPosition({0, 0.1f, -30});
		hero.Body().SetVelocity({});
		Pass(1);
		SceneObject& smoke = Scenes::Current().Create("Smoke");
		smoke.SetLayer(Layers::Current().Find(LayerName::DistrictLockerDamageSurface)); // it hurts him as he leaps
		// The centre is 5 away from where he was put and the radius is 10, so he stands well
		// inside the smoke. As a trigger it marks a region without pushing him out.
		smoke.SetPosition({0, 0, -35});
		smoke.Add<SphereCollider>().Radius = 10;
		smoke.Find<SphereCollider>()->IsTrigger = true;
		auto& locker = smoke.Add<DistrictLocker>();
		// Each round names its district after the hero. The locker gets its storage through
		// Construct before it is enabled.
		locker.District = DistrictId(name);
		locker.Construct(Get<IDistrictLockersStorage>());
		locker.Enable();
		PressJump(hero);
		EXPECT_EQ(hero.CombatManager().ActiveSkills().RunningSkill()->Key(), "LeaveDistrict");
		Pass(2);
		// Compared with the sphere's radius of 10: he has to be out of the smoke, and from there
		// the next press must not start LeaveDistrict again.
		EXPECT_GT(Distance(hero.Body().Position(), locker.Center()), 10);
		PressJump(hero);
		EXPECT_NE(hero.CombatManager().ActiveSkills().RunningSkill(), hero.CombatManager().ActiveSkills().Get("LeaveDistrict"));
		smoke.Destroy();
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, VuvaVorFloatsWhenSheFallsAndTheButtonIsPressed)
{
	IUnit& hero = SpawnHero("VuvaVor");
	Pass(0.5f);
	hero.Body().Transform().SetPosition({0, 15, -30});
	Pass(0.3f);
	// The press has to come during a fall, so the test stops here if he isn't falling yet.
	ASSERT_TRUE(Has(hero, UnitAttribute::Falling));
	PressJump(hero);
	Pass(0.5f);
	EXPECT_TRUE(Has(hero, UnitAttribute::FloatInAir));
	// Taken only once the floating has begun, so the drop before it doesn't count. In the two
	// seconds that follow she may drift by 1 at most.
	const float height = hero.Body().Position().y;
	Pass(2);
	EXPECT_NEAR(hero.Body().Position().y, height, 1);
	PressJump(hero);
	Pass(2);
	EXPECT_GT(hero.Body().Position().y, height - 1) << "she doesn't jump where she floats";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TraversalSkillsTest, VuvaVorLandsOnWhateverBearsHer)
{
	SceneObject& crate = Scenes::Current().Create("Crate");
	crate.SetLayer(Layers::Current().Find(LayerName::DestroyableObject));
	// With its centre at 0.5 and a height of 1 the crate's top is at y = 1, which is the height
	// she must come back to in the last check.
	crate.SetPosition({0, 0.5f, -30});
	crate.Add<BoxCollider>().Size = Vector3(2, 1, 2);
	IUnit& hero = SpawnHero("VuvaVor", {0, 0, 5});
	Pass(0.2f);
	hero.Body().Transform().SetPosition({0, 1.1f, -30});
	Pass(1.5f);
	PressJump(hero);
	Pass(0.5f);
	// Half a second after the press the skill must still run, and three seconds later it must have
	// ended by itself. If the crate's layer didn't count as ground, it could go on although she
	// had landed.
	EXPECT_TRUE(hero.CombatManager().ActiveSkills().HasRunningSkill());
	Pass(3);
	EXPECT_FALSE(hero.CombatManager().ActiveSkills().HasRunningSkill());
	EXPECT_NEAR(hero.Body().Position().y, 1, 0.1f);
}

TEST_F(TraversalSkillsTest, AWallIsLeftAsFastAsHeRanButNeitherSlowerNorFasterThanHeMay)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.2f);
	IActiveSkill& jump = *hero.CombatManager().ActiveSkills().Get("WallJump");
	// Pairs of speed before and after: 1 is raised to 8, 11 stays as it is and 30 is cut to 14,
	// which is the old speed clamped to the range from 8 to 14.
	for (const auto& [before, after] : {std::pair(1.0f, 8.0f), std::pair(11.0f, 11.0f), std::pair(30.0f, 14.0f)})
		for (const bool isBackflip : {false, true})
		{
			hero.Body().Transform().SetPosition({0, 10, -30});
			hero.Body().SetForward({-1, 0, 0});
			hero.Body().SetVelocity({0, before, 0});
			SkillParameters away;
			// This vector has a length of about 1.41, yet the expected speeds don't contain that
			// factor, so it may only count as a direction.
			away.Direction = Vector3(1, 1, 0);
			away.IsBackflip = isBackflip;
			jump.Use(ButtonState::None, away);
			EXPECT_NEAR(hero.Body().Velocity().Length(), after, 0.01f);
			EXPECT_EQ(hero.Body().Forward().x < 0, isBackflip) << "who flips keeps looking at the wall";
			EXPECT_TRUE(Has(hero, UnitAttribute::PlayingJumpAnimation));
			// Interrupted at once, so each of the six rounds starts afresh and the attribute is
			// seen to go together with the skill.
			jump.Interrupt();
			EXPECT_FALSE(Has(hero, UnitAttribute::PlayingJumpAnimation));
		}
	EXPECT_THAT(Complaints(), IsEmpty());
}
