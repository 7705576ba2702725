/*
 * Checks passive skills that change something for as long as they are held: the hero's stats, the
 * stats of his active skills, his attributes and the frame around the screen. A test builds a
 * model, adds it to the hero's passive skills, reads the value, removes the model and reads again.
 * The second reading matters as much as the first, since a removed skill has to give back exactly
 * what it changed.
 */
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/passive/AddAttributesPassiveSkill.h"
#include "game/skills/passive/ExtraAttackPowerForHealthSkill.h"
#include "game/skills/passive/RuvedVisionPassiveSkill.h"
#include "game/skills/passive/SetSkillStatsPassiveSkill.h"
#include "game/skills/passive/SetUnitStatsPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "tests/game/skills/SkillWorld.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/navigation/IPopupProvider.h"

using namespace rooftop;

namespace {

constexpr const char* Power = StatsUtility::AttackPowerHealthBonusScaler;
constexpr const char* Cooldown = StatsUtility::SkillChargeCooldown;

struct ModifierPassivesTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IActiveSkillsManager& Skills = Hero.CombatManager().ActiveSkills();
	IPassiveSkillsManager& Passives = Hero.CombatManager().PassiveSkills();

	// Each model gets the same key, so a test that makes a second one gives it a key of its own.
	template<class Model>
	std::shared_ptr<Model> New(Model model)
	{
		model.Key = "Passive";
		return std::make_shared<Model>(std::move(model));
	}

	float Stat(const char* name) const { return Hero.Stats().GetStat(name); }
};

} // namespace

TEST_F(ModifierPassivesTest, ChangeStatsSumsFirstAndLeaveNoTrace)
{
	auto model = New(SetUnitStatsPassiveSkillModel());
	// The multiplication is listed first but has to come last: from 1 the result is (1 + 2) * 3 =
	// 9, not 1 * 3 + 2 = 5.
	model->Stats = {{StatOperation::Multiplie, {"baseDamageMultiplier", 3}}, {StatOperation::Plus, {"baseDamageMultiplier", 2}}};
	const float before = Stat("baseDamageMultiplier");
	Passives.Add(model);
	EXPECT_FLOAT_EQ(Stat("baseDamageMultiplier"), (before + 2) * 3);
	Passives.Remove(*model);
	EXPECT_FLOAT_EQ(Stat("baseDamageMultiplier"), before);
}

TEST_F(ModifierPassivesTest, ChangeOneSkillOrAllOnceEach)
{
	const auto jump = Assets::Current().Get<ActiveSkillModel>("KorvexJump");
	const auto dash = Assets::Current().Get<ActiveSkillModel>("KorvexDash");
	// Held through the removals below and read after them, so it counts on the same skill object
	// coming back when the dash is added again.
	IActiveSkill& dashing = Skills.Get(*dash);
	const float before = dashing.ChargeCooldown();
	auto model = New(SetSkillStatsPassiveSkillModel());
	model->Operations = {{StatOperation::Plus, {Cooldown, 1}}};

	model->ModifiedSkill = dash;
	Passives.Add(model);
	EXPECT_FLOAT_EQ(dashing.ChargeCooldown(), before + 1);
	EXPECT_FLOAT_EQ(Skills.Get(*jump).ChargeCooldown(), 0);
	Passives.Remove(*model);

	// The dash is still set as the modified skill, but this flag outweighs it and the jump changes
	// too.
	model->ApplyToAllSkills = true;
	// The dash is away while the passive skill is added, so the change has to reach it when it
	// returns, and only once: before + 1, not before + 2.
	Skills.Remove(*dash);
	Passives.Add(model);
	Skills.Add(dash);
	EXPECT_FLOAT_EQ(dashing.ChargeCooldown(), before + 1);
	EXPECT_FLOAT_EQ(Skills.Get(*jump).ChargeCooldown(), 1);
	Passives.Remove(*model);
	Skills.Remove(*dash);
	Skills.Add(dash); // nobody listens any more
	EXPECT_FLOAT_EQ(dashing.ChargeCooldown(), before);
	EXPECT_FLOAT_EQ(Skills.Get(*jump).ChargeCooldown(), 0);
}

TEST_F(ModifierPassivesTest, MakeWhoIsNearlyBeatenStronger)
{
	const float before = Stat(Power);
	auto model = New(ExtraAttackPowerForHealthModel());
	model->AttackPowerBonus = 0.3f;
	Passives.Add(model);
	// The bonus starts between 51 and 50. Going from 50 to 30 must not add it twice, 51 must take
	// it away, and 40 must bring it back.
	for (const auto& [health, bonus] : {std::pair{60, 0.0f}, {50, 0.3f}, {30, 0.3f}, {51, 0.0f}, {40, 0.3f}})
	{
		Hero.State().SetHealth(health);
		// The skill gets a moment to notice the new health.
		Pass(0.05f);
		EXPECT_FLOAT_EQ(Stat(Power), before + bonus) << health;
	}
	Passives.Remove(*model);
	EXPECT_FLOAT_EQ(Stat(Power), before);
	// Low enough for the bonus, had the skill not been removed.
	Hero.State().SetHealth(20);
	Pass(0.05f);
	EXPECT_FLOAT_EQ(Stat(Power), before);
}

TEST_F(ModifierPassivesTest, HoldAttributesAndFrameTheScreen)
{
	auto brave = New(AddAttributesModel());
	brave->Attributes = {UnitAttribute::IgnoreKnockDown, UnitAttribute::IgnoreFallDamage};
	Passives.Add(brave);
	EXPECT_TRUE(Hero.State().Attributes().Has(UnitAttribute::IgnoreFallDamage));
	Passives.Remove(*brave);
	EXPECT_FALSE(Hero.State().Attributes().HasAny(brave->Attributes.Items()));

	// Both signals write into one list, so that their order is checked as well. The subscriptions
	// are made before the skill is added, or the first signal would be missed.
	std::vector<std::string> shown;
	const auto vignette = Get<IPopupProvider>().Get<CharacterVignetteViewModel>(true);
	const Subscription show = vignette->ShowVignette.Subscribe([&](CharacterVignetteId id) { shown.emplace_back(id.View()); });
	const Subscription hide = vignette->HideVignette.Subscribe([&] { shown.emplace_back("hidden"); });
	auto vision = New(RuvedVisionPassiveSkillModel());
	vision->Key = "Vision";
	vision->VignetteId = CharacterVignetteId("Ruved");
	Passives.Add(vision);
	Passives.Remove(*vision);
	EXPECT_THAT(shown, testing::ElementsAre("Ruved", "hidden"));
}
