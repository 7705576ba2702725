/*
 * Checks that a gadget's family, hero and default skills are found by its id, and a hero's gadgets
 * by the hero. One list with a repeated id serves all lookups.
 */
#include "base/Errors.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/config/gadgets/GadgetConfiguration.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;

TEST(Gadgets, BelongToAHeroAndAFamily)
{
	GivenConfig given;
	given.Write(given.Config.GadgetSet, R"([
		{ "Id": "Net", "FamilyId": "Shooters", "CharacterId": "Korvex", "DefaultSkills": ["Throw"] },
		{ "Id": "Taser", "FamilyId": "Turrets", "CharacterId": "Varu" },
		{ "Id": "Rope", "CharacterId": "Korvex" },
		{ "Id": "Net", "FamilyId": "Melee" }])");
	GadgetConfiguration gadgets(given);
	GadgetId net("Net");
	// Net is listed twice, and the lookups by id use the first entry: Shooters, not Melee.
	EXPECT_EQ(gadgets.GetFamily(net), GadgetFamilyId("Shooters"));
	EXPECT_EQ(gadgets.GetCharacter(net), CharacterId::Korvex);
	EXPECT_THAT(gadgets.GetDefaultSkills(net).Items(), ElementsAre(SkillId("Throw")));
	EXPECT_THAT(gadgets.GetCharacterGadgets(CharacterId::Korvex), ElementsAre(net, GadgetId("Rope")));
	EXPECT_THAT(gadgets.GetCharacterGadgets(CharacterId::Ruved), ElementsAre());
	// A null hero is a valid question here. It matches the second Net entry, the only one without
	// a CharacterId.
	EXPECT_THAT(gadgets.GetCharacterGadgets(CharacterId()), ElementsAre(net));

	EXPECT_THAT([&] { gadgets.GetFamily(GadgetId("Hook")); },
		testing::ThrowsMessage<ConfigurationException>("Can't find GadgetConfig with id Hook"));
	// An empty id is refused as an argument, unlike an unknown one such as Hook.
	EXPECT_THROW(gadgets.GetFamily(GadgetId("")), ArgumentException);
}
