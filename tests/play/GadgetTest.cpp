/*
 * Puts gadgets on and off through the heroes' screen and checks what this changes in a fight. The
 * fixture gives the hero a gadget that he owns but doesn't wear, and TouchGadget goes through the
 * menus and back to the battle. Both tests compare the hero without the gadget to the hero with
 * it.
 */
#include "base/ids/CharacterId.h"
#include "base/ids/UnitId.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/play/StreetHero.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace {

struct GadgetTest : StreetHero
{
	GadgetTest(CharacterId hero, GadgetId gadget) : StreetHero(hero), _gadget(gadget)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(gadget));
	}

	// On the heroes' screen, where he puts it on and takes it off.
	void TouchGadget(const char* button)
	{
		Tap("SkillsBtn");
		TapPicture("Icon_" + std::string(Hero().Stats().Preset().Id.View()));
		Tap("Gadgets");
		TapPicture(_gadget.View());
		Tap(button);
		// Goes straight back to the battle instead of closing each screen, then gives it 60 frames
		// to settle before anything is checked.
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Frames(60);
	}

private:
	const GadgetId _gadget;
};

// Gtest makes fixtures without arguments, so each pair of hero and gadget needs a type of its own.
struct KnucklesGadgetTest : GadgetTest
{
	KnucklesGadgetTest() : GadgetTest(CharacterId::Varu, GadgetId("BrassKnuckles")) {}
};

struct ShieldGadgetTest : GadgetTest
{
	ShieldGadgetTest() : GadgetTest(CharacterId::Zuveruzo, GadgetId("EnergeticShield")) {}
};

} // namespace

TEST_F(KnucklesGadgetTest, ComeAndGoWithTheGadgetAndAreSeenInAFight)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.2f});
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	Frames(30);
	EXPECT_THAT(Hero().Equipment().GetEquipment(), IsEmpty());
	EXPECT_THAT(Seen(), Not(HasSubstr("Icon_ButtonGadget")));

	TouchGadget("EquipButton");
	// This one gadget brings two pieces of equipment.
	EXPECT_THAT(Hero().Equipment().GetEquipment(), SizeIs(2));
	EXPECT_THAT(Seen(), HasSubstr("Icon_ButtonGadget"));
	const int health = thug.Health().CurrentHp();
	Press("SkillAttack", 45);
	// From 100 he has to fall to 81 or lower; a loss of exactly 18 would not do.
	EXPECT_LT(thug.Health().CurrentHp(), health - 18) << "more than the blow alone";

	TouchGadget("UnequipButton");
	EXPECT_THAT(Hero().Equipment().GetEquipment(), IsEmpty());
	EXPECT_FALSE(Hero().State().Attributes().Has(UnitAttribute::BrassKnuckles));
	EXPECT_THAT(Seen(), Not(HasSubstr("Icon_ButtonGadget")));
	EXPECT_THAT(Errors(), IsEmpty());
}

TEST_F(ShieldGadgetTest, BlocksTheFirstBlowsOfAFight)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.2f});
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	Frames(30);
	// Returns the health that one blow costs him. It is sent by the thug's own combat manager,
	// with the thug as its source, and has 30 frames to take effect.
	auto takeBlow = [&] {
		const int health = Hero().Health().CurrentHp();
		DamageObject blow;
		blow.Damage = 10;
		blow.Inflictor = thug;
		const Ref<IUnit> hero = Hero();
		thug.CombatManager().SendDamage(blow, {&hero, 1});
		Frames(30);
		return health - Hero().Health().CurrentHp();
	};
	// Struck once without the gadget, to show that the blow does hurt; only then does the zero
	// below say something about the shield.
	EXPECT_GT(takeBlow(), 0);
	TouchGadget("EquipButton");
	EXPECT_EQ(takeBlow(), 0);
	EXPECT_THAT(Errors(), IsEmpty());
}
