/*
 * Tries the rules for owning and wearing gadgets at two levels. The fixture's tests use a bare
 * GadgetSet with an empty state, without starting a game; the last test goes through a started
 * game and also looks at what is saved and signalled. A gadget must first be added, then it can be
 * equipped, and a family has at most one gadget on at a time. The config is consulted again on
 * later calls, so a gadget removed from it stops counting.
 */
#include "base/Errors.h"
#include "base/text/Format.h"
#include "metagame/config/gadgets/GadgetConfig.h"
#include "metagame/rules/gadgets/GadgetSet.h"
#include "metagame/rules/gadgets/IGadgetFactory.h"
#include "metagame/rules/gadgets/IGadgetProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/state/GadgetSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Optional;

namespace {

const GadgetId webShot("WebShot"), stunTurret("StunTurret"), netShot("NetShot");
const GadgetFamilyId shooters("Shooters"), turrets("Turrets");

struct HeroesGadgets : testing::Test, TestMetagame
{
	HeroesGadgets()
	{
		// Goes to the end of the list, where a later test takes it out again.
		auto net = Make<GadgetConfig>(); // a second shooter
		net->Id = netShot;
		net->FamilyId = shooters;
		Config().GadgetSet.Add(std::move(net));
	}

	std::vector<GadgetId> Equipped() const
	{
		std::vector<GadgetId> ids;
		for (const Gadget& gadget : Gadgets.EquippedGadgets())
			ids.push_back(gadget.Id());
		return ids;
	}

	// Hides the Gadgets of TestMetagame, which belong to the running game. It is built before the
	// constructor adds the net, and still finds it later.
	GadgetSet Gadgets{std::make_shared<GadgetSetState>(), Get<IGadgetFactory>()};
};

} // namespace

TEST_F(HeroesGadgets, BringTheirSkills)
{
	EXPECT_EQ(Gadgets.FindGadget(webShot), std::nullopt);
	EXPECT_TRUE(Gadgets.AddGadget(webShot));
	EXPECT_FALSE(Gadgets.AddGadget(webShot));
	// The skill is obtained along with the gadget; nobody has to buy it.
	EXPECT_TRUE(Skills.Get(Gadgets.FindGadget(webShot)->FirstDefaultSkill())->IsObtained());
	EXPECT_EQ(Gadgets.Gadgets().size(), 1u);
}

TEST_F(HeroesGadgets, AreWornOneOfAFamily)
{
	for (GadgetId id : {webShot, netShot, stunTurret})
		Gadgets.AddGadget(id);
	EXPECT_THAT(Gadgets.GadgetFamilyIds(), ElementsAre(shooters, turrets));
	EXPECT_EQ(Gadgets.GetGadgetsByFamily(shooters).size(), 2u);

	Gadgets.EquipGadget(webShot);
	Gadgets.EquipGadget(stunTurret);
	// The first is on already, the second is kept out by the first, its relative.
	for (GadgetId id : {webShot, netShot})
		EXPECT_EQ(ErrorOf([&] { Gadgets.EquipGadget(id); }),
			Format("The gadget with id {0} can't be equipped now", id));

	// Nothing is taken off and nothing is thrown. The same call further down does throw, because
	// by then the whole family is bare.
	Gadgets.UnequipGadget(netShot); // its family has a gadget on, though another one
	EXPECT_THAT(Equipped(), ElementsAre(webShot, stunTurret));
	EXPECT_THAT(Gadgets.TryUnequipGadget(shooters), Optional(webShot));
	EXPECT_EQ(Gadgets.TryUnequipGadget(shooters), std::nullopt);
	EXPECT_EQ(ErrorOf([&] { Gadgets.UnequipGadget(netShot); }),
		"The gadget with id NetShot can't be unequipped now");
	EXPECT_THAT(Equipped(), ElementsAre(stunTurret));
	EXPECT_TRUE(Gadgets.IsGadgetEquipped(stunTurret));
}

TEST_F(HeroesGadgets, DontBlockOthersOnceTheyAreRetired)
{
	for (GadgetId id : {netShot, webShot})
		Gadgets.AddGadget(id);
	Gadgets.EquipGadget(netShot);
	// Retires the net while it is worn. It no longer fills the place of its family, so the web
	// shot can be put on without taking the net off.
	Config().GadgetSet.TakeAt(Config().GadgetSet.Count() - 1);
	EXPECT_THAT(Gadgets.GadgetFamilyIds(), ElementsAre(shooters));
	EXPECT_FALSE(Gadgets.CanEquipGadget(netShot));
	Gadgets.EquipGadget(webShot);
	EXPECT_THAT(Equipped(), ElementsAre(webShot));
}

TEST_F(HeroesGadgets, MustBeOwnedToBeWorn)
{
	EXPECT_FALSE(Gadgets.CanEquipGadget(webShot));
	EXPECT_FALSE(Gadgets.CanUnequipGadget(webShot));
	// An id without a config throws, and the set stays empty.
	EXPECT_THROW(Gadgets.AddGadget(GadgetId("Yoyo")), ConfigurationException);
	EXPECT_THAT(Gadgets.Gadgets(), IsEmpty());
}

TEST(GadgetsInUse, AreSwapped)
{
	TestMetagame game;
	game.StartNewGame();
	auto& found = game.Get<IGadgetProvider>();
	EXPECT_FALSE(game.Gadgets.IsGadgetObtained(webShot));
	game.Gadgets.AddGadget(webShot);
	EXPECT_TRUE(game.Gadgets.IsGadgetObtained(webShot));
	// A gadget is found by a skill it brings; a skill of the hero himself leads to none.
	EXPECT_EQ(found.Find(SkillId("WebShotStun"))->Id(), webShot);
	EXPECT_EQ(found.Find(SkillId("KorvexCombo")), std::nullopt);

	game.Told();
	game.Gadgets.ForceEquipGadget(webShot);
	EXPECT_THAT(game.Told(), ElementsAre("Save", "GadgetEquippedSignal"));
	// What is already on is taken off first and put on again, hence the two signals around a
	// single save.
	game.Gadgets.ForceEquipGadget(webShot);
	EXPECT_THAT(game.Told(), ElementsAre("GadgetUnequippedSignal", "Save", "GadgetEquippedSignal"));
	game.Gadgets.UnequipGadget(webShot);
	EXPECT_THAT(game.Told(), ElementsAre("Save", "GadgetUnequippedSignal"));
	EXPECT_EQ(game.Gadgets.GetGadgets(CharacterId::Korvex).size(), 1u);

	EXPECT_EQ(ErrorOf([&] { game.Gadgets.ForceEquipGadget(stunTurret); }),
		"The gadget with id StunTurret can't be equipped now");
	// A gadget whose hero isn't obtained is passed over in silence, where one that merely isn't
	// owned throws.
	game.Gadgets.ForceEquipGadget(GadgetId("BrassKnuckles")); // Varu isn't there
	game.Gadgets.UnequipGadget(GadgetId("BrassKnuckles"));
	EXPECT_THAT(game.Told(), IsEmpty());
}
