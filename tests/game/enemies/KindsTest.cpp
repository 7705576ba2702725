/*
 * Checks single kinds of enemies with their authored skills instead of the test blow of the base
 * class. `TakeInstead` picks the kind, and the tests about attacks then put the series from the
 * kind's behaviour asset back before they spawn anybody. The others look at what is special to a
 * kind: a slow arrival, a generator tied to its guard, or a lost weapon.
 */
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitLayers.h"
#include "tests/game/enemies/BrawlWorld.h"

#include <set>

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct KindsTest : BrawlWorld
{
	// The attacks that this kind of enemy uses against somebody who stands there.
	std::set<std::string> AttacksOf(const std::string& kind, float seconds)
	{
		TakeInstead(kind);
		// Copied first, because the series are moved out below and the loaded asset has to keep
		// its own.
		auto authored = CopyOf(*Assets::Current().Get<EnemyBehaviourConfig>(kind + "Behaviour"));
		Behaviour().Series = std::move(authored->Series);
		IUnit& hero = SpawnTarget({0, 0, 9});
		IUnit& enemy = SpawnThug({});
		std::set<std::string> used;
		Watch(seconds, [&] {
			// Looks at the running skill once a frame. The set keeps each key once, however long
			// or often the skill runs.
			if (const IActiveSkill* skill = enemy.CombatManager().ActiveSkills().RunningSkill())
				used.emplace(skill->Key());
			// Healed after every frame, so that the hero lasts for the whole watch and there is
			// somebody left to attack.
			hero.Health().Restore();
		});
		// Both go before the next call, or the enemies of one kind would mix with those of the
		// next.
		enemy.Body().Destroy();
		hero.Body().Destroy();
		return used;
	}
};

} // namespace

TEST_F(KindsTest, ABruteChargesAndSlams)
{
	// Sets are compared as a whole: an attack that is missing fails the test, and so does one too
	// many.
	EXPECT_EQ(AttacksOf("Brute", 40), (std::set<std::string>{"BruteCharge", "BruteSlam"}));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, AShieldmanStrikesWhileHisArmsAreUp)
{
	TakeInstead("Shieldman");
	Behaviour().Series = std::move(CopyOf(*Assets::Current().Get<EnemyBehaviourConfig>("ShieldmanBehaviour"))->Series);
	SpawnTarget({0, 0, 2});
	IUnit& bearer = SpawnThug({});
	const IActiveSkillsManager& skills = bearer.CombatManager().ActiveSkills();
	int strikes = 0, fromBehindHisArms = 0;
	Watch(20, [&] {
		const bool isStriking = skills.Get("ThugPunch")->Status() == SkillStatus::Running;
		// Adds 1 per frame, so both numbers measure time spent striking rather than single
		// punches.
		strikes += isStriking;
		fromBehindHisArms += isStriking && skills.Get("ShieldmanBlock")->Status() == SkillStatus::Running;
	});
	EXPECT_GT(fromBehindHisArms, 0) << "of " << strikes;
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, AGunmanAlsoHitsWhoStandsAboveHim)
{
	SceneObject& container = Scenes::Current().Create("Container");
	container.SetPosition({0, 1.5f, -22});
	container.SetLayer(Layers::Current().Find(LayerName::Environment));
	// The top is at 1.5 + 3 / 2 = 3, the height at which the hero is spawned.
	container.Add<BoxCollider>().Size = Vector3{2, 3, 2};
	TakeInstead("Gunman");
	Behaviour().Series = std::move(CopyOf(*Assets::Current().Get<EnemyBehaviourConfig>("GunmanBehaviour"))->Series);
	IUnit& hero = SpawnTarget({0, 3, 8});
	SpawnThug({});
	Pass(15);
	// Confirms that he is still up there. Had he fallen off, losing health would say nothing about
	// shots aimed upwards.
	EXPECT_GT(hero.Body().Position().y, 2.9f);
	EXPECT_LT(hero.Health().Normalize(), 1);
}

TEST_F(KindsTest, EachWhoShootsJumpsOrCastsDoesSo)
{
	const std::pair<const char*, std::set<std::string>> kinds[] = {
		{"Gunman", {"GunmanShot"}},
		{"Sniper", {"SniperShot"}},
		{"DazuGunner", {"DazuBarrage"}},
		{"PortalBeast", {"BeastJump", "NinjaFlurry"}},
		{"PortalCaster", {"RiftBolts"}},
		{"BossRift", {"BruteCharge", "RiftStep", "NinjaFlurry", "BruteSlam"}},
	};
	for (const auto& [kind, attacks] : kinds)
	{
		SCOPED_TRACE(kind);
		EXPECT_EQ(AttacksOf(kind, 20), attacks);
		EXPECT_THAT(Complaints(), IsEmpty());
	}
}

TEST_F(KindsTest, WhatCameThroughARiftFindsItsFeetFirst)
{
	TakeInstead("RiftHound");
	auto authored = CopyOf(*Assets::Current().Get<EnemyBehaviourConfig>("RiftHoundBehaviour"));
	Behaviour().EnemyBehaviourConfiguration = std::move(authored->EnemyBehaviourConfiguration);
	SpawnTarget({0, 0, 6});
	IUnit& hound = SpawnThug({});
	// Looks at both sides of the arrival: after 1 second it must still be going on, after 2 it
	// must be over.
	Pass(1);
	EXPECT_EQ(StateOf(hound), "Spawning");
	Pass(1);
	EXPECT_NE(StateOf(hound), "Spawning");
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, AShieldGeneratorStandsAsLongAsSomebodyGuardsIt)
{
	TakeInstead("ShieldGenerator");
	// Leaves the generator without any attack. The guard isn't affected, as the next `TakeInstead`
	// builds a new behaviour.
	Behaviour().Series = Empty;
	IUnit& generator = SpawnThug({});
	TakeInstead("Thug");
	IUnit& guard = SpawnThug({2, 0, 0});
	IUnit& hero = SpawnTarget({0, 0, 6});
	Pass(3);
	// The guard was given no such health here, so it has to come from the generator.
	EXPECT_GT(guard.State().AbsorbHealth().Value(), 0);
	const Vector3 place = generator.Body().Position();

	Strike(hero, generator, "KnockDownHit");
	Pass(2);
	// While the guard lives, the hit costs the generator health but neither kills it nor moves it
	// by more than 0.01.
	EXPECT_LT(generator.Health().Normalize(), 1);
	EXPECT_LT(Distance(generator.Body().Position(), place), 0.01f) << Reactions(generator);
	EXPECT_FALSE(IsDead(generator));

	// One hit may not be enough, as the guard has extra health to absorb it. The generator must
	// then be dead at once, before any time passes.
	while (!IsDead(guard))
		Strike(hero, guard, "KnockDownHit");
	EXPECT_TRUE(IsDead(generator));
	Pass(5);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, AShieldGeneratorFallsApartWhereItStands)
{
	TakeInstead("ShieldGenerator");
	Behaviour().Series = Empty;
	IUnit& hero = SpawnTarget({0, 0, 6});
	IUnit& generator = SpawnThug({});
	Pass(1);
	const Vector3 place = generator.Body().Position();
	// With 1% left a single hit destroys it, so its death and the knock-down come from the same
	// strike.
	generator.Health().SetNormalize(0.01f);
	Strike(hero, generator, "KnockDownHit");
	EXPECT_TRUE(IsDead(generator));
	for (int frame = 0; frame < 20; ++frame)
	{
		// Checked before the first frame too, then for about a third of a second, so that even a
		// brief push would be noticed.
		EXPECT_LT(Distance(generator.Body().Position(), place), 0.01f) << Reactions(generator);
		Pass(1.0f / 60);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, WhoeverLostHisBatFetchesIt)
{
	TakeInstead("ThugBat");
	SpawnTarget({0, 0, 9});
	IUnit& thug = SpawnThug({});
	Pass(1);
	ASSERT_TRUE(thug.Weapons().IsEquipped());
	thug.Weapons().DropCurrentWeapon(false, {3, 1, 0}, true);
	Pass(0.1f);
	// Only a tenth of a second has passed, too little to fetch the bat, so this shows that the
	// drop worked.
	EXPECT_FALSE(thug.Weapons().IsEquipped());
	// Gives him up to 30 seconds and stops as soon as he holds a weapon again.
	for (int second = 0; second < 30 && !thug.Weapons().IsEquipped(); ++second)
		Pass(1);
	EXPECT_TRUE(thug.Weapons().IsEquipped());
	EXPECT_THAT(Complaints(), IsEmpty());
}
