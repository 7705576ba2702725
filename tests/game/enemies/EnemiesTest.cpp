/*
 * Lets enemies fight in simulated time and checks how they find, lose and attack a hero, and how
 * they share the right to attack. Most tests spawn a hero and some thugs, let seconds pass, and
 * then judge by the recorded blows, the state names or `TokenTarget`, which tells who holds a
 * turn. `WhenStriking` lets a test step in at the moment a blow begins. Many end by checking that
 * nothing was complained about.
 */
#include "base/Errors.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "tests/game/enemies/BrawlWorld.h"

#include <set>
#include <unordered_map>

using namespace rooftop;
using testing::ElementsAre;
using testing::Ge;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

using EnemiesTest = BrawlWorld;

} // namespace

TEST_F(EnemiesTest, AThugSeesTheHeroComesNearAndStrikesWhenItIsHisTurn)
{
	IUnit& hero = SpawnTarget({0, 0, 12});
	IUnit& thug = SpawnThug({0, 0, 0});
	const std::vector<std::string> story = WatchStates(thug, 12);
	// Must hold before the first nine are cut out below. The later states aren't compared one by
	// one; there only have to be enough of them.
	ASSERT_THAT(story, SizeIs(Ge(12u)));
	EXPECT_THAT(std::vector(story.begin(), story.begin() + 9),
		ElementsAre("", "Spawning", "SearchingForTarget", "TargetFound", "Wait", "ReadyToAttack", "Attack", "Wait",
			"ReadyToAttack"));
	EXPECT_EQ(MindOf(thug).Target(), &hero);
	ASSERT_THAT(Blows, SizeIs(Ge(3u)));
	// The blow is chosen within 0.8 of the hero; the limit leaves 0.1 for movement before it
	// begins.
	for (const Blow& blow : Blows)
		EXPECT_LE(blow.Distance, 0.9f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, SevenThugsGatherRoundTheHeroAndTakeTurns)
{
	IUnit& hero = SpawnTarget({0, 0, 4});
	std::vector<Ref<IUnit>> thugs;
	for (int i = 0; i < 7; ++i)
		thugs.push_back(SpawnThug({-3.0f + static_cast<float>(i), 0, -8}));
	int mostAtOnce = 0;
	Watch(150, [&] { mostAtOnce = std::max(mostAtOnce, StrikingNow); });
	// Exactly 1 says two things: somebody did strike, and in no frame did two strike together.
	EXPECT_EQ(mostAtOnce, 1);
	EXPECT_THAT(Blows, SizeIs(Ge(25u)));
	std::set<const IUnit*> strikers;
	for (const Blow& blow : Blows)
		strikers.insert(blow.Who.Get());
	// Blows alone could all come from one greedy thug, so each of the seven must turn up among the
	// strikers.
	EXPECT_THAT(strikers, SizeIs(7));
	for (const Ref<IUnit>& thug : thugs)
		EXPECT_LT(HorizontalDistanceBetweenCenters(*thug, hero), 8);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, WhoLosesTheHeroLooksForHimAndGoesHome)
{
	IUnit& hero = SpawnTarget({0, 0, 6});
	IUnit& thug = SpawnThug({0, 0, 0});
	// Taken before any time passes, while he still stands where he was spawned.
	const Vector3 home = thug.Body().Position();
	Pass(4);
	// The thug started near z = -30, so the hero is now some 70 away. He is also no longer among
	// the targets, so nobody finds him again.
	hero.Body().Transform().SetPosition({0, 0.02f, 40});
	Get<IBotTargetsStorage>().Remove(hero);
	float pace = 0;
	std::vector<std::string> story{StateOf(thug)};
	Watch(30, [&] {
		if (StateOf(thug) == "TargetLost")
			pace = thug.State().MoveSpeed();
		if (StateOf(thug) != story.back())
			story.push_back(StateOf(thug));
	});
	EXPECT_THAT(story, ElementsAre("Attack", "TargetLost", "LookAround", "BackToSpawnPoint", "SearchingForTarget"));
	EXPECT_LT(pace, 1) << "he comes to rest where he wants to look around";
	EXPECT_LT(Distance(thug.Body().Position(), home), 1);
	EXPECT_FALSE(thug.State().HasAgro());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, WhoForgetsTheFallenIsInNoFight)
{
	IUnit& hero = SpawnTarget({0, 0, 3});
	IUnit& thug = SpawnThug({0, 0, 0});
	Pass(4);
	EXPECT_TRUE(thug.State().HasAgro());
	// With 1 health left, the light hit is enough to make him fall.
	hero.State().SetHealth(1);
	Strike(thug, hero, "LightHit");
	Pass(3);
	ASSERT_EQ(StateOf(thug), "TargetDead");
	// He is moved away only after `TargetDead` is seen, so the thug forgets somebody who has
	// fallen, not somebody who walked off.
	hero.Body().Transform().SetPosition({0, 0.02f, 60});
	Pass(3);
	EXPECT_FALSE(thug.State().HasAgro());
	EXPECT_THAT(Complaints(), IsEmpty());
}

// In each round something happens to the first thug who strikes, and the other two must still both
// get to strike. This fails if a turn stays with somebody who can no longer use it.
TEST_F(EnemiesTest, WhateverBecomesOfWhoStrikesTheNextOneGetsHisTurn)
{
	struct Case
	{
		const char* Name;
		std::function<void(IUnit& who, IUnit& hero)> Happen;
	};
	const Case cases[] = {
		{"his blow fails", [](IUnit&, IUnit&) { throw InvalidOperationException("His hand hurts."); }},
		{"he is hit", [](IUnit& who, IUnit& hero) { Strike(hero, who, "HeavyHit"); }},
		{"he falls", [](IUnit& who, IUnit& hero) {
			who.State().SetHealth(1);
			Strike(hero, who, "LightHit");
		}},
		{"he is stopped", [](IUnit& who, IUnit&) { MindOf(who).SetEnableAI(false); }},
		{"he is hidden", [](IUnit& who, IUnit&) { who.Body().Transform().SetActive(false); }},
		{"he vanishes", [](IUnit& who, IUnit&) { who.Body().Destroy(); }},
	};
	for (const Case& one : cases)
	{
		SCOPED_TRACE(one.Name);
		IUnit& hero = SpawnTarget({0, 0, 3});
		std::vector<Ref<IUnit>> thugs;
		for (int i = 0; i < 3; ++i)
			thugs.push_back(SpawnThug({-1.0f + static_cast<float>(i), 0, 0}));
		Ref<IUnit> unlucky;
		WhenStriking = [&](IUnit& who) {
			// Only the first striker of a round is struck by the mishap; the blows of the others
			// go through unharmed.
			if (unlucky.IsSet())
				return;
			unlucky = who;
			one.Happen(who, hero);
		};
		Pass(15);
		std::set<const void*> others;
		for (const Blow& blow : Blows)
			if (blow.Who != unlucky)
				others.insert(blow.Who.Key());
		EXPECT_THAT(others, SizeIs(2));
		// The world is shared by all rounds. Old blows would count as strikers of the next round,
		// and thugs left alive would take its turns.
		Blows.clear();
		for (const Ref<IUnit>& thug : thugs)
			if (thug)
				thug->Body().Destroy();
		Get<IBotTargetsStorage>().Remove(hero);
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), ElementsAre(HasSubstr("His hand hurts.")));
}

TEST_F(EnemiesTest, NobodyKeepsATurnThatHeCannotUse)
{
	SceneObject& container = Scenes::Current().Create("Container");
	container.SetPosition({0, 1.5f, -24});
	container.SetLayer(Layers::Current().Find(LayerName::Environment));
	// Centred at a height of 1.5 and 3 high, the box ends at 3, where the hero is spawned. From
	// the ground a blow with a reach of 0.8 doesn't get to him.
	container.Add<BoxCollider>().Size = Vector3{4, 3, 4};
	SpawnTarget({0, 3, 6});
	std::vector<Ref<IUnit>> thugs;
	for (int i = 0; i < 3; ++i)
		thugs.push_back(SpawnThug({-1.0f + static_cast<float>(i), 0, 0}));
	std::set<const IUnit*> holders;
	Watch(15, [&] {
		for (const Ref<IUnit>& thug : thugs)
			if (MindOf(*thug).TokenTarget())
				holders.insert(thug.Get());
	});
	// At least two different holders show that an unusable turn is passed on, while no blow ever
	// begins.
	EXPECT_THAT(holders, SizeIs(Ge(2u)));
	EXPECT_THAT(Blows, IsEmpty());
}

TEST_F(EnemiesTest, WhoeverFlinchesOrIsHeldStrikesNobody)
{
	SpawnTarget({0, 0, 1});
	IUnit& thug = SpawnThug({});
	ICombatManager& combat = thug.CombatManager();
	int flinches = 0;
	WhenStriking = [&](IUnit& who) { EXPECT_FALSE(who.CombatManager().ReactionManager().HasActive()); };
	Watch(10, [&] {
		// Goes on only while he threatens but hasn't struck yet and isn't already flinching, so
		// each reaction falls into the windup.
		if (thug.State().Threat() == 0 || StrikingNow > 0 || combat.ReactionManager().HasActive())
			return;
		++flinches; // while he raises his fist
		combat.ReactionManager().TryStart(Make<HitReactionData>());
	});
	// More than one flinch shows that he tries again after being interrupted.
	EXPECT_GT(flinches, 1);

	WhenStriking = [](IUnit&) {};
	// Waits up to 12 seconds, 600 steps of 0.02, in steps far shorter than the half second of a
	// blow, so that the loop stops while one is still running.
	for (int i = 0; i < 600 && StrikingNow == 0; ++i)
		Pass(0.02f);
	ASSERT_EQ(StrikingNow, 1);
	auto stun = Make<StunnReactionData>(); // as by webs and hands
	stun->RecoveryDuration = 1;
	combat.ReactionManager().TryStart(std::move(stun));
	// No time passes after the stun starts, so the blow must be ended within `TryStart` itself.
	EXPECT_EQ(StrikingNow, 0);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EnemiesTest, NobodyDodgesWhileHeIsStunned)
{
	TakeInstead("Ninja");
	// With a chance of 1, luck can't be the reason when no dodge is seen.
	Behaviour().EnemyBehaviourConfiguration.EvasionChance = 1;
	IUnit& hero = SpawnTarget({0, 0, 4});
	IUnit& ninja = SpawnThug({});
	Pass(2);
	hero.State().Attributes().TryApply(UnitAttribute::UsingSkill);
	int dodges = 0;
	// Adds 1 for each frame spent in `Evasion`, so this counts frames, not separate dodges.
	const auto look = [&] { dodges += StateOf(ninja) == "Evasion"; };
	auto stun = Make<StunnReactionData>();
	stun->RecoveryDuration = 3;
	ninja.CombatManager().ReactionManager().TryStart(std::move(stun));
	// These 2 seconds lie within the stun of 3. The 5 seconds after them reach past its end, and
	// the dodges seen there prove that the zero before came from the stun.
	Watch(2, look);
	EXPECT_EQ(dodges, 0);
	Watch(5, look);
	EXPECT_GT(dodges, 0);
}

TEST_F(EnemiesTest, AttacksComeInTurnHoweverHighTheHeroStands)
{
	const auto addSeries = [this](const char* blow, Vector2 distance) {
		// `Behaviour()` is read at each call, and the series are added before the spawn because
		// the thug gets a copy.
		Behaviour().Series.Add(Make<SkillsSeriesConfig>())->Skills = {{.UseSkillDistance = distance, .Skill = NewBlow(blow)}};
	};
	Behaviour().Series = Empty;
	// The ranges differ on purpose: a throw needs at least 5 of distance, a punch at most 0.8. To
	// keep the order he has to walk back and forth between them.
	addSeries("Throw", {5, 12});
	addSeries("Punch", {0, 0.8f});
	addSeries("Bolt", {0, 12});
	SceneObject& container = Scenes::Current().Create("Container");
	container.SetPosition({0, 1.5f, -24});
	container.SetLayer(Layers::Current().Find(LayerName::Environment));
	container.Add<BoxCollider>().Size = Vector3{2, 3, 2};
	SpawnTarget({0, 3, 6});
	SpawnThug({});
	std::vector<std::string> used;
	for (int i = 0; i < 40 && Blows.size() < 6; ++i)
		Pass(1);
	for (const Blow& blow : Blows)
		used.push_back(blow.Skill);
	EXPECT_THAT(used, ElementsAre("Throw", "Punch", "Bolt", "Throw", "Punch", "Bolt"));
}

TEST_F(EnemiesTest, AMissionSaysHowManyAttackAtOnceAndWho)
{
	BrainConfig config{.MaxAttackers = 3};
	config.BaseGroupConfigs = {{.GroupId = BotGroupId::Melee, .MaxAttackers = 2}, {.GroupId = BotGroupId::Range, .MaxAttackers = 1}};
	config.PriorityConfig.Sequences = {{{BotGroupId::Melee, BotGroupId::Range}}, {{BotGroupId::Range}}};
	// Has to come before the thugs, who take the id of the brain that is current when they are
	// spawned.
	LeadBy(std::move(config));
	SpawnTarget({0, 0, 3});
	std::unordered_map<BotGroupId, std::vector<const IUnit*>> groups;
	for (const BotGroupId group : {BotGroupId::Melee, BotGroupId::Range, BotGroupId("Guests")})
	{
		// Set before each group is spawned, since every thug copies the behaviour as it is at that
		// moment.
		Behaviour().GroupId = group;
		for (int i = 0; i < 3; ++i)
			groups[group].push_back(&SpawnThug({-1.0f + static_cast<float>(i), 0, 0}));
	}
	std::unordered_map<BotGroupId, int> most;
	Watch(30, [&] {
		for (const auto& [group, thugs] : groups)
		{
			// Counts who holds a turn, not who is striking, so those still on their way to the
			// hero are included.
			const auto count = std::ranges::count_if(thugs, [](const IUnit* thug) { return MindOf(*thug).TokenTarget() != nullptr; });
			most[group] = std::max(most[group], static_cast<int>(count));
		}
	});
	EXPECT_EQ(most[BotGroupId::Melee], 2);
	EXPECT_EQ(most[BotGroupId::Range], 1);
	EXPECT_EQ(most[BotGroupId("Guests")], 0) << "nothing is said of them";
	EXPECT_GT(Brain->TotalAttacks(), 15);
}

TEST_F(EnemiesTest, WhoSeesTheHeroTellsThoseNearHim)
{
	SpawnTarget({0, 0, 20});
	const IUnit& watchful = SpawnThug({0, 0, 0});
	IUnit& dreamer = SpawnThug({2, 0, 0});
	IUnit& distant = SpawnThug({0, 0, -15});
	// These two look away from the hero. The dreamer stands 2 from the watchful one and can be
	// told; the distant one is 15 away and must remain without a target.
	for (IUnit* thug : {&dreamer, &distant})
		thug->Body().SetForward(-Vector3::Forward);
	Pass(0.3f);
	EXPECT_TRUE(MindOf(watchful).Target());
	EXPECT_TRUE(MindOf(dreamer).Target());
	EXPECT_FALSE(MindOf(distant).Target());
}

TEST_F(EnemiesTest, KindsOfEnemiesFightEachInTheirWay)
{
	for (const char* kind : {"Thug", "Gunman", "Brute", "Ninja"})
	{
		SCOPED_TRACE(kind);
		TakeInstead(kind);
		const bool isFromAfar = Behaviour().GroupId == BotGroupId::Range;
		// Puts the test blow at a range that suits the kind. Without this an enemy of the `Range`
		// group would have to come within 0.8 like the others.
		Behaviour().Series[0]->Skills[0].UseSkillDistance = isFromAfar ? Vector2{3, 12} : Vector2{0, 0.8f};
		IUnit& hero = SpawnTarget({0, 0, 5});
		IUnit& enemy = SpawnThug({0, 0, -4});
		// Enemy and hero start about 9 apart. The approach is left out, so that it doesn't raise
		// the average distance of those who fight close up.
		Pass(5);
		float way = 0;
		int frames = 0;
		Watch(25, [&] {
			way += HorizontalDistanceBetweenCenters(enemy, hero);
			++frames;
		});
		// Also empties the list, so that each kind has to deliver four blows of its own.
		EXPECT_THAT(std::exchange(Blows, {}), SizeIs(Ge(4u)));
		EXPECT_EQ(way / static_cast<float>(frames) > 5, isFromAfar);
		enemy.Body().Destroy();
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}
