/*
 * Follows passive skills through their manager, from being added to being switched on, told of
 * events, ticked, run out and removed. A made-up skill writes what happens to it into the
 * fixture's list, and Take hands out what was written since the last time, so the tests compare
 * whole sequences. Skills stay off until the manager is initialized, and after that its ticks
 * bring them their events and use up their time.
 */
#include "game/skills/passive/PassiveSkillsManager.h"

#include "game/skills/passive/AbstractPassiveSkill.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct CourageModel : PassiveSkillModel
{
	// Borrowed from the fixture, whose list has to outlive the skills that write into it.
	std::vector<std::string>* Told = nullptr;
	std::function<void(float step)> OnTick;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container&) const override;
};

struct Courage : AbstractPassiveSkill
{
	Courage(IUnit& unit, const CourageModel& model) : AbstractPassiveSkill(unit, model), Model(model) {}

	void Tell(const char* what) const { Model.Told->push_back(Model.Key + what); }
	void EnableOnUnit() override
	{
		// Noted in the changes, so DisableOnUnit needn't take it back: the attribute is gone once
		// the skill is off.
		_changes.Apply(Unit(), UnitAttribute::IgnoreKnockDown);
		Tell(" on");
	}
	void DisableOnUnit() override { Tell(" off"); }
	void HandleEvent(UnitEvent) override { Tell(" health"); }
	void OnTick(float step) override
	{
		// Looked up in the model at each tick, so a test can set or replace the function while the
		// skill is already at work.
		if (Model.OnTick)
			Model.OnTick(step);
	}

	// Only a reference, so the model has to live as long as the skill.
	const CourageModel& Model;
};

std::shared_ptr<IPassiveSkill> CourageModel::CreateSkill(IUnit& unit, Container&) const
{
	return std::make_shared<Courage>(unit, *this);
}

struct PassiveSkillsTest : SkillFixture
{
	std::shared_ptr<CourageModel> New(std::string key, float duration = -1)
	{
		auto model = std::make_shared<CourageModel>();
		model->Key = std::move(key);
		model->Duration = duration;
		model->Told = &Told;
		return model;
	}
};

} // namespace

TEST_F(PassiveSkillsTest, WorkFromTheUnitsStartUntilTheyAreTakenAway)
{
	const auto model = New("Courage");
	Passives().Add(model);
	EXPECT_THAT(Take(), IsEmpty());
	Passives().Initialize();
	// Must change nothing: the skill reports being switched on only once.
	Passives().Initialize();
	EXPECT_THAT(Take(), ElementsAre("Courage on", "Courage health"));
	EXPECT_TRUE(Has(UnitAttribute::IgnoreKnockDown));

	SetHealth(50);
	// Two ticks after one change of health bring one event, not two.
	Passives().Tick(0.02f);
	Passives().Tick(0.02f);
	EXPECT_THAT(Take(), ElementsAre("Courage health"));

	// Kept to compare the address: a skill that is removed and added again is the same object.
	// Refresh in between must not switch it back on.
	const IPassiveSkill* skill = Passives().Skills()[0].get();
	Passives().Remove(*model);
	EXPECT_FALSE(Has(UnitAttribute::IgnoreKnockDown));
	Passives().Refresh();
	EXPECT_THAT(Take(), ElementsAre("Courage off"));
	Passives().Add(model);
	EXPECT_EQ(Passives().Skills()[0].get(), skill);

	Passives().Clear();
	EXPECT_THAT(Take(), ElementsAre("Courage on", "Courage off"));
	EXPECT_THAT(Passives().Skills(), IsEmpty());
}

TEST_F(PassiveSkillsTest, RunOutUnlessTheyAreGivenAgain)
{
	Passives().Initialize();
	const Subscription off =
		Passives().OnDeactivated().Subscribe([&](IPassiveSkill& skill) { Told.push_back(skill.IsEnabled() ? "?" : "told"); });
	const auto model = New("Rage", 2);
	Passives().Add(model);
	Passives().Tick(1.5f);
	// Adding it again sets the time back to 2. After another 1.5 there is 0.5 left, which the next
	// tick uses up, and the last tick must not report the end again.
	Passives().Add(model);
	EXPECT_EQ(Passives().Skills()[0]->TimeLeft(), 2);
	Passives().Tick(1.5f);
	EXPECT_THAT(Take(), ElementsAre("Rage on"));
	Passives().Tick(0.5f);
	Passives().Tick(0.5f);
	EXPECT_THAT(Take(), ElementsAre("Rage off", "told"));
}

TEST_F(PassiveSkillsTest, MayChangeEachOtherAndFail)
{
	const auto rescue = New("Rescue");
	const auto fear = New("Fear");
	fear->OnTick = [&](float) {
		// Adds a skill while the manager is going through them, and then throws. The failing skill
		// is logged and switched off, but the one it added stays.
		Passives().Add(rescue);
		throw InvalidOperationException("too dark");
	};
	Passives().Initialize();
	Passives().Add(fear);
	Passives().Tick(0.02f);
	EXPECT_THAT(Take(), ElementsAre("Fear on", "Rescue on", "Fear off"));
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].About, "Fear");
	Passives().Tick(0.02f);
	EXPECT_EQ(Logged.size(), 1u) << "the hero has lost it";

	// The skill removes itself in the middle of its own tick, and must still be switched off
	// exactly once.
	rescue->OnTick = [&](float) { Passives().Clear(); };
	Passives().Tick(0.02f);
	EXPECT_THAT(Take(), ElementsAre("Rescue off"));
}
