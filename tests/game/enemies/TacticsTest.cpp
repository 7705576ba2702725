/*
 * Checks how enemies move, turn, strike, dodge and die by letting a simulated brawl run for some
 * seconds and then reading the units. The fixture rewrites the enemy behaviour before a thug is
 * spawned, so that he has one movement tactic or settings that belong to the test. A test then
 * spawns a hero and one or more thugs, lets time pass and compares distances, angles, state names
 * or the recorded blows. Time runs in frames of 1/60 s, so every wait here is simulated.
 */
#include "base/maths/Quaternion.h"
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "game/enemies/IEnemyController.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/conditions/UnitConditions.h"
#include "tests/Allocations.h"
#include "tests/game/enemies/BrawlWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct TacticsTest : BrawlWorld
{
	// One who does nothing else, and has no turn.
	IUnit& SpawnWho(EnemyMovementTactic tactic, const Vector3& place)
	{
		Brain->SetPlay(false);
		// Both lists get the same single tactic, so it makes no difference whether the enemy draws
		// from the one for waiting or the one for being ready.
		for (EnemyWalkList* list : {&Behaviour().MovementTactics->WaitTacticList, &Behaviour().MovementTactics->ReadyForAttackList})
		{
			list->Arr = Empty;
			list->Values = {tactic};
		}
		return SpawnThug(place);
	}

	// As on the street, to be changed.
	MovementTacticConfigSet& TakeOwnTactics()
	{
		// The set that ConfigId names is copied and hung on the behaviour as its custom set, so a
		// change made through the result leaves the loaded preset as it was. Another call starts
		// again from the preset and replaces the copy, so a reference from an earlier call must
		// not be used after it.
		EnemyMovementTacticSettings& tactics = *Behaviour().MovementTactics;
		const auto& all = *Assets::Current().Get<MovementTacticConfigsPreset>("EnemyTactics");
		tactics.CustomConfigSet = CopyOf(*all.GetSettings(tactics.ConfigId));
		return *tactics.CustomConfigSet;
	}
};

} // namespace

TEST_F(TacticsTest, TakeAnEnemyWhereTheySay)
{
	struct Case
	{
		EnemyMovementTactic Tactic;
		// x is the least and y the greatest distance allowed.
		Vector2 Distance; // from the hero, by the content
	};
	// Everyone starts 7 m from the hero (z -2 against 5). That lies in the range of Idle alone, so
	// in the other cases a thug who never moves fails.
	const Case cases[] = {
		{EnemyMovementTactic::Idle, {6.9f, 7.1f}},
		{EnemyMovementTactic::KeepDistance, {2.4f, 5.6f}},
		{EnemyMovementTactic::RandomMoveAttackReady, {1.4f, 4.6f}},
		{EnemyMovementTactic::Retreat, {3.4f, 6.6f}},
		{EnemyMovementTactic::LostTarget, {0.6f, 5.6f}},
		{EnemyMovementTactic::RunAway, {12, 100}},
	};
	for (const Case& one : cases)
	{
		SCOPED_TRACE(NameOf(one.Tactic));
		IUnit& hero = SpawnTarget({0, 0, 5});
		IUnit& thug = SpawnWho(one.Tactic, {0, 0, -2});
		Pass(9);
		EXPECT_EQ(MindOf(thug).CurrentMoveTactic(), NameOf(one.Tactic));
		const float distance = HorizontalDistanceBetweenCenters(thug, hero);
		EXPECT_GE(distance, one.Distance.x);
		EXPECT_LE(distance, one.Distance.y);
		// The next case uses the same places, so both units go and a few frames pass before it
		// spawns its own.
		thug.Body().Destroy();
		hero.Body().Destroy();
		Pass(0.1f);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TacticsTest, WhoProwlsFinishesHisRestBeforeHeBeginsAnew)
{
	RandomMoveTacticConfig& prowl = TakeOwnTactics().RandomMoveInAttackReady;
	// The tactic lasts 0.5 s but a rest on the way lasts 4 s. If the tactic were begun anew as
	// soon as its time is up, no rest could come near 4 s.
	prowl.ExecuteDuration = {0.5f, 0.5f};
	prowl.StayInPointDuration = {4, 4};
	SpawnTarget({0, 0, 5});
	const IUnit& thug = SpawnWho(EnemyMovementTactic::RandomMoveAttackReady, {0, 0, 0});
	float rest = 0, longest = 0;
	Watch(15, [&] {
		// Each watched frame of standing adds 1/60 s and any movement sets the count back to 0, so
		// 240 still frames in a row make the full 4 s.
		rest = thug.State().MoveSpeed() == 0 ? rest + 1.0f / 60 : 0;
		longest = std::max(longest, rest);
	});
	EXPECT_GT(longest, 3.5f);
}

TEST_F(TacticsTest, WhoStandsTurnsToTheHeroAsFastAsHisTacticSays)
{
	for (float seconds : {0.5f, 4.0f})
	{
		SCOPED_TRACE(seconds);
		// The step is the share of 0.05 s in a turn of 120 degrees: 12 degrees for 0.5 s, 1.5
		// degrees for 4 s.
		TakeOwnTactics().IdleConfig.RotateStep = 120 / seconds * 0.05f;
		IUnit& hero = SpawnTarget({0, 0, 5});
		IUnit& thug = SpawnWho(EnemyMovementTactic::Idle, {0, 0, 0});
		const auto angle = [&] { return Angle(thug.Body().Forward(), hero.Body().Position() - thug.Body().Position()); };
		Pass(2);
		// He looks along +z, and the hero jumps to (-4, -3) from him, about 127 degrees away.
		// Halfway through, about 67 degrees are left, well over 30; after the full 120 about 7 are
		// left, under 11.
		hero.Body().ForceMoveTo(thug.Body().Position() + Vector3{-4, 0, -3});
		Pass(seconds / 2);
		EXPECT_GT(angle(), 30);
		Pass(seconds / 2 + 0.5f);
		EXPECT_LE(angle(), 11);
		thug.Body().Destroy();
		hero.Body().Destroy();
		Pass(0.1f);
	}
}

TEST_F(TacticsTest, WhoIsAfraidRunsUntilHeFalls)
{
	IUnit& hero = SpawnTarget({0, 0, 5});
	IUnit& thug = SpawnThug({0, 0, 0});
	Pass(3);
	MindOf(thug).SetAfraid(true);
	Pass(6);
	EXPECT_EQ(StateOf(thug), "Afraid");
	EXPECT_GT(HorizontalDistanceBetweenCenters(thug, hero), 12);
	// Fear still holds after six seconds, and death has to take over from it.
	thug.State().SetHealth(0);
	Pass(0.1f);
	EXPECT_EQ(StateOf(thug), "Dead");
}

TEST_F(TacticsTest, WhoIsBornElsewhereWalksToHisPlaceFirst)
{
	SpawnTarget({0, 0, 30});
	IUnit& thug = SpawnThug({0, 0, 0});
	// The place is about 6.3 m away: after one second he is still walking, after three he has
	// arrived. He is told of it before the test lets any time pass.
	const Vector3 place = thug.Body().Position() + Vector3{2, 0, 6};
	MindOf(thug).SetHasSpawningPoint(true);
	MindOf(thug).SetSpawnPosition(place, Quaternion::Look(-Vector3::Forward));
	Pass(1);
	EXPECT_EQ(StateOf(thug), "Spawning");
	EXPECT_TRUE(Has(thug, UnitAttribute::Spawning));
	Pass(2);
	EXPECT_EQ(StateOf(thug), "SearchingForTarget") << "he looks the other way";
	EXPECT_LT(Distance(thug.Body().Position(), place), 0.7f);
	EXPECT_FALSE(Has(thug, UnitAttribute::Spawning));
}

TEST_F(TacticsTest, WhoBeginsWithHisSearchIsThereAlready)
{
	SpawnTarget({0, 0, 5});
	IUnit& thug = SpawnThug({0, 0, 0});
	// The interface doesn't offer the data, so the test goes through the concrete controller to
	// set the tactic he begins with.
	dynamic_cast<EnemyController&>(MindOf(thug)).Data().Tactic = EnemyTactic::SearchingForTarget;
	const std::vector<std::string> story = WatchStates(thug, 2);
	EXPECT_EQ(story.at(1), "SearchingForTarget");
	EXPECT_THAT(story, testing::Contains("Attack"));
}

TEST_F(TacticsTest, SeriesArePlayedInTurnWhileTheyCanBe)
{
	auto healthy = Make<UnitHealthCondition>();
	healthy->Health = 0.5f;
	Behaviour().Series = Empty;
	// Each series holds the same blow twice, so the order of names shows where one series ends and
	// the next begins.
	for (const char* name : {"Jab", "Kick", "Headbutt"})
		Behaviour().Series.Add(Make<SkillsSeriesConfig>())->Skills = {
			{.UseSkillDistance = {0, 1}, .Skill = NewBlow(name)}, {.UseSkillDistance = {0, 1}, .Skill = NewBlow(name)}};
	Behaviour().Series[1]->IsAvailable = std::move(healthy);
	SpawnTarget({0, 0, 3});
	IUnit& thug = SpawnThug({0, 0, 0});
	// The record is cleared first, so a second call sees just the blows struck after the change of
	// health.
	auto play = [&](std::size_t count) {
		Blows.clear();
		while (Blows.size() < count)
			Pass(0.1f);
		std::vector<std::string> names;
		for (const Blow& blow : Blows)
			names.push_back(blow.Skill);
		return names;
	};
	EXPECT_THAT(play(8), ElementsAre("Jab", "Jab", "Kick", "Kick", "Headbutt", "Headbutt", "Jab", "Jab"));
	// The first round ended with a whole series of Jab, so Kick would be next. Its condition no
	// longer holds, and the turn passes to Headbutt and then back to Jab.
	thug.State().SetHealth(10);
	thug.State().SetHealthStage(1);
	EXPECT_THAT(play(4), ElementsAre("Headbutt", "Headbutt", "Jab", "Jab"));
}

TEST_F(TacticsTest, WhoCanDodgesWhenTheHeroStrikes)
{
	Behaviour().EnemyBehaviourConfiguration.CanUseEvasion = true;
	Behaviour().EnemyBehaviourConfiguration.EvadeSkillModel = NewBlow("Dodge");
	Behaviour().EnemyBehaviourConfiguration.EvasionChance = 1;
	Behaviour().EnemyBehaviourConfiguration.MaxEvasionsInARow = 2;
	IUnit& hero = SpawnTarget({0, 0, 5});
	SpawnThug({0, 0, 0});
	// Without play he has no attack of his own, so whatever is recorded from here on is a dodge.
	Brain->SetPlay(false);
	Pass(2);
	EXPECT_THAT(Blows, IsEmpty());
	// The attribute stays set for the whole five seconds and the chance is 1, so it is the limit
	// of two in a row that ends the dodging.
	hero.State().Attributes().TryApply(UnitAttribute::UsingSkill);
	Pass(5);
	EXPECT_EQ(Blows.size(), 2u) << "then he must attack first";
}

TEST_F(TacticsTest, TurretsFallWithTheLastWhoWalks)
{
	IUnit& hero = SpawnTarget({0, 0, 30});
	std::vector<Ref<IUnit>> units;
	for (int i = 0; i < 4; ++i)
		units.push_back(SpawnThug({-3 + 2 * static_cast<float>(i), 0, 0}));
	for (int i : {2, 3})
		units[i]->State().Attributes().TryApply(UnitAttribute::StaticUnit);
	// The first two walk and the last two are static. The turret is looked at before each blow, so
	// also when one walker has been struck and the other still stands.
	for (int i : {0, 1})
	{
		EXPECT_FALSE(Has(*units[2], UnitAttribute::Dying));
		units[i]->State().SetHealth(1);
		Strike(hero, *units[i], "LightHit");
	}
	Pass(6);
	for (const Ref<IUnit>& unit : units)
		EXPECT_TRUE(Has(*unit, UnitAttribute::Dead));
}

TEST_F(TacticsTest, ThugsWhoProwlCostHardlyAnyMemory)
{
	SpawnTarget({0, 0, 5});
	for (int i = 0; i < 7; ++i)
		SpawnThug({-3 + static_cast<float>(i), 0, 0});
	Brain->SetPlay(false);
	Pass(15);
	// This call sets the count back and its result is dropped: what the first 15 seconds allocate,
	// while everything warms up, doesn't matter.
	CountAllocations();
	Pass(10);
	EXPECT_LE(CountAllocations(), 60) << "in 600 frames, for grounds and ways that they come to";
}
