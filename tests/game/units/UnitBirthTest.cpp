/*
 * Spawns heroes, enemies and neutrals in the world of UnitWorld and checks what they are born
 * with, how they walk, and what the rest of the game hears of them. Much of it is about handover:
 * a new hero takes the player's place, and signals, health and battle state must follow him and
 * not the one before. Other tests watch what a birth or a run leaves behind, in objects and in
 * memory.
 */
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;

namespace {

using UnitBirthTest = UnitWorld;

int CountObjects()
{
	int count = 0;
	for ([[maybe_unused]] const SceneObject& object : Scenes::Current().Active().Objects())
		++count;
	return count;
}

} // namespace

TEST_F(UnitBirthTest, HeroThugAndPasserbyAreBornFromContentAlone)
{
	const IUnit& hero = SpawnHero("Korvex");
	const IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	const IUnit& passerby = SpawnNeutral("Passerby", {2, 0, 3});

	EXPECT_EQ(hero.Health().CurrentHp(), 100);
	EXPECT_EQ(hero.Stats().GetStat("baseDamageMultiplier"), 1);
	EXPECT_EQ(hero.Stats().GetStaticStat("hitZRange"), 2);
	EXPECT_EQ(thug.Health().CurrentHp(), 60);
	EXPECT_TRUE(thug.State().Attributes().Has(UnitAttribute::IsBot));
	EXPECT_EQ(passerby.Health().CurrentHp(), 1);
	EXPECT_THAT(ObjectOf(thug).Name(), StartsWith("Enemy("));
	EXPECT_THAT(ObjectOf(passerby).Name(), StartsWith("NPC("));

	// Thirty frames go by first, so that complaints from the first updates are caught as well as
	// those from the birth.
	Pass(0.5f);
	EXPECT_THAT(Complaints(), IsEmpty());
	EXPECT_EQ(ErrorOf([this] { Get<IUnitsDatabase>().Get(UnitId("Nobody")); }), "The unit preset with id Nobody is not found");
}

TEST_F(UnitBirthTest, AllWalkByTheSameRules)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	IUnit& passerby = SpawnNeutral("Passerby", {2, 0, 3});
	for (IUnit* unit : {&hero, &thug, &passerby})
	{
		// A moment to settle on the ground, since units are spawned slightly above zero height.
		Pass(0.1f);
		EXPECT_TRUE(unit->Body().IsGrounded());
		const Vector3 before = unit->Body().Position();
		Run(*unit, {-1, 0}, 0.5f);
		EXPECT_LT(unit->Body().Position().x, before.x - 1);
		EXPECT_LT(unit->Body().Forward().x, -0.9f);
		// He may still be slowing down after Run, so he gets half a second to stop. After that the
		// position must not change at all.
		Pass(0.5f);
		const Vector3 after = unit->Body().Position();
		Pass(0.5f);
		EXPECT_EQ(unit->Body().Position(), after) << "he stands again";
	}
}

TEST_F(UnitBirthTest, WhoStandsOrRunsCostsNoMemory)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	SpawnNeutral("Passerby", {2, 0, 3});
	// Four runs of 0.3 s make about 72 frames, and the pause adds 30: roughly the 100 frames named
	// below.
	auto runThereAndBack = [&] {
		for (IUnit* unit : {&hero, &thug})
			for (const float way : {1.0f, -1.0f})
				Run(*unit, {0, way}, 0.3f);
		Pass(0.5f);
	};
	// Two rounds to warm up, so that what is allocated once and then reused stays out of the
	// count.
	runThereAndBack();
	runThereAndBack();
	// The result is dropped: this call marks where the count begins, and the next one reads it.
	CountAllocations();
	runThereAndBack();
	EXPECT_LE(CountAllocations(), 3) << "in 100 frames, for the first reference to a ground that they come to";
}

TEST_F(UnitBirthTest, WhoCannotBeBornLeavesNothingBehind)
{
	// With nothing but an id the preset can't make a unit, so the birth fails, and the error must
	// name the id.
	auto nobody = std::make_shared<UnitPreset>();
	nobody->Id = UnitId("Nobody");
	const int before = CountObjects();
	EXPECT_THAT(ErrorOf([&] {
		Get<IUnitFactory>().SpawnEnemy(nobody, {}, Quaternion::Identity, {}, {}, true);
	}), HasSubstr("Nobody"));
	// Objects may go only at the end of a frame, so a few frames pass before they are counted
	// again.
	Pass(0.1f);
	EXPECT_EQ(CountObjects(), before);
}

TEST_F(UnitBirthTest, WhatHappensToThePlayerIsToldToTheGame)
{
	const auto& players = Get<IPlayerProvider>();
	std::vector<int> told;
	const Subscription wounds = Game.Engine.Services().Signals().Subscribe<SubtractHealthSignal>(
		[&](const SubtractHealthSignal& signal) { told.push_back(signal.Health); });
	const IUnit& first = SpawnHero("Korvex");
	const IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	// Each wound is fired at the unit itself, and only the current player's goes on to the game. 1
	// is told; 2 comes from the thug; 3 comes from the first hero after the second has replaced
	// him; 4 is told again.
	first.Events().Fire(SubtractHealthSignal{1});
	thug.Events().Fire(SubtractHealthSignal{2});

	const IUnit& second = SpawnHero("Korvex", {2, 0, 0});
	first.Events().Fire(SubtractHealthSignal{3});
	second.Events().Fire(SubtractHealthSignal{4});
	EXPECT_THAT(told, ElementsAre(1, 4));

	EXPECT_EQ(players.Player(), &second);
	std::vector<int> shown;
	const Subscription bar = players.Health().Subscribe([&](int health) { shown.push_back(health); });
	// 100 - 30 + 10.9 gives 80 with the fraction dropped. Both changes fall before the next frame,
	// so 70 is never shown; the leading 100 comes from subscribing.
	second.Health().Subtract(30);
	second.Health().Receive(10.9f);
	Pass(0.05f);
	EXPECT_THAT(shown, ElementsAre(100, 80)) << "once a frame";

	// The player is gone at once, without waiting for a frame.
	dynamic_cast<const Component&>(second).Object().Destroy();
	EXPECT_EQ(players.Player(), nullptr);
}

TEST_F(UnitBirthTest, AWindowThatFailsLeavesTheNextHeroHisVoice)
{
	SpawnHero("Korvex").State().Attributes().TryApply(UnitAttribute::InBattle);
	Pass(0.05f);
	// Subscribing calls the window straight away, so it may throw only after this is set.
	bool isReady = false;
	const Subscription window = Get<IPlayerProvider>().IsInBattle().Subscribe([&] {
		if (isReady)
			throw Exception("No window");
	});
	int told = 0, spawned = 0;
	const Subscription wounds = Game.Engine.Services().Signals().Subscribe<SubtractHealthSignal>([&] { ++told; });
	const Subscription birth = Get<IPlayerProvider>().OnSpawnPlayer().Subscribe([&] { ++spawned; });
	isReady = true;
	// The first hero was in battle and this one isn't, so his birth changes IsInBattle and the
	// window throws in the middle of it. His wounds and his birth must be told all the same.
	SpawnHero("Korvex", {2, 0, 0}).Events().Fire(SubtractHealthSignal{1});
	EXPECT_EQ(told, 1);
	EXPECT_EQ(spawned, 1);
}

TEST_F(UnitBirthTest, AHeroInTheAirPassesThroughBenches)
{
	const Layer player = Layers::Current().Find(LayerName::Player);
	const Layer decor = Layers::Current().Find(LayerName::EnvironmentDecor);
	IUnitAttributesState& hero = SpawnHero("Korvex").State().Attributes();
	IUnitAttributesState& thug = SpawnEnemy("Thug", {0, 0, 3}).State().Attributes();
	// The rule is set for the whole Player layer, so an enemy in the air must not touch it.
	thug.TryApply(UnitAttribute::InAir);
	EXPECT_FALSE(Physics::Current().IgnoresLayers(player, decor));
	// The two attributes overlap, and the benches stay passable until the last of them is gone.
	hero.TryApply(UnitAttribute::InAir);
	hero.TryApply(UnitAttribute::Falling);
	hero.TryRemove(UnitAttribute::InAir);
	EXPECT_TRUE(Physics::Current().IgnoresLayers(player, decor));
	hero.TryRemove(UnitAttribute::Falling);
	EXPECT_FALSE(Physics::Current().IgnoresLayers(player, decor));
}

TEST_F(UnitBirthTest, RulesOfTheContentHold)
{
	const IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	IUnitAttributesState& attributes = thug.State().Attributes();
	EXPECT_TRUE(thug.CanMove());
	attributes.TryApply(UnitAttribute::Landing);
	EXPECT_FALSE(thug.CanMove()) << "or every landing is over at once";
	attributes.TryRemove(UnitAttribute::Landing);
	EXPECT_TRUE(thug.CanMove());
	attributes.TryApply(UnitAttribute::Dying);
	EXPECT_FALSE(thug.CanUseSkill());
}
