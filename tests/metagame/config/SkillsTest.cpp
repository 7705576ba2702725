/*
 * These tests check the lookup of skills by id and by owner, for heroes and for gadgets. Both
 * configurations read indexes that BuildIndexes makes from the skill sets, so a change to which
 * skills exist counts only after another build. Hidden skills are left out of the indexes and
 * behave as if they were unknown. A build that fails must leave the earlier indexes of both kinds
 * in use.
 */
#include "base/Errors.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/GadgetSkillConfiguration.h"
#include "metagame/config/skills/GadgetSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/resources/IPrice.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

namespace {

const SkillId slam("Slam"), rage("Rage"), secret("Secret"), zap("Zap");
const GadgetId taser("Taser");

struct Skills : testing::Test, GivenConfig
{
	Skills()
	{
		// The second Slam is hidden and so does not clash with the first. It is also an ultimate,
		// which would show in the results if hidden entries were let in.
		Write(Config.CharactersSkillSet, R"([
			{ "CharacterId": "Varu", "Skills": [
				{ "Id": "Slam", "IconId": "Icon_Slam", "UnlockSkills": ["Rage"], "Levels": [
					{ "Level": 1, "LevelUpPrice": { "$type": "ResourcePrice", "Resources": [] } }, { "Level": 0 }] },
				{ "Id": "Slam", "IsHidden": true, "IsUltimate": true },
				{ "Id": "Secret", "IsHidden": true, "IsUltimate": true },
				{ "Id": "Rage", "IsUltimate": true }] },
			{ "CharacterId": "Ruved", "Skills": [{ "Id": "Whirl", "IsHidden": true }] }])");
		Write(Config.GadgetsSkillSet, R"([{ "GadgetId": "Taser", "Skills": [{ "Id": "Zap" }] }])");
		// This has to come after both writes, since the lookups go through the indexes.
		Config.BuildIndexes();
	}

	CharacterSkillConfiguration OfHeroes{*this};
	GadgetSkillConfiguration OfGadgets{*this};
};

} // namespace

TEST_F(Skills, AreKnownByIdAndOwnerUnlessHidden)
{
	// Of Varu's four entries two are hidden, which leaves Slam and Rage, and of these only Rage is
	// an ultimate.
	EXPECT_THAT(OfHeroes.GetAllSkills(CharacterId::Varu).Items(), ElementsAre(slam, rage));
	EXPECT_THAT(OfHeroes.GetAllUltimates(CharacterId::Varu).Items(), ElementsAre(rage));
	// Ruved has a skill set with nothing visible in it. That gives an empty list, while a hero
	// without a set is an error.
	EXPECT_THAT(OfHeroes.GetAllSkills(CharacterId::Ruved).Items(), IsEmpty());
	EXPECT_EQ(OfHeroes.GetOwnerId(rage), CharacterId::Varu);
	EXPECT_EQ(OfHeroes.GetIconId(slam), SpriteAssetId("Icon_Slam"));
	EXPECT_THAT(OfHeroes.GetChildSkills(slam).Items(), ElementsAre(rage));
	EXPECT_FALSE(OfHeroes.IsExists(secret));
	// IsExists answers false for an empty id, where other lookups throw.
	EXPECT_FALSE(OfHeroes.IsExists(SkillId("")));

	EXPECT_THAT(OfGadgets.GetAllSkills(taser).Items(), ElementsAre(zap));
	EXPECT_EQ(OfGadgets.TryGetOwnerId(zap), taser);
	// Heroes and gadgets have separate indexes, so neither finds the skills of the other.
	EXPECT_EQ(OfGadgets.TryGetOwnerId(slam), std::nullopt);
	EXPECT_EQ(OfHeroes.TryGetOwnerId(zap), std::nullopt);
}

TEST_F(Skills, WhatIsMissingIsNamed)
{
	// Each lambda drops its result, because only the exception matters. The messages differ in the
	// type they name, which shows which lookup failed: for Zap it is SkillConfig when the icon is
	// asked for and CharacterId when the owner is.
	const std::pair<std::function<void()>, const char*> cases[] = {
		{[&] { OfHeroes.GetIconId(secret); }, "Can't find SkillConfig with id Secret"},
		{[&] { OfHeroes.GetIconId(zap); }, "Can't find SkillConfig with id Zap"},
		{[&] { OfHeroes.GetOwnerId(zap); }, "Can't find CharacterId with id Zap"},
		{[&] { OfHeroes.GetAllSkills(CharacterId::Korvex); }, "Can't find SkillId for character Korvex"},
		{[&] { OfHeroes.GetAllUltimates(CharacterId::Korvex); }, "Can't find SkillId for character Korvex"},
		{[&] { OfHeroes.GetLevelUpPrice(slam, 2); }, "Can't find SkillLevelConfig with level 2"},
		{[&] { OfGadgets.GetIconId(slam); }, "Can't find SkillConfig with id Slam"},
		{[&] { OfGadgets.GetOwnerId(slam); }, "Can't find GadgetId with id Slam"},
		{[&] { OfGadgets.GetAllSkills(GadgetId("Net")); }, "Can't find SkillConfig for gadget Net"},
	};
	for (auto& [ask, message] : cases)
		EXPECT_THAT(ask, ThrowsMessage<ConfigurationException>(message));
	EXPECT_THROW(OfHeroes.GetAllSkills(CharacterId("")), ArgumentException);
	EXPECT_THROW(OfHeroes.TryGetOwnerId(SkillId()), ArgumentNullException);
}

TEST_F(Skills, PricesStandWithTheLevelThatTheyStartFrom)
{
	// Slam lists level 1 before level 0, so the maximum is the highest number and not the last
	// entry.
	EXPECT_EQ(OfHeroes.GetMaxLevel(slam), 1);
	EXPECT_TRUE(OfHeroes.GetLevelUpPrice(slam, 1)->IsZero());
	// Level 0 is listed without a price and gives null, while the unlisted level 2 throws in the
	// test above.
	EXPECT_EQ(OfHeroes.GetLevelUpPrice(slam, 0), nullptr);
	// Rage has no levels, so there is no maximum to return.
	EXPECT_THROW(OfHeroes.GetMaxLevel(rage), InvalidOperationException);
}

TEST_F(Skills, AFailedBuildLeavesTheFormerIndexes)
{
	// This edit alone would make Secret visible at the next build. The second Zap added below
	// makes that build fail, though the fault lies with the gadgets and not the heroes.
	Config.CharactersSkillSet[0]->Skills[2]->IsHidden = false;
	Config.GadgetsSkillSet[0]->Skills.Add(Make<SkillConfig>())->Id = zap;
	EXPECT_THAT([&] { Config.BuildIndexes(); },
		ThrowsMessage<DuplicateKeyException>("The configuration has two skills Zap."));
	// Secret is still unknown, so the new hero index was not put to use before the gadgets had
	// been checked.
	EXPECT_FALSE(OfHeroes.IsExists(secret));
	EXPECT_TRUE(OfGadgets.IsExists(zap));

	// Takes out the added Zap, which sits at index 1 behind the original. The next build then
	// succeeds and picks up the earlier edit to Secret.
	Config.GadgetsSkillSet[0]->Skills.TakeAt(1);
	Config.BuildIndexes();
	EXPECT_TRUE(OfHeroes.IsExists(secret));

	// Ruved's set now belongs to Varu as well, and two sets for one hero are refused instead of
	// merged.
	Config.CharactersSkillSet[1]->CharacterId = CharacterId::Varu;
	EXPECT_THAT([&] { Config.BuildIndexes(); },
		ThrowsMessage<DuplicateKeyException>("The configuration has two skill sets for Varu."));
}
