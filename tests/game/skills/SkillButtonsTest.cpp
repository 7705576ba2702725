/*
 * Tests how button events become skills: started at once, queued behind the running one, or put in
 * its place. The fixture teaches four test skills and describes their relations to the task
 * manager; tests then send events and compare the log from Take, which also empties it. Several
 * checks follow without any frame in between, because a start or a replacement has to happen
 * within the event itself.
 */
#include "game/skills/launch/PlayerSkillTaskManager.h"

#include "game/movement/ButtonState.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// "Attack" punches, and "Kick" follows a punch. "Evade" takes the place of a punch, "Jump" of nothing.
struct SkillButtonsTest : SkillFixture
{
	// Declared before Buttons, whose initializer already uses these models. Changing the order
	// would hand it empty pointers.
	std::shared_ptr<TestSkillModel> Punch = NewSkill("Punch"), Kick = NewSkill("Kick"), Roll = NewSkill("Roll", "Evade"),
		Jump = NewSkill("Jump", "Jump");
	// Three tables: which skills a button family starts, which skills may follow a running one,
	// and which may replace it.
	ISkillTaskManager& Buttons = SetButtons({
		{{"Attack", {}, {Punch}}, {"Evade", {}, {Roll}}, {"Jump", {}, {Jump}}},
		{{Punch, {Kick}}},
		{{Punch, {Roll}}},
	});

	SkillButtonsTest()
	{
		for (const auto& model : {Punch, Kick, Roll, Jump})
			Teach(model);
	}

	void Press(std::string_view family) { Buttons.HandleEvent(family, ButtonState::Press, 0); }
};

} // namespace

TEST_F(SkillButtonsTest, StartWhatTheyStandFor)
{
	// Three events that must start nothing: holding where a press is needed, a family nobody
	// knows, and a press while skills are disabled. One Take afterwards covers them all.
	Buttons.HandleEvent("Attack", ButtonState::Hold, 1);
	Press("Dance");
	Apply(UnitAttribute::DisableSkills);
	Press("Attack");
	Remove(UnitAttribute::DisableSkills);
	EXPECT_THAT(Take(), IsEmpty());
	EXPECT_EQ(Buttons.GetPreparedSkill("Attack"), Skills().Get("Punch"));
	Press("Attack");
	EXPECT_THAT(Take(), ElementsAre("Punch begins"));
	Press("Jump");
	EXPECT_THAT(Take(), IsEmpty()) << "not while he punches";
}

TEST_F(SkillButtonsTest, QueueTheNextSkillBehindTheOneThatRuns)
{
	Press("Attack");
	Press("Attack");
	// Evade could replace the punch, but the second Attack has already queued the kick, and a
	// waiting skill isn't pushed out.
	Press("Evade"); // one waits already
	EXPECT_THAT(Take(), ElementsAre("Punch begins"));
	// Eleven frames are enough for a running test skill to end and for the queued one to begin.
	RunFrames(11);
	EXPECT_THAT(Take(), ElementsAre("Punch ends", "Kick begins"));
	EXPECT_TRUE(Has(UnitAttribute::UsingSkill));
	RunFrames(11);
	EXPECT_THAT(Take(), ElementsAre("Kick ends"));

	// Started past the buttons, directly on the unit. The next press must still see the punch
	// running and queue the kick behind it.
	Skills().Use(*Punch); // by somebody else
	Press("Attack");
	RunFrames(11);
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "Punch ends", "Kick begins"));

	Skills().InterruptAll();
	Press("Attack");
	Press("Attack");
	// Interrupting also drops the waiting kick. If it stayed in the queue, it would show up in the
	// log before or instead of the jump.
	Skills().InterruptAll();
	Press("Jump");
	EXPECT_THAT(Take(), ElementsAre("Kick ends", "Punch begins", "Punch ends", "Jump begins")) << "nobody waits any more";
}

TEST_F(SkillButtonsTest, PutOneSkillInThePlaceOfAnother)
{
	Press("Attack");
	Press("Evade");
	// No frame has passed: the punch ends inside the Evade event, and always before the roll
	// begins.
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "Punch ends", "Roll begins"));
	EXPECT_EQ(Skills().RunningSkill()->Key(), "Roll");
	RunFrames(11);
	EXPECT_FALSE(Skills().HasRunningSkill());
}

TEST_F(SkillButtonsTest, TellOneThatIsHeldOfItsReleaseAlsoWhileAnotherWaits)
{
	Punch->UseButtonTrigger.Add(ButtonState::Hold);
	std::vector<ButtonState> heard;
	Punch->HearsButton = [&](ButtonState button) { heard.push_back(button); };
	// A family of its own, so that events for the kick can be told apart from those for the held
	// punch.
	Kick->SkillFamily = "Kick";
	Kick->UseButtonTrigger.Add(ButtonState::Hold);
	Buttons.HandleEvent("Attack", ButtonState::Hold, 1);
	Buttons.HandleEvent("Kick", ButtonState::Hold, 1);
	RunFrames(11);
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "Punch ends", "Kick begins")) << "whoever is held may wait, too";
	Skills().InterruptAll();

	Buttons.HandleEvent("Attack", ButtonState::Hold, 1);
	Press("Kick");
	Press("Attack");
	// The punch is running and held while the kick waits. Releasing the other button is no concern
	// of the punch, so it hears nothing until its own button is released.
	Buttons.HandleEvent("Kick", ButtonState::Release, 1);
	EXPECT_THAT(heard, IsEmpty());
	Buttons.HandleEvent("Attack", ButtonState::Release, 1);
	EXPECT_THAT(heard, ElementsAre(ButtonState::Release));
}

// What the one before undoes by hand, it undoes before the next one's move begins, whoever of them comes first.
TEST_F(SkillButtonsTest, GiveTheNextSkillAHeroWithoutTracesOfTheOneBefore)
{
	// Every skill sets the same attributes, which makes a wrong order visible. If the punch's Undo
	// ran after the kick's Move had begun, it would remove the Crouch that the kick had just
	// applied, and isWhole would fail.
	for (const auto& model : {Punch, Kick, Roll})
	{
		model->AllowRun = true;
		model->Move = [](TestSkill& skill) -> Flow<> {
			skill._changes.Apply(skill.Unit(), UnitAttribute::InAir);
			skill.Unit().State().Attributes().TryApply(UnitAttribute::Crouch);
			co_await Seconds(1);
		};
		model->Undo = [](TestSkill& skill) { skill.Unit().State().Attributes().TryRemove(UnitAttribute::Crouch); };
	}
	auto isWhole = [this] {
		return Has(UnitAttribute::InAir) && Has(UnitAttribute::Crouch) && Has(UnitAttribute::ForceMoving)
			&& Has(UnitAttribute::UsingSkill);
	};
	// First way of succession: the kick waits in the queue and begins when the punch is over. When
	// it has ended too, none of the attributes may remain.
	Press("Attack");
	Press("Attack");
	RunFrames(11);
	EXPECT_EQ(Skills().RunningSkill()->Key(), "Kick");
	EXPECT_TRUE(isWhole()) << "it waited";
	RunFrames(11);
	EXPECT_FALSE(Has(UnitAttribute::InAir) || Has(UnitAttribute::Crouch) || Has(UnitAttribute::ForceMoving));

	// Second way: the roll replaces the punch within one event, so undoing and applying happen
	// right after each other.
	Press("Attack");
	Press("Evade");
	EXPECT_EQ(Skills().RunningSkill()->Key(), "Roll");
	EXPECT_TRUE(isWhole()) << "it took the place of a punch";
}

TEST_F(SkillButtonsTest, LetSkillsTakeTurns)
{
	const auto a = NewSkill("A", "Combo"), b = NewSkill("B", "Combo"), c = NewSkill("C", "Combo");
	// All three sit in one entry of the family, so each press has to choose among them.
	ISkillTaskManager& buttons = SetButtons({{{"Combo", {{{a, b, c}}}, {}}}});
	for (const auto& model : {a, b, c})
		Teach(model);

	std::vector<std::string> played;
	for (int i = 0; i < 6; ++i)
	{
		buttons.HandleEvent("Combo", ButtonState::Press, 0);
		played.emplace_back(Skills().RunningSkill()->Key());
		// Ended each time, so that the next press starts a skill instead of finding one still
		// running.
		Skills().InterruptAll();
	}
	// The order within a round is left open: the first three must all differ, and the next three
	// must repeat them in the same order.
	EXPECT_EQ(std::set<std::string>(played.begin(), played.begin() + 3).size(), 3u);
	EXPECT_TRUE(std::equal(played.begin(), played.begin() + 3, played.begin() + 3)) << "round after round";
}
