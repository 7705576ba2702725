/*
 * Plays skills made of other skills: a sequence runs its steps in order, a group picks a member
 * that can run. The tests script members with NewSkill, teach the whole to the hero, and read the
 * told lines and Status. Frames have to run between Use and these checks, since a move lasts a
 * second.
 */
#include "game/movement/ButtonState.h"
#include "game/skills/groups/OrderedSkillGroupSkill.h"
#include "game/skills/groups/SkillsSequenceSkill.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct SkillGroupsTest : SkillFixture
{
	template<class Model>
	std::shared_ptr<Model> New(std::string key)
	{
		auto model = std::make_shared<Model>();
		model->Key = std::move(key);
		model->SkillFamily = "Attack";
		return model;
	}
};

} // namespace

TEST_F(SkillGroupsTest, ASequenceSucceedsWithAllItsSteps)
{
	const auto leap = NewSkill("Leap"), strike = NewSkill("Strike");
	const auto model = New<SkillsSequenceModel>("LeapAndStrike");
	model->Sequence.Add({leap, {}});
	model->Sequence.Add({strike, {}});
	IActiveSkill& both = Teach(model);
	EXPECT_TRUE(both.IsAvailable("Attack", ButtonState::Press));

	both.Use(ButtonState::None, {});
	RunFrames(25);
	EXPECT_THAT(Take(), ElementsAre("Leap begins", "Leap ends", "Strike begins", "Strike ends"));
	EXPECT_EQ(both.Status(), SkillStatus::Success);

	both.Use(ButtonState::None, {});
	// Strike is taken away before a frame has run. The sequence fails only when its turn comes, so
	// Leap still ends as usual.
	Skills().Remove(*strike);
	RunFrames(25);
	EXPECT_THAT(Take(), ElementsAre("Leap begins", "Leap ends"));
	EXPECT_EQ(both.Status(), SkillStatus::Failed);
	EXPECT_FALSE(Has(UnitAttribute::UsingSkill));
}

TEST_F(SkillGroupsTest, AGroupIsTheFirstOfItsSkillsThatCan)
{
	const auto unknown = NewSkill("Unknown"), throwing = NewSkill("Throw"), punch = NewSkill("Punch");
	Teach(throwing).SetEnabled(false);
	Teach(punch);
	const auto model = New<OrderedSkillGroupModel>("ThrowOrPunch");
	model->OrderedSkillModels = {unknown, throwing, punch};
	IActiveSkill& group = Teach(model);

	// Untaught and disabled members count too: the group answers false until the last of the three
	// spends energy.
	for (const auto& dear : {unknown, throwing, punch})
	{
		EXPECT_FALSE(group.HaveToSpendSkillEnergy()) << "another one costs nothing";
		dear->HaveToSpendSkillEnergy = true;
	}
	EXPECT_TRUE(group.HaveToSpendSkillEnergy());
	EXPECT_FALSE(group.IsAvailable("Attack", ButtonState::None)) << "he has none";
	punch->HaveToSpendSkillEnergy = false;
	ASSERT_TRUE(group.IsAvailable("Attack", ButtonState::None));
	group.Use(ButtonState::None, {});
	RunFrames(5);
	EXPECT_FALSE(group.IsAvailable("Attack", ButtonState::None));
	RunFrames(10);
	EXPECT_THAT(Take(), ElementsAre("Punch begins", "Punch ends"));
	EXPECT_EQ(group.Status(), SkillStatus::Success);

	// Use needs an IsAvailable that said yes; the last one, asked during the punch, said no.
	group.Use(ButtonState::None, {});
	EXPECT_EQ(group.Status(), SkillStatus::Failed) << "nobody asked who can";
}
