/*
 * Checks how a hero's skills are added, removed, switched by attributes and cleared. Removing a
 * skill disables it and keeps the object, so teaching the same key again brings back the same one.
 * Skills and subscriptions write into one shared list of told lines, which lets a test compare the
 * order of their events.
 */
#include "game/skills/active/ActiveSkillsManager.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/units/IUnit.h"
#include "game/units/UnitPreset.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ActiveSkillsManagerTest : SkillFixture
{
	// Those that the hero lost are in brackets.
	std::string Order()
	{
		std::string order;
		for (const auto& skill : Skills().AllSkills())
			order += skill->IsEnabled() ? std::string(skill->Key()) : "(" + std::string(skill->Key()) + ")";
		return order;
	}
};

} // namespace

TEST_F(ActiveSkillsManagerTest, KeepsOneSkillOfEachKey)
{
	const auto a = NewSkill("A"), b = NewSkill("B"), c = NewSkill("C");
	const Subscription added = Skills().OnAddSkill().Subscribe([&](IActiveSkill& skill) { Told.push_back("+" + std::string(skill.Key())); });
	const Subscription removed = Skills().OnRemoveSkill().Subscribe([&](IActiveSkill& skill) { Told.push_back("-" + std::string(skill.Key())); });

	IActiveSkill& first = Teach(a);
	// Another model with a known key yields the skill that is already there, and no second "+A" is
	// told.
	EXPECT_EQ(&Teach(NewSkill("A")), &first);
	Teach(b);
	Teach(c);
	EXPECT_THAT(Take(), ElementsAre("+A", "+B", "+C"));

	first.Use(ButtonState::None, {});
	Skills().Remove(*a);
	EXPECT_EQ(Order(), "B(A)C") << "nobody moves to the last place";
	// The running skill is ended before its removal is announced, so listeners meet it when it is
	// already over.
	EXPECT_THAT(Take(), ElementsAre("A begins", "A ends", "-A"));
	EXPECT_EQ(&Teach(a), &first);
	EXPECT_EQ(Order(), "BAC");
	EXPECT_THAT(Take(), ElementsAre("+A"));
}

TEST_F(ActiveSkillsManagerTest, AnswersForSkillsThatTheHeroLacks)
{
	const auto unknown = NewSkill("Fly");
	EXPECT_EQ(Skills().Get("Fly"), nullptr);
	// Using an unknown skill still returns an object to call. Enabling it changes nothing: it
	// stays unavailable and does not join the list.
	IActiveSkill& none = Skills().Use(*unknown);
	none.SetEnabled(true);
	EXPECT_FALSE(none.IsAvailable("", ButtonState::None));
	Skills().Remove(*unknown);
	EXPECT_THAT(Skills().AllSkills(), IsEmpty());
}

TEST_F(ActiveSkillsManagerTest, SwitchesFamiliesByAttributes)
{
	// Fists are enabled without the attribute and Gun with it. Jump belongs to neither family, so
	// the switch leaves it alone.
	SetFamilies({{UnitAttribute::EquippedWeapon}, "Fists", "Gun"});
	IActiveSkill& punch = Teach(NewSkill("Punch", "Fists"));
	Teach(NewSkill("Shot", "Gun"));
	Teach(NewSkill("Jump", "Jump"));
	EXPECT_EQ(Order(), "PunchJump(Shot)");

	punch.Use(ButtonState::None, {});
	Apply(UnitAttribute::EquippedWeapon);
	EXPECT_EQ(Order(), "(Punch)JumpShot");
	// Losing its family ends a running skill as failed.
	EXPECT_EQ(punch.Status(), SkillStatus::Failed);
	Remove(UnitAttribute::EquippedWeapon);
	EXPECT_EQ(Order(), "PunchJump(Shot)");
}

TEST_F(ActiveSkillsManagerTest, MayBeClearedByTheSkillThatRuns)
{
	auto model = NewSkill("LastBlow");
	model->Move = [](TestSkill& skill) -> Flow<> {
		skill._changes.Apply(skill.Unit(), UnitAttribute::Invulnerable);
		const DamageObject hit;
		co_await skill.Strike(skill.FoundTargets(), hit);
	};
	// These references turn empty once their skills are destroyed, which is how the test sees that
	// Clear has let go of them.
	const Ref<IActiveSkill> skill = Teach(model);
	const Ref<IActiveSkill> other = Teach(NewSkill("Charge"));
	other->Use(ButtonState::None, {});
	model.reset(); // the hero keeps it
	// Clears the skills from inside the blow of one of them, so its coroutine is still waiting in
	// Strike when its owner goes.
	const Subscription clearing = Hero().CombatManager().OnDamageSend().Subscribe([&] { Skills().Clear(); });

	skill->Use(ButtonState::None, {});
	EXPECT_FALSE(skill || other);
	EXPECT_THAT(Take(), ElementsAre("Charge begins", "LastBlow ends", "Charge ends"));
	EXPECT_FALSE(Has(UnitAttribute::UsingSkill) || Has(UnitAttribute::Invulnerable));
	// Further frames must not wake any part of the destroyed skills; a failure there would show up
	// in the log.
	RunFrames(11);
	EXPECT_THAT(Logged, IsEmpty());
}
