#include "game/camera/ICameraManager.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"
#include "tests/play/Touches.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/LoadingPopupViewModel.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace {

struct GadgetTest : UnitWorld, Touches
{
	GadgetTest() : Touches(Game.Engine)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<GadgetContent>(GadgetId("BrassKnuckles")));
		Get<IHeroesSquadService>().TrySelectMember(CharacterId::Varu);
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().Body().Transform().SetPosition({0, 0.02f, -30});
		Hero().SetActive(true);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Get<IUINavigator>().Show<LoadingPopupViewModel>(true);
		Get<IUINavigator>().Show<BattleScreenViewModel>();
		Frames(60);
	}

	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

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
}
