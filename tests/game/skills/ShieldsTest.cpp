/*
 * Tests skills built around a thrown shield, plus a dash and a blow with it. Dummies stand at
 * fixed places, the hero uses a skill, and after some time the tests compare the order and number
 * of hits in Struck, the skill's status and whether the shield is back in his hand. Further cases
 * change the player's hero or destroy the target while the shield is in the air, because the throw
 * has to finish cleanly even then.
 */
#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/ranged/ShieldRainSkill.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/city/ParkedCar.h"
#include "tests/game/skills/AimedWeb.h"
#include "tests/game/skills/StruckUnits.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct ShieldsTest : StruckUnits
{
	IUnit& Hero = SpawnHero("Zuveruzo");

	// Teaches the skill before its first use and gives it 0.2 s. For later uses pass the returned
	// skill to the other overload, which only refills the energy and starts it.
	IActiveSkill& Use(std::string_view name)
	{
		IActiveSkill& skill = Teach(Hero, name);
		Pass(0.2f);
		Use(skill);
		return skill;
	}

	void Use(IActiveSkill& skill)
	{
		Hero.State().SetSkillEnergy(100);
		skill.Use(ButtonState::None, {});
	}

	// The shield on the hand bone is hidden during a throw, so its activity tells whether he has
	// it back.
	bool IsShieldCarried() const { return Hero.Skin().GetBone("Shield_R")->IsActive(); }
};

} // namespace

TEST_F(ShieldsTest, OneBouncesFromOneToTheNextUntilThePlayerWantsItBack)
{
	struct Case
	{
		std::vector<float> Enemies; // metres ahead
		bool CallsBack = false;
		std::size_t Hits = 0;
	};
	// Three enemies in reach of each other allow 6 hits, or 2 if the player calls the shield back
	// after 0.3 s. A lone enemy is hit once, since the same one can't follow himself. In the last
	// case the two are about 11 apart, too far for a bounce.
	const Case cases[] = {
		{{5, 7, 9}, false, 6},
		{{5, 7, 9}, true, 2},
		{{5}, false, 1},
		{{4, 15}, false, 1}, // too far apart
	};
	for (const Case& now : cases)
	{
		SCOPED_TRACE(testing::PrintToString(now.Enemies));
		std::vector<Ref<IUnit>> enemies;
		for (float place : now.Enemies)
			enemies.emplace_back(SpawnDummy({place / 10, 0, place}));
		// Emptied here because Use, in this fixture, leaves Struck alone.
		Struck.clear();
		IActiveSkill& skill = Use("ZuveruzoShieldBounce");
		Pass(0.3f);
		EXPECT_FALSE(IsShieldCarried());
		if (now.CallsBack)
		{
			// The press is answered with false although it has an effect: the shield turns back,
			// which shows in the lower number of hits.
			EXPECT_FALSE(skill.TryContinue(ButtonState::Press)) << "it starts nothing else";
		}
		Pass(4);
		EXPECT_EQ(skill.Status(), SkillStatus::Success);
		EXPECT_TRUE(IsShieldCarried());
		EXPECT_THAT(Struck, SizeIs(now.Hits));
		EXPECT_EQ(std::ranges::adjacent_find(Struck), Struck.end()) << "never the same one twice in a row";
		// Removed before the next case, whose shield could otherwise bounce to enemies left over
		// from this one.
		for (const Ref<IUnit>& enemy : enemies)
			enemy->Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldsTest, EachPressThrowsOneMoreAndOneThatFliesHitsWithoutTheThrow)
{
	SpawnDummy({0, 0, 5});
	IActiveSkill& rain = Use("ZuveruzoShieldRain");
	Pass(0.05f);
	EXPECT_FALSE(rain.TryContinue(ButtonState::Press)) << "too early";
	Pass(2);
	EXPECT_EQ(rain.Status(), SkillStatus::Success);
	// Takes the hits and leaves the list empty for the next use. How often one shield hits isn't
	// fixed here; the later counts are multiples of this number.
	const std::size_t hitsOfOne = std::exchange(Struck, {}).size();
	EXPECT_GE(hitsOfOne, 1u);

	Use(rain);
	// Four presses, 0.6 s apart, yet only three times the hits of one shield: the throw that began
	// it and two more. The remaining presses add nothing.
	for (int press = 0; press < 4; ++press)
	{
		Pass(0.6f);
		rain.TryContinue(ButtonState::Press);
	}
	Pass(2);
	EXPECT_EQ(rain.Status(), SkillStatus::Success);
	EXPECT_EQ(std::exchange(Struck, {}).size(), hitsOfOne * 3);

	Use(rain);
	Pass(0.25f);
	// Interrupted at 0.25 s, after the shield has left the hand but before it hit anybody. It
	// flies on by itself, makes its usual hits and comes back.
	rain.Interrupt();
	EXPECT_THAT(Struck, IsEmpty());
	Pass(2);
	EXPECT_THAT(Struck, SizeIs(hitsOfOne));
	EXPECT_TRUE(IsShieldCarried());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldsTest, WhoeverThePlayerTakesMeanwhileCatchesItButItHurtsNobody)
{
	auto& factory = Get<IPlayerFactory>();
	auto& squad = Get<IHeroesSquadService>();
	// The character is granted first, so that the squad can select him and the factory can make
	// him the player.
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Zuveruzo, 1));
	squad.TrySelectMember(CharacterId::Zuveruzo);
	factory.RegeneratePlayer(squad.SelectedMember(), {0, 0.02f, -30}, Quaternion::Identity);
	IUnit& thrower = *Get<IPlayerProvider>().Player();
	thrower.SetActive(true);
	thrower.State().SetSkillEnergy(100);
	SpawnDummy({0, 0, 9});
	Pass(0.2f);
	Teach(thrower, "ZuveruzoShieldRain").Use(ButtonState::None, {});
	// Long enough for the shield to be in the air, short enough that the dummy 9 ahead hasn't been
	// reached.
	Pass(0.35f);
	const SceneObject& shield = *Scenes::Current().FindObject("ThrownShield");

	squad.TrySelectMember(CharacterId::Korvex);
	factory.RegeneratePlayer(squad.SelectedMember(), {5, 0.02f, -30}, Quaternion::Identity);
	IUnit& next = *Get<IPlayerProvider>().Player();
	Vector3 last;
	// Stores the place before each frame, so last holds where the shield was in its final active
	// frame. That must be within 1 of the new hero's left hand.
	for (; shield.IsActive(); Pass(1.0f / 60))
		last = shield.Position();
	EXPECT_THAT(Struck, IsEmpty());
	EXPECT_LT(Distance(last, next.Skin().GetBone(HumanBone::LeftHand)->Position()), 1);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldsTest, OneIsForTheChasedCarThatThePlayerAimsHisWebAt)
{
	ParkedCar& car = Park(Hero.Body().Position() + Vector3(2, 0, 20));
	AimedWeb web;
	auto& cars = Get<IMissionCarsRepository>();
	const auto model = Assets::Current().Get<ShieldRainSkillModel>("ZuveruzoShieldRain");
	Hero.State().SetSkillEnergy(100);
	ShieldRainSkill rain(Hero, *model, Get<IConfigProviderService>(), web, cars);
	rain.SetEnabled(true);
	auto isAvailable = [&] { return rain.IsAvailable("Ultimate", ButtonState::Press); };
	// From here on one condition is added at a time: a car to aim at, its entry in the list of
	// chased cars, and an aim that isn't at an enemy. Only with all three together does the skill
	// become available, and then for a press, not for holding.
	EXPECT_FALSE(isAvailable()) << "there is nobody";

	car.Object().Add<WebHandle>(&Game.Engine.Services());
	web.Point.Handle = *car.Handle();
	EXPECT_FALSE(isAvailable()) << "nobody chases it";
	cars.Add(car, true);
	web.IsEnemy = true;
	EXPECT_FALSE(isAvailable());
	web.IsEnemy = false;
	ASSERT_TRUE(isAvailable());
	EXPECT_FALSE(rain.IsAvailable("Ultimate", ButtonState::Hold));

	ASSERT_TRUE(isAvailable());
	rain.Use(ButtonState::Press, {});
	EXPECT_FALSE(isAvailable()) << "and what it is for stays as it is";
	Pass(0.45f);
	// Against dummies a further press throws another shield. For the car it mustn't: the health
	// left shows a single hit.
	rain.TryContinue(ButtonState::Press);
	Pass(2);
	EXPECT_EQ(rain.Status(), SkillStatus::Success);
	EXPECT_EQ(car.Status().Health.Value(), 4) << "one shield";

	ASSERT_TRUE(isAvailable());
	rain.Use(ButtonState::Press, {});
	// The car is gone before the shield arrives. The throw still ends in Success and the shield
	// returns to the hand.
	car.Object().Destroy();
	Pass(3);
	EXPECT_EQ(rain.Status(), SkillStatus::Success) << "it was thrown at nobody";
	EXPECT_TRUE(IsShieldCarried());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ShieldsTest, ADashHitsWhoeverIsInItsWayAndABlowWhoeverStandsBeforeHim)
{
	IUnit& first = SpawnDummy({0, 0, 2});
	IUnit& second = SpawnDummy({0.5f, 0, 4});
	// Level with the first dummy but 4 to the side, so it must be missing from the hits.
	SpawnDummy({4, 0, 2});
	const float start = Hero.Body().Position().z;
	IActiveSkill& dash = Use("ZuveruzoDash");
	Pass(0.1f);
	EXPECT_TRUE(Hero.State().Attributes().Has(UnitAttribute::Evading));
	Pass(1);
	EXPECT_EQ(dash.Status(), SkillStatus::Success);
	EXPECT_FALSE(Hero.State().Attributes().Has(UnitAttribute::Evading));
	EXPECT_GT(Hero.Body().Position().z, start + 3);
	// An exact list: each dummy on the way is struck once, in the order in which the dash passes
	// them.
	EXPECT_THAT(std::exchange(Struck, {}), ElementsAre(&first, &second));

	// The dash has carried him past the first dummy, so he is put 1.5 behind it again, within
	// reach of the blow.
	Hero.Body().Transform().SetPosition(first.Body().Position() - Vector3::Forward * 1.5f);
	Use("ZuveruzoShieldHit");
	Pass(1);
	EXPECT_THAT(Struck, testing::Contains(&first));
	EXPECT_THAT(Complaints(), IsEmpty());
}
