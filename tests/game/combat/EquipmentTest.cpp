/*
 * Puts things on units and checks what they wear after a change of skin, of hero or of a running
 * sequence. Equipment finds the entry for unit and skin in a set and hangs a model on a bone of
 * the skin, so the model lives no longer than the skin does. The tests compare the list that the
 * unit keeps with what really hangs on the bone, and make sure that nothing is logged as a
 * complaint.
 */
#include "base/events/SignalBus.h"
#include "engine/animation/HumanBone.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/EquipmentSetConfig.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/Skin.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "game/units/parts/CinematicStateListener.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const EquipmentId Left("LeftKnuckles");
const EquipmentId Lamp("Headlamp");

struct EquipmentTest : UnitWorld
{
	// The first child of the bone with "Model" in its name, or null if nothing hangs there. Other
	// children, such as further bones, are passed over.
	static const SceneObject* Worn(const IUnit& unit, HumanBone bone)
	{
		for (const SceneObject& thing : unit.Skin().GetBone(bone)->Children())
			if (thing.Name().find("Model") != std::string::npos)
				return &thing;
		return nullptr;
	}
};

} // namespace

TEST(EquipmentSet, HasOneThingForAllSkinsOrOneForEach)
{
	const EquipmentId hat("Hat");
	const UnitId varu("Varu");
	const CharacterSkinId docker("VaruDocker"), stone("VaruStone");
	EquipmentSetConfig set;
	set.Items = {{.Id = hat, .UnitId = UnitId("Korvex")}, {.Id = hat, .UnitId = varu, .SkinId = docker}};
	// The only entry for him is for another skin, and is taken nevertheless. The entry of the
	// other unit doesn't count.
	EXPECT_EQ(set.GetEquipmentItemConfig(hat, varu, stone), &set.Items[1]) << "whatever his skin";

	set.Items.Add({.Id = hat, .UnitId = varu, .SkinId = stone});
	EXPECT_EQ(set.GetEquipmentItemConfig(hat, varu, stone), &set.Items[2]);
	// With two entries the skin decides, and one that has none gets nothing.
	EXPECT_EQ(set.GetEquipmentItemConfig(hat, varu, CharacterSkinId("VaruDefault")), nullptr);
	EXPECT_EQ(set.GetEquipmentItemConfig(EquipmentId("Scarf"), varu, stone), nullptr);

	set.Items.Add({.Id = hat, .UnitId = varu, .SkinId = stone});
	// Two entries for the same skin leave no way to choose, so this is an error and not the first
	// of them.
	EXPECT_THROW(set.GetEquipmentItemConfig(hat, varu, stone), InvalidOperationException);
	EXPECT_ANY_THROW(set.GetEquipmentItemConfig(EquipmentId(""), varu, stone));
}

TEST_F(EquipmentTest, HangsOnItsBoneUntilItIsTakenOffOrTheSkinGoes)
{
	IUnit& hero = SpawnHero("Varu");
	IUnitEquipment& equipment = hero.Equipment();
	EXPECT_TRUE(equipment.CanEquip(Lamp));
	equipment.Equip(Lamp);
	// Once more changes nothing: one lamp is in the list, and one Remove() takes it off.
	equipment.Equip(Lamp);
	equipment.Equip(EquipmentId("Crown")); // which nobody has
	EXPECT_FALSE(equipment.CanEquip(Lamp));
	EXPECT_THAT(equipment.GetEquipment(), ElementsAre(Lamp));
	const SceneObject* lamp = Worn(hero, HumanBone::Head);
	ASSERT_TRUE(lamp);
	EXPECT_FLOAT_EQ(lamp->LocalScale().x, 1.2f);
	EXPECT_FLOAT_EQ(lamp->LocalPosition().y, 0.14f);

	// He doesn't wear it, and the lamp must not mind.
	equipment.Remove(Left);
	equipment.Remove(Lamp);
	EXPECT_FALSE(Worn(hero, HumanBone::Head));
	EXPECT_THAT(equipment.GetEquipment(), IsEmpty());

	equipment.Equip(Lamp);
	// The new skin brings new bones, and the lamp goes with the old ones. Equipment has to notice
	// that, or CanEquip() would still take it for worn.
	hero.SetSkin(*Assets::Current().Get<Skin>("VaruStone"), CharacterSkinId("VaruStone"));
	Pass(0.02f);
	EXPECT_TRUE(equipment.CanEquip(Lamp));
	equipment.Equip(Lamp);
	EXPECT_TRUE(Worn(hero, HumanBone::Head));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EquipmentTest, WhoeverIsNoHeroCanBeAskedForItToo)
{
	for (IUnit* unit : {&SpawnEnemy("Thug", {0, 0, 3}), &SpawnNeutral("Oskar", {0, 0, 5})})
	{
		unit->Equipment().Equip(Lamp);
		EXPECT_THAT(unit->Equipment().GetEquipment(), IsEmpty()) << "there is none that fits him";
	}
}

TEST_F(EquipmentTest, TheNextHeroGetsWhatTheMissionGaveAndNotWhatSkillsPutOn)
{
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Varu, 1));
	auto& squad = Get<IHeroesSquadService>();
	squad.TrySelectMember(CharacterId::Varu);
	auto& heroes = Get<IPlayerFactory>();
	heroes.SpawnPlayer(squad.SelectedMember());
	// Asks anew each time, since RegeneratePlayer() puts another unit in the place of this one and
	// a kept reference would be to the old.
	auto hero = [this]() -> IUnit& { return *Get<IPlayerProvider>().Player(); };
	hero().SetActive(true);
	hero().Equipment().Equip(Lamp);
	hero().CombatManager().PassiveSkills().Add(Assets::Current().Get<PassiveSkillModel>("VaruKnuckles"));
	hero().State().Attributes().TryApply(UnitAttribute::ForceInBattle);
	// The lamp, and two things that come with the skill once he is in battle.
	EXPECT_EQ(hero().Equipment().GetEquipment().size(), 3u);

	heroes.RegeneratePlayer(squad.SelectedMember(), {0, 0.02f, -30}, Quaternion::Identity);
	// What Equip() was asked for goes over to the new unit; what the skill put on does not.
	EXPECT_THAT(hero().Equipment().GetEquipment(), ElementsAre(Lamp));
	Pass(0.1f);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(EquipmentTest, ThingsForASequenceAreSeenWhileItLasts)
{
	IUnit& hero = SpawnHero("Korvex");
	const SceneObject& wind = *hero.Body().Transform().FindChild("Headwind");
	auto tell = [&](bool isOn) { hero.Events().Tell(CinematicSetStateSignal{CinematicType::ChaseCarMission, isOn}); };
	EXPECT_FALSE(wind.IsActive());
	tell(true);
	// Told twice, but one "off" is enough below: the signals aren't counted.
	tell(true);
	EXPECT_TRUE(wind.IsActive());
	tell(false);
	EXPECT_FALSE(wind.IsActive());

	auto& listener = *hero.Body().Transform().Find<CinematicStateListener>();
	listener.SetEnabled(false);
	// Whoever is disabled misses the signal, and doesn't catch up on it when he is enabled again.
	tell(true);
	listener.SetEnabled(true);
	EXPECT_FALSE(wind.IsActive());
}
