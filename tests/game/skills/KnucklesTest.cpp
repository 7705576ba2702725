/*
 * Lets one hero strike one enemy in a simulated fight and checks how a passive skill with charges
 * strengthens his base attacks. The skill is put on through Wear, and SetBattle starts or ends the
 * fight, which decides whether the equipment shows. Damage is read from the enemy's lost health,
 * while charges, cooldown and attributes are read from the skill and the hero. Time moves on when
 * a test passes it, so each wait is chosen against the cooldown of 3 seconds set in the fixture.
 */
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/gadgets/BrassKnucklesPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitSignals.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct KnucklesTest : FightWorld
{
	IUnit& Varu = SpawnHero("Varu");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
	IPassiveSkillsManager& Passives = Varu.CombatManager().PassiveSkills();
	// A copy of the asset, so that the limits set here leave the shared one alone. The tests count
	// on these numbers: two charges, and 3 seconds until they return.
	std::shared_ptr<BrassKnucklesPassiveSkillModel> Model = [] {
		auto model = std::make_shared<BrassKnucklesPassiveSkillModel>(
			*Assets::Current().Get<BrassKnucklesPassiveSkillModel>("VaruKnuckles"));
		model->MaxCharges = 2;
		model->ChargeCooldown = 3;
		return model;
	}();

	IChargesPassiveSkill& Wear()
	{
		Passives.Add(Model);
		// Relies on a newly added skill being the last in the list. The cast throws if that skill
		// has no charges.
		return dynamic_cast<IChargesPassiveSkill&>(*Passives.Skills().back());
	}

	std::shared_ptr<const PassiveSkillModel> Upgrade(const char* name)
	{
		return Assets::Current().Get<PassiveSkillModel>(std::string("VaruKnuckles") + name);
	}

	// The thug is after him, or no longer.
	void SetBattle(bool isOn)
	{
		IUnitAttributesState& attributes = Thug.State().Attributes();
		isOn ? attributes.TryApply(UnitAttribute::HasAgro) : attributes.TryRemove(UnitAttribute::HasAgro);
		// The tests read the equipment right after this call, so the skill gets a moment to notice
		// the change.
		Pass(0.3f);
	}

	void Hit(std::string_view name, bool isBaseAttack)
	{
		const auto hit = NewHit(name, Varu);
		if (isBaseAttack)
			hit->Add(DamageAttribute::BaseAttack);
		// The call below takes a range of references, and this local serves as a range of one. It
		// has to live until the call returns.
		const Ref<IUnit> target = Thug;
		Varu.CombatManager().SendDamage(*hit, {&target, 1});
	}

	// Answers what it cost him.
	int Punch(bool isBaseAttack = true)
	{
		// Full health first, so that the answer is the cost of this blow alone, however many came
		// before.
		Thug.Health().Restore();
		Hit("LightHit", isBaseAttack);
		return Thug.Health().MaxHp() - Thug.Health().CurrentHp();
	}
};

} // namespace

TEST_F(KnucklesTest, StrengthenSoManyPlainBlowsAndThenRest)
{
	// Measured before the skill is put on, as the yardstick for the later blows.
	const int plain = Punch();
	int told = 0;
	const Subscription updates = Varu.Events().Subscribe<PassiveSkillLaunchResponseSignal>(
		[&](const PassiveSkillLaunchResponseSignal& signal) { told += signal.LaunchStatus == SkillLaunchStatus::Update; });
	IChargesPassiveSkill& knuckles = Wear();
	EXPECT_EQ(knuckles.GetCurrentCharges(), 2);
	EXPECT_THAT(Varu.Equipment().GetEquipment(), IsEmpty()) << "nobody fights";
	SetBattle(true);
	EXPECT_THAT(Varu.Equipment().GetEquipment(), SizeIs(2));

	// A hit that is no base attack gains nothing and costs no charge: two base attacks are still
	// needed below to use up both.
	EXPECT_EQ(Punch(false), plain);
	EXPECT_EQ(Punch(), plain + static_cast<int>(Model->BaseAttackBoost));
	Pass(1);
	// The cooldown counts upwards: about 1 a second after the blow, and the full 3 once rested, as
	// checked further down.
	EXPECT_NEAR(knuckles.GetCurrentCooldown(), 1, 0.05f);
	EXPECT_TRUE(Has(Varu, UnitAttribute::BrassKnuckles));
	Punch();
	EXPECT_FALSE(Has(Varu, UnitAttribute::BrassKnuckles));
	EXPECT_THAT(Varu.Equipment().GetEquipment(), IsEmpty());
	EXPECT_EQ(Punch(), plain);
	EXPECT_EQ(told, 2);

	// The first blow lies 3.9 seconds back by now and the second 2.9, so a rest counted from the
	// first would be over. At 3.1 seconds both charges return together.
	Pass(2.9f);
	EXPECT_EQ(knuckles.GetCurrentCharges(), 0) << "the second blow began the rest anew";
	Pass(0.2f);
	EXPECT_EQ(knuckles.GetCurrentCharges(), 2);
	EXPECT_EQ(knuckles.GetCurrentCooldown(), 3);
	EXPECT_THAT(Varu.Equipment().GetEquipment(), SizeIs(2));
	SetBattle(false);
	EXPECT_THAT(Varu.Equipment().GetEquipment(), IsEmpty());
	// The end of the fight hides the equipment, but the attribute stays as long as there are
	// charges.
	EXPECT_TRUE(Has(Varu, UnitAttribute::BrassKnuckles));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KnucklesTest, NothingElseThatHitsDuringHisBlowsUsesThemUp)
{
	const IChargesPassiveSkill& knuckles = Wear();
	Varu.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("VaruCombo")).Use(ButtonState::Tap, {});
	// Sent while the combo is running but before its own first blow lands. The second that follows
	// lets that blow land, and it takes the one charge.
	Punch(false);
	EXPECT_EQ(knuckles.GetCurrentCharges(), 2) << "a turret";
	Pass(1);
	EXPECT_EQ(knuckles.GetCurrentCharges(), 1) << "his fist";
}

TEST_F(KnucklesTest, UpgradesCountAtOnce)
{
	IChargesPassiveSkill& knuckles = Wear();
	// Spends a charge, so that the full count below shows that the upgrade refills them.
	Punch();
	Passives.Add(Upgrade("Charges"));
	EXPECT_EQ(knuckles.GetCurrentCharges(), knuckles.MaxCharges());
	EXPECT_GT(knuckles.MaxCharges(), 2);
	EXPECT_FALSE(Has(Varu, UnitAttribute::BannedTechnique));
	Punch();
	Passives.Add(Upgrade("BannedTechnique"));
	EXPECT_TRUE(Has(Varu, UnitAttribute::BannedTechnique));
	EXPECT_EQ(knuckles.GetCurrentCharges(), knuckles.MaxCharges());

	// The reset also wipes what the skills had applied, and Refresh puts it back.
	Varu.State().Attributes().Reset(); // as a revival does
	Passives.Refresh();
	EXPECT_TRUE(Has(Varu, UnitAttribute::BannedTechnique));
	// Only the basic model is removed, yet what its upgrade gave goes too.
	Passives.Remove(*Model);
	EXPECT_FALSE(Has(Varu, UnitAttribute::BannedTechnique));
}

TEST_F(KnucklesTest, WhoPutsThemAwayHasNothingLeftOfThem)
{
	const float before = Varu.Stats().GetStat(StatsUtility::GadgetBrassKnucklesDamageIncrease);
	IChargesPassiveSkill& knuckles = Wear();
	SetBattle(true);
	Punch();
	Passives.Remove(*Model);
	EXPECT_FALSE(Has(Varu, UnitAttribute::BrassKnuckles));
	EXPECT_THAT(Varu.Equipment().GetEquipment(), IsEmpty());
	EXPECT_EQ(Varu.Stats().GetStat(StatsUtility::GadgetBrassKnucklesDamageIncrease), before);
	// Longer than the rest of 3 seconds: the charges return even though the skill is put away, but
	// the attribute must not come back with them.
	Pass(3.1f);
	EXPECT_EQ(knuckles.GetCurrentCharges(), 2) << "they have rested";
	EXPECT_FALSE(Has(Varu, UnitAttribute::BrassKnuckles));
}

TEST_F(KnucklesTest, WithNoMercyTheLastPunchKnocksHimOut)
{
	const auto sways = [&] {
		Hit("KnockDownHit", true);
		Pass(2);
		return Has(Thug, UnitAttribute::Stunned);
	};
	// Enough health to outlast the heavy blows, so that he can still be stunned at the end.
	Thug.State().InitHealthLimit(10000);
	Wear();
	SetBattle(true);
	EXPECT_FALSE(sways());
	Pass(4);
	Passives.Add(Upgrade("BannedTechnique"));
	EXPECT_TRUE(sways());
}
