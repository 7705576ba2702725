#include "game/combat/IUnitEquipment.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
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
	GadgetTest() : StreetHero(CharacterId::Varu)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId("BrassKnuckles")));
	}

	// On the heroes' screen, where he puts it on and takes it off.
	void TouchKnuckles(const char* button)
	{
		Tap("SkillsBtn");
		TapPicture("Icon_Varu");
		Tap("Gadgets");
		TapPicture("BrassKnuckles");
		Tap(button);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Frames(60);
	}
};

} // namespace

TEST_F(GadgetTest, KnucklesComeAndGoWithTheGadgetAndAreSeenInAFight)
{
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.2f});
	thug.State().Attributes().TryApply(UnitAttribute::HasAgro);
	Frames(30);
	EXPECT_THAT(Hero().Equipment().GetEquipment(), IsEmpty());
	EXPECT_THAT(Seen(), Not(HasSubstr("Icon_ButtonGadget")));

	TouchKnuckles("EquipButton");
	EXPECT_THAT(Hero().Equipment().GetEquipment(), SizeIs(2));
	EXPECT_THAT(Seen(), HasSubstr("Icon_ButtonGadget"));
	const int health = thug.Health().CurrentHp();
	Press("SkillAttack", 45);
	EXPECT_LT(thug.Health().CurrentHp(), health - 18) << "more than the blow alone";

	TouchKnuckles("UnequipButton");
	EXPECT_THAT(Hero().Equipment().GetEquipment(), IsEmpty());
	EXPECT_FALSE(Hero().State().Attributes().Has(UnitAttribute::BrassKnuckles));
	EXPECT_THAT(Seen(), Not(HasSubstr("Icon_ButtonGadget")));
	EXPECT_THAT(Errors(), IsEmpty());
}
