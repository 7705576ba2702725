/*
 * Checks the objects behind the player's skills: Skills hands them out by id, while the set
 * records which are owned or lent. A skill and its entry in the saved game share one state, so a
 * change in one is seen in the other. No new game is started here, so the saved lists begin empty
 * and hold just what a test adds.
 */
#include "base/Errors.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/skills/ISkillFactory.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/skills/SkillSet.h"
#include "metagame/state/SkillSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const SkillId combo("KorvexCombo"), bought("KorvexWebStrike"), webShotGadget("WebShotGadget");

struct PlayersSkills : testing::Test, TestMetagame
{
	SkillSetState& Saved() { return *State().SkillSet; }

	SkillSet Set = OwnedSkills.Get();
};

} // namespace

TEST_F(PlayersSkills, AreOneObjectEach)
{
	EXPECT_EQ(Skills.Find(bought), nullptr);
	// Get makes the object on first use and Find returns it from then on. This alone neither gives
	// the skill to the player nor saves anything.
	std::shared_ptr<Skill> skill = Skills.Get(bought);
	EXPECT_FALSE(skill->IsObtained());
	EXPECT_EQ(Skills.Find(bought), skill);
	EXPECT_FALSE(Set.HasSkill(bought));
	EXPECT_TRUE(Saved().Skills.IsEmpty());

	EXPECT_TRUE(Set.AddSkill(bought));
	EXPECT_EQ(Skills.Get(bought), skill);
	EXPECT_TRUE(skill->IsObtained());
	ASSERT_EQ(Saved().Skills.Count(), 1);
	EXPECT_EQ(Saved().Skills[0].Get(), skill->State().get());
}

TEST_F(PlayersSkills, KeepTheHigherLevel)
{
	EXPECT_TRUE(Set.AddSkill(combo, 3));
	// The result tells whether the skill is new, not whether something changed: going from level 3
	// to 4 returns false too.
	EXPECT_FALSE(Set.AddSkill(combo, 1));
	EXPECT_EQ(Skills.Get(combo)->Level(), 3);
	EXPECT_FALSE(Set.AddSkill(combo, 4));
	EXPECT_EQ(Skills.Get(combo)->Level(), 4);
	EXPECT_EQ(Saved().Skills.Count(), 1);
}

TEST_F(PlayersSkills, MayBeLent)
{
	Set.AddSkill(combo);
	// Lending a skill that is already owned does nothing, whatever the level.
	EXPECT_FALSE(Set.AddTemporarySkill(combo, 5));
	EXPECT_TRUE(Set.AddTemporarySkill(bought));
	EXPECT_TRUE(Set.AddTemporarySkill(webShotGadget));
	EXPECT_FALSE(Set.AddTemporarySkill(webShotGadget));
	EXPECT_THAT(Skills.GetAllObtainedSkills(CharacterId::Korvex),
		ElementsAre(Skills.Get(combo), Skills.Get(bought)));

	std::shared_ptr<Skill> strike = Skills.Get(bought), shot = Skills.Get(webShotGadget);
	EXPECT_FALSE(Set.AddSkill(bought)); // the player keeps it
	// The lent skill moves to the owned ones with its state. It stands at index 1, after combo.
	EXPECT_EQ(Saved().Skills[1].Get(), strike->State().get());

	Set.RemoveAllTemporarySkills();
	EXPECT_TRUE(Saved().TemporarySkills.IsEmpty());
	EXPECT_EQ(Skills.Get(bought), strike);
	EXPECT_EQ(Skills.Find(webShotGadget), nullptr);
	// Since shot still holds the old object, its address can't be reused, and a different pointer
	// proves that a new one was made.
	EXPECT_NE(Skills.Get(webShotGadget), shot);
	EXPECT_THAT(Skills.GetAllObtainedSkills(GadgetId("WebShot")), IsEmpty());
}

TEST_F(PlayersSkills, AreReadFromTheSavedGame)
{
	// The states are added behind the back of the set, which finds them all the same.
	Saved().Skills.Add(Make<SkillState>(bought, 1));
	Saved().TemporarySkills.Add(Make<SkillState>(webShotGadget, 1));
	EXPECT_TRUE(Set.HasSkill(bought));
	EXPECT_TRUE(Set.HasSkill(webShotGadget));
}

TEST_F(PlayersSkills, CostWhatTheNextLevelCosts)
{
	std::shared_ptr<Skill> skill = Skills.Get(bought);
	auto& price = dynamic_cast<const ResourcePrice&>(skill->LevelUpPrice());
	EXPECT_EQ(price.FindResource<Cash>()->Amount.Value(), 100);
	// One step takes the skill to its highest level, where the price is zero and another step is
	// an error.
	skill->LevelUp();
	EXPECT_TRUE(skill->HasMaxLevel());
	EXPECT_TRUE(skill->LevelUpPrice().IsZero());
	EXPECT_EQ(ErrorOf([&] { skill->LevelUp(); }), "The skill can't level up now");
}

TEST_F(PlayersSkills, MustBeConfigured)
{
	// Get fails for an id that isn't configured, while Find answers with null.
	EXPECT_EQ(ErrorOf([&] { Skills.Get(SkillId("Juggle")); }), "The skill with id Juggle does not exists in game");
	EXPECT_EQ(Skills.Find(SkillId("Juggle")), nullptr);
	EXPECT_EQ(ErrorOf([&] { Skills.Find(SkillId("")); }), "Argument 'skillId' can't be empty.");
	EXPECT_EQ(ErrorOf([&] { Skills.GetAllObtainedSkills(GadgetId()); }), "Argument 'gadgetId' can't be null.");
}
