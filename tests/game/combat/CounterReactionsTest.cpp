/*
 * Gives an enemy answers to a blow and checks which one he starts, and which hits may be answered
 * at all. Run() picks from what was added and hands it to the reaction manager, whose HasActive()
 * then shows whether he is busy; an answer lasts as long as its wait.
 */
#include "engine/assets/Assets.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/DamageAttribute.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct CounterReactionsTest : UnitWorld
{
	// Must stay above Answers, which is taken from him when the fixture is made.
	IUnit& Thug = SpawnEnemy("Thug", {});
	ICounterReactionsManager& Answers = Thug.CombatManager().CounterReactions();
	const CounterReactionConfig& Block = Assets::Current().Get<CounterReactionsConfig>("CounterReactions")->CounterReactions[0];

	// He waits for so long.
	static UnitCounterReactionConfig Answer(std::string_view kind, float seconds)
	{
		auto wait = Make<WaitForSecondsReactionData>();
		wait->Duration = seconds;
		UnitCounterReactionConfig answer{CounterReactionType(kind)};
		answer.Reactions.Add(std::move(wait));
		return answer;
	}

	bool IsAnswering() const { return Thug.CombatManager().ReactionManager().HasActive(); }
};

} // namespace

TEST_F(CounterReactionsTest, AUnitGivesTheFirstAnswerThatItHas)
{
	Answers.Run(Block);
	EXPECT_FALSE(IsAnswering()) << "it has none";

	// The odd spelling is on purpose: it must match "MeleeBlock" whatever the case.
	const UnitCounterReactionConfig quick = Answer("MELEEblock", 0.1f);
	const UnitCounterReactionConfig slow = Answer("MeleeBlock", 1);
	Answers.Add(quick);
	Answers.Add(slow);
	Answers.Run(Block);
	EXPECT_TRUE(IsAnswering());
	Pass(0.05f);
	Answers.Run(Block); // it is busy
	// 0.15 s have passed, more than the 0.1 s of the quick answer. Had the second Run() begun
	// anything, he would still be at it.
	Pass(0.1f);
	EXPECT_FALSE(IsAnswering());

	Answers.Remove(quick);
	Answers.Run(Block);
	// Longer than the quick answer takes, so it is the slow one that runs.
	Pass(0.2f);
	EXPECT_TRUE(IsAnswering());
}

TEST_F(CounterReactionsTest, OnlySomeHitsCanBeAnswered)
{
	const DamageAttribute ranged[] = {DamageAttribute::Ranged};
	const DamageAttribute heavy[] = {DamageAttribute::KnockDown};
	EXPECT_FALSE(Block.CanRun(Thug, {})) << "he can't block";
	Thug.State().Attributes().TryApply(UnitAttribute::CanAutoMeleeBlock);
	EXPECT_TRUE(Block.CanRun(Thug, {}));
	EXPECT_FALSE(Block.CanRun(Thug, ranged));
	EXPECT_FALSE(Block.CanRun(Thug, heavy));
	// Only the kind is copied, not the conditions, and without those nothing can be answered.
	EXPECT_FALSE(CounterReactionConfig{Block.CounterReaction}.CanRun(Thug, {}));
}
