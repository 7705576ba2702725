/*
 * Checks what is thrown in an arc: grenades and poison that enemies throw at the hero, and the
 * controller that moves a thrown object. The hero stands 8 ahead of the thrower, and most tests
 * compare his lost health at chosen moments of the flight. The last one leaves the fight out and
 * counts the frames a bare object needs.
 */
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/throws/ThrowController.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct LobbedTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex", {0, 0, 8});

	// Somebody of that kind throws at the hero, and thinks of nothing else.
	IUnit& Throw(std::string_view kind, std::string_view skill)
	{
		IUnit& unit = SpawnEnemy(kind, {0, 0, 0});
		Run(unit, {}, 0.2f);
		Complaints();
		unit.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(skill)).Use(ButtonState::None, {});
		return unit;
	}

	int Lost() const { return Hero.Health().MaxHp() - Hero.Health().CurrentHp(); }
};

} // namespace

TEST_F(LobbedTest, AGrenadeFliesOverOthersAndHitsTheHeroAlone)
{
	// One stands halfway in the line of flight, so the hero is hurt only if the grenade passes
	// over him. The other stands about 1.1 from the hero and must keep his full health.
	IUnit& between = SpawnEnemy("Thug", {0, 0, 4});
	IUnit& near = SpawnEnemy("Thug", {1, 0, 8.5f});
	Run(between, {}, 0);
	Run(near, {}, 0);
	Throw("Grenadier", "GrenadeThrow");
	Pass(0.9f);
	EXPECT_EQ(Lost(), 0) << "it is on its way";
	Pass(0.8f);
	EXPECT_GT(Lost(), 5);
	EXPECT_EQ(near.Health().CurrentHp(), near.Health().MaxHp());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LobbedTest, WhoMovesOnIsNotThereAnyMore)
{
	Throw("Grenadier", "GrenadeThrow");
	// The grenade is already on its way, and it doesn't follow the hero when he leaves.
	Pass(0.6f);
	Run(Hero, {1, 0}, 1);
	Pass(1);
	EXPECT_EQ(Lost(), 0);
}

TEST_F(LobbedTest, WithoutItsThrowerAGrenadeIsHarmless)
{
	IUnit& thrower = Throw("Grenadier", "GrenadeThrow");
	Pass(0.6f);
	thrower.Body().Destroy();
	Pass(2);
	EXPECT_EQ(Lost(), 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LobbedTest, PoisonHurtsWhoeverStandsInItAgainAndAgain)
{
	IUnit& other = SpawnEnemy("Thug", {1, 0, 8.5f});
	Run(other, {}, 0);
	IUnit& thrower = Throw("Poisoner", "PoisonThrow");
	Pass(2.2f);
	// The loss from one dose. Less than a second later it must be exactly twice that, so the
	// poison works in equal doses.
	const int once = Lost();
	EXPECT_GT(once, 0);
	thrower.Body().Destroy(); // it doesn't need him
	Pass(0.8f);
	EXPECT_EQ(Lost(), 2 * once);
	Run(Hero, {1, 0}, 1);
	// Read after he has run out, since the way out may still cost him health.
	const int lost = Lost();
	Pass(3);
	EXPECT_EQ(Lost(), lost);
	EXPECT_LT(other.Health().CurrentHp(), other.Health().MaxHp()) << "its thrower's friend";
	EXPECT_FALSE(Scenes::Current().FindObject("PoisonCloud(Clone)"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(LobbedTest, PoisonBillowsUpAndThinsOutWhenItHurtsNobodyAnyMore)
{
	// The width of the cloud, or 0 if there is none, so 0 stands both for not yet there and for
	// gone.
	const auto size = [] {
		const SceneObject* poison = Scenes::Current().FindObject("PoisonCloud(Clone)");
		return poison ? poison->FindChild("Cloud")->LocalScale().x : 0;
	};
	Throw("Poisoner", "PoisonThrow");
	// Waits up to 3 seconds for the frame in which the cloud appears, so that the times below
	// count from there: full size at 0.5 and still at 2.7, shrinking at 3.4, gone at 4.1.
	for (int frame = 0; frame < 180 && size() == 0; ++frame)
		Pass(1.0f / 60);
	EXPECT_LT(size(), 0.5f);
	Pass(0.5f);
	EXPECT_EQ(size(), 1);
	EXPECT_GT(Lost(), 0);
	Pass(2.2f);
	EXPECT_EQ(size(), 1) << "as long as it hurts";
	Pass(0.7f);
	EXPECT_GT(size(), 0);
	EXPECT_LT(size(), 0.9f);
	Pass(0.7f);
	EXPECT_EQ(size(), 0);
}

TEST_F(LobbedTest, AnArcIsJoinedWhereItIsAsLowAsTheHand)
{
	// Rises from 0 to 1 at half the time and falls back to 0. With a height of 4 the top of the
	// arc is at 4.
	const Curve hill{{0, 0, 4, 4}, {0.5f, 1}, {1, 0, -4, -4}};
	SceneObject& stone = Scenes::Current().Create("Stone");
	auto& thrower = stone.Add<ThrowController>();
	const auto fly = [&](float height, bool joins) {
		stone.SetPosition({0, height, -30});
		int ends = 0;
		thrower.Throw({.HeightCurve = hill, .Duration = 1, .Height = 4, .Target = {0, 0, -20}}, joins, [&] { ++ends; });
		int frames = 0;
		// The limit ends the loop even if the throw never does. The check below then sees that its
		// end was told exactly once.
		for (; thrower.IsActive() && frames < 200; ++frames)
			Pass(1.0f / 60);
		EXPECT_EQ(ends, 1);
		return frames;
	};
	EXPECT_NEAR(fly(0, false), 60, 2);
	EXPECT_NEAR(stone.Position().z, -20, 0.01f);
	// Half the height of this arc is reached after about 0.15 of the time, which leaves some 51 of
	// the 60 frames.
	EXPECT_LT(fly(2, true), 55) << "part of the way up is done";
	// A hand at 9 is above the top at 4, so there is nowhere to join: the throw ends at once and
	// the stone keeps its height.
	EXPECT_LE(fly(9, true), 1) << "it is above all of it";
	EXPECT_EQ(stone.Position().y, 9);
}
