/*
 * Checks how many active skills a bought skill yields at a given level, and which decoder belongs
 * to a unit's preset.
 */
#include "game/skills/UnitsSkillsDictionary.h"

#include "game/skills/SkillModel.h"
#include "game/units/UnitPreset.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;

TEST(UnitsSkillsDictionaryTest, DecodesBoughtSkillsByTheirLevel)
{
	const auto active = std::make_shared<TestSkillModel>();
	// "Web" has two levels with one and two skills. Level 0 yields the first and level 5 the last,
	// while "Empty" has no levels and yields nothing, just like an unknown id.
	const SkillsDecoderConfiguration decoder{{{SkillId("Web"), {{{active}}, {{active, active}}}}, {SkillId("Empty")}}};

	struct Case { const char* Skill; int Level; int Count; };
	for (const auto& [skill, level, count] : {Case{"Web", 0, 1}, {"Web", 1, 1}, {"Web", 2, 2}, {"Web", 5, 2},
			 {"Empty", 1, 0}, {"Unknown", 1, 0}})
		EXPECT_EQ(decoder.GetDecodedSkill(SkillId(skill), level).ActiveSkills.Count(), count) << skill << level;
	EXPECT_FALSE(decoder.IsPassiveSkill(SkillId("Web"), 1));
}

TEST(UnitsSkillsDictionaryTest, KnowsWhoseSkillsAreWhich)
{
	UnitPreset korvex, varu;
	korvex.Id = UnitId("Korvex");
	varu.Id = UnitId("Varu");
	UnitsSkillsDictionary dictionary;
	// The entry holds a copy of the preset, so the decoder can't be found by comparing addresses
	// of presets.
	dictionary.SkinDecoders.Add({.Preset = std::make_shared<UnitPreset>(korvex)});
	EXPECT_EQ(&dictionary.GetDecoder(korvex), &dictionary.SkinDecoders[0]);
	EXPECT_EQ(&dictionary.GetDecoder(varu), &dictionary.DefaultDecoder);
}
