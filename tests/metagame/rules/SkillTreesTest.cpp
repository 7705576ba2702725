/*
 * Walks the skill trees of heroes and gadgets: which skills are open, what it takes to obtain one,
 * and which ones are picked out for the player. SkillShop is asked about heroes' skills and a
 * service of its own about those of gadgets. The trees come from the config and the progress from
 * the obtained skills, so a test changes either and asks again. Give puts a skill into the
 * player's hands without asking the tree, which lets tests create gaps on the way to a skill.
 */
#include "base/Errors.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/skills/CharacterSkillSetConfig.h"
#include "metagame/config/skills/SkillConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/skills/ICharacterPrioritizedSkillsModel.h"
#include "metagame/rules/skills/ICharacterSkillTreeModel.h"
#include "metagame/rules/skills/IGadgetSkillService.h"
#include "metagame/rules/skills/Skill.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

const SkillId webStrike("KorvexWebStrike"), webYank("KorvexWebYank"), airCombo("KorvexAirCombo"),
	webThrow("KorvexWebThrow"), swingAttack("KorvexWebSwingAttack"), webStorm("KorvexWebStorm");

struct SkillTrees : testing::Test, TestMetagame
{
	SkillTrees()
	{
		StartNewGame();
		Told();
	}

	// "KorvexWebStrike", or "(KorvexWebStrike)" while it is locked.
	static std::vector<std::string> Names(const std::vector<SkillSlot>& slots)
	{
		std::vector<std::string> names;
		for (const SkillSlot& slot : slots)
			names.push_back(Format(slot.IsUnlocked ? "{0}" : "({0})", slot.Skill->Id()));
		return names;
	}

	// Gives the ids in the order in which the model returns them, and fewer than the count if
	// there aren't enough.
	std::vector<std::string> Picks(int count)
	{
		std::vector<std::string> names;
		for (const auto& skill : Get<ICharacterPrioritizedSkillsModel>().GetAvailablePrioritizedSkills(count))
			names.emplace_back(skill->Id().View());
		return names;
	}

	// Looks in the first skill set of the config, so the id must be one of that set. The reference
	// is to the live config, and changes through it reach the rules.
	SkillConfig& ConfigOf(SkillId skillId)
	{
		return *FindFirst(Config().CharactersSkillSet[0]->Skills, &SkillConfig::Id, skillId);
	}
};

} // namespace

TEST_F(SkillTrees, OpenSkillBySkill)
{
	EXPECT_THAT(Names(SkillShop.GetRootSkills(CharacterId::Korvex)), ElementsAre("KorvexCombo"));
	EXPECT_THAT(Names(SkillShop.GetChildSkills(SkillId("KorvexCombo"))),
		ElementsAre("KorvexWebStrike", "KorvexWebYank"));
	EXPECT_THAT(Names(SkillShop.GetChildSkills(webStrike)), ElementsAre("(KorvexAirCombo)"));
	// The root counts as unlocked along with its two children, which makes three.
	EXPECT_THAT(SkillShop.GetUnlockedSkills(CharacterId::Korvex), SizeIs(3));
	EXPECT_FALSE(SkillShop.CanObtain(airCombo, true));

	// The listener has to exist before the skill is bought, or it would miss the signal.
	Heard<CashFlowAnalyticSignal> spent(*this);
	// The false asks for payment. The price of 100 is all the Cash of a new game, so the wallet
	// ends at 0.
	SkillShop.Obtain(webStrike, false, MissionFamily::Side);
	EXPECT_THAT(Told(),
		ElementsAre("Save", "CashFlowAnalyticSignal", "CharacterSkillObtainedSignal", "Save"));
	ASSERT_THAT(spent, SizeIs(1));
	EXPECT_EQ(spent[0].Amount, 100);
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), 0);
	EXPECT_FALSE(SkillShop.HasObtainedParentSkills(webStrike)); // it is obtained itself

	// Its parents are obtained now, but there is no Cash left to pay with. The same skill can be
	// had below without paying, and then no cash flow is told.
	EXPECT_TRUE(SkillShop.HasObtainedParentSkills(airCombo));
	EXPECT_FALSE(SkillShop.CanObtain(airCombo, false));
	EXPECT_EQ(ErrorOf([&] { SkillShop.Obtain(airCombo, false); }),
		"Can't obtain skill KorvexAirCombo for owner Korvex");
	SkillShop.Obtain(airCombo, true); // for a watched ad
	EXPECT_THAT(Told(), ElementsAre("CharacterSkillObtainedSignal", "Save"));
}

TEST_F(SkillTrees, WantAllSkillsOnTheWay)
{
	// The skill is given without its parents, which leaves webStrike and webYank missing on the
	// way.
	Give(SkillContent(airCombo, 1));
	EXPECT_THAT(Names(SkillShop.GetChildSkills(airCombo)), ElementsAre("(KorvexWebSwingAttack)"));
	Give(SkillContent(webThrow, 1));
	// The slot looks unlocked as soon as both direct parents are there, but CanObtain looks
	// further up and still refuses until webStrike and webYank are obtained as well.
	EXPECT_THAT(Names(SkillShop.GetChildSkills(airCombo)), ElementsAre("KorvexWebSwingAttack"));
	EXPECT_FALSE(SkillShop.CanObtain(swingAttack, true));
	for (SkillId skillId : {webStrike, webYank})
		Give(SkillContent(skillId, 1));
	EXPECT_TRUE(SkillShop.CanObtain(swingAttack, true));
}

TEST_F(SkillTrees, CloseWhenLentSkillsAreTakenBack)
{
	// A lent skill opens the next one just as an owned one does. Taking it back closes airCombo
	// again and makes webStrike available once more.
	Give(TemporarySkillContent(webStrike, 1));
	EXPECT_TRUE(SkillShop.CanObtain(airCombo, true));
	SkillShop.RemoveAllTemporary();
	EXPECT_FALSE(SkillShop.CanObtain(airCombo, true));
	EXPECT_TRUE(SkillShop.CanObtain(webStrike, true));
}

TEST_F(SkillTrees, BelongToOneOwner)
{
	auto& trees = Get<ICharacterSkillTreeModel>();
	auto& gadgetSkills = Get<IGadgetSkillService>();
	SkillId charges("WebShotCharges");
	// For a hero whose tree doesn't hold the skill the answers are plain: false and an empty list,
	// not an error.
	EXPECT_FALSE(trees.CanObtainSkill(CharacterId::Varu, webStrike));
	EXPECT_THAT(trees.GetChildSkills(CharacterId::Varu, webStrike), IsEmpty());
	EXPECT_FALSE(SkillShop.CanObtain(charges, true));
	// The shop for heroes finds no owner for a gadget's skill, so the message ends where the name
	// would stand.
	EXPECT_EQ(ErrorOf([&] { SkillShop.Obtain(charges, true); }),
		"Can't obtain skill WebShotCharges for owner ");
	EXPECT_EQ(ErrorOf([&] { SkillShop.GetChildSkills(charges); }),
		"Can't find CharacterId with id WebShotCharges");

	// The skill can't be had before its gadget. After the gadget is given, its signals are dropped
	// so that those of the purchase stand alone.
	EXPECT_FALSE(gadgetSkills.CanObtain(charges, false));
	Give(GadgetContent(GadgetId("WebShot")));
	Told();
	gadgetSkills.Obtain(charges, false);
	EXPECT_THAT(Told(), ElementsAre("Save", "CashFlowAnalyticSignal", "GadgetSkillObtainedSignal", "Save"));
}

TEST_F(SkillTrees, AreReadAgainAfterAMistake)
{
	List<SkillId>& next = ConfigOf(webStorm).UnlockSkills;
	// webStorm lies further down the way from webStrike, so leading back to it closes a circle.
	// The mistake shows when the tree is next needed.
	next.Add(webStrike);
	EXPECT_EQ(ErrorOf([&] { SkillShop.CanObtain(webStrike, true); }),
		"Adding this node with outgoing neighbors causes a cycle");
	next.Clear();
	// The failed attempt isn't kept: the tree is read from the corrected config.
	EXPECT_TRUE(SkillShop.CanObtain(webStrike, true));
}

TEST_F(SkillTrees, OfferTheSamePicksOnADevice)
{
	Give(CharacterContent(CharacterId::Varu, 1));
	EXPECT_THAT(Picks(3), ElementsAre("VaruSlam", "VaruGroundThrow", "KorvexWebStrike"));
	// A shorter list is the beginning of a longer one, so asking for one pick gives the first of
	// the three.
	EXPECT_THAT(Picks(1), ElementsAre("VaruSlam"));
	// Nine are asked for but four come back, two for each of the two heroes.
	EXPECT_THAT(Picks(9), SizeIs(4));
	// The place of the obtained skill is filled by VaruStunClap, and the picks for Korvex stay as
	// they were.
	SkillShop.Obtain(SkillId(Picks(1)[0]), true);
	EXPECT_THAT(Picks(9),
		ElementsAre("VaruGroundThrow", "VaruStunClap", "KorvexWebStrike", "KorvexWebYank"));
}

TEST_F(SkillTrees, OfferSomethingForLentHeroesToo)
{
	// The picks are taken before Varu is lent, to have something to compare with.
	const std::vector<std::string> own = Picks(9);
	ASSERT_NE(Give(TemporaryCharacterContent(CharacterId::Varu, 1)), nullptr);
	EXPECT_GT(Picks(9).size(), own.size());
}

TEST_F(SkillTrees, OfferNeitherTheCheapestNorTheMostExpensiveSkills)
{
	auto setPrice = [&](SkillId skillId, int cash) {
		// The price is replaced at the first level, which is the one paid to obtain the skill.
		ConfigOf(skillId).Levels[0]->LevelUpPrice = Make<ResourcePrice>(PriceOf(Cash(cash)));
	};
	// The limits themselves still count: 50 and 15000 are picked, 49 and 15001 aren't.
	setPrice(webStrike, 50);
	setPrice(webYank, 15000);
	EXPECT_THAT(Picks(9), SizeIs(2));
	setPrice(webStrike, 49);
	setPrice(webYank, 15001);
	EXPECT_THAT(Picks(9), IsEmpty());
}
