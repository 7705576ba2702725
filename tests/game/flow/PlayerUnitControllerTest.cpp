/*
 * Checks what goes over from one player unit to the next when the hero or his suit changes. Either
 * change replaces the unit, so the tests compare the old one with whoever the provider names
 * afterwards: place, health, attributes and the targets of the bots. Health is kept for each hero,
 * while a blow that was under way is dropped.
 */
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;

struct PlayerUnitControllerTest : FightWorld
{
	PlayerUnitControllerTest()
	{
		Get<IPlayerFactory>().SpawnPlayer(Squad.SelectedMember());
		Player().SetActive(true);
		Player().Body().Transform().SetPosition({2, 0.1f, -30});
		Pass(0.3f);
	}

	// Asked for anew each time, since a change of hero or suit leaves a kept reference pointing to
	// a unit that is gone.
	IUnit& Player() { return *Get<IPlayerProvider>().Player(); }
	void PutOnSuit() { Game.Engine.Services().Signals().Tell(CharacterSkinSelectedSignal{CharacterSkinId("KorvexDefault")}); }

	IHeroesSquadService& Squad = Get<IHeroesSquadService>();
};

TEST_F(PlayerUnitControllerTest, TheNextHeroTakesOverWhereTheLastOneStood)
{
	// The second hero has to belong to the player before he can be selected.
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	Player().Health().SetNormalize(0.5f);

	EXPECT_EQ(Squad.TrySelectMember(CharacterId::Varu), SelectSquadHeroResponse::Success);
	Pass(0.2f);
	EXPECT_EQ(Player().Stats().Preset().Id.View(), "Varu");
	EXPECT_NEAR(Player().Body().Position().x, 2, 0.1f);
	EXPECT_EQ(Player().Health().Normalize(), 1);
	// Exactly one target: the new hero must be entered and the old one taken out, or enemies would
	// go on after a unit that isn't there.
	ASSERT_EQ(Get<IBotTargetsStorage>().Targets().size(), 1u);
	EXPECT_EQ(Get<IBotTargetsStorage>().Targets()[0].Get(), &Player());

	Squad.TrySelectMember(CharacterId::Korvex);
	Pass(0.2f);
	EXPECT_NEAR(Player().Health().Normalize(), 0.5f, 0.01f) << "he keeps his wounds";
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(PlayerUnitControllerTest, InAnotherSuitHeIsWhoHeWasButInNoBlow)
{
	Player().CombatManager().ActiveSkills().Use(*Assets::Current().Get<ActiveSkillModel>("KorvexCombo"));
	Pass(0.1f);
	ASSERT_TRUE(Has(Player(), UnitAttribute::UsingBaseAttack));
	// Set beside the blow to show the difference: this attribute goes over to the new unit, the
	// one of the blow doesn't.
	Player().State().Attributes().TryApply(UnitAttribute::InDelivery);
	// This reference turns false when its unit is destroyed, which proves that the suit brought a
	// new unit and didn't just change the old one.
	const Ref<const IUnit> before = Player();
	PutOnSuit();
	Pass(0.1f);
	EXPECT_FALSE(before);
	EXPECT_FALSE(Has(Player(), UnitAttribute::UsingBaseAttack));
	EXPECT_TRUE(Has(Player(), UnitAttribute::InDelivery));
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(PlayerUnitControllerTest, WhoHasFallenStaysDownInWhateverSuit)
{
	const auto blow = NewHit("LightHit", SpawnEnemy("Thug", {0, 0, 9}));
	blow->Damage = 1000;
	Player().TakeHit(blow);
	// The suit changes before a single frame has passed since the hit, so the new unit has to take
	// over a death that has only just begun.
	PutOnSuit();
	Pass(1);
	EXPECT_TRUE(Has(Player(), UnitAttribute::Dead));
}
