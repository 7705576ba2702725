/*
 * Follows a hit from the one who strikes to the one who is struck. Senders change it by what the
 * striker has, then handlers, skills, counter reactions, shields and blocks decide what is left of
 * it and how the target reacts. Some tests build a single service from JSON to see its rules
 * alone; the others strike through the units, and read health, reactions and complaints. Thug has
 * 60 health at the start.
 */
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/records/Json.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/combat/handlers/DamageHandlerService.h"
#include "game/combat/senders/AbstractDamageSender.h"
#include "game/combat/senders/DamageSenderService.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitSignals.h"
#include "tests/game/combat/FightWorld.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Nothing plays it.
struct Levitation final : UnitReactionData
{
	DESCRIBED(Levitation)
};

struct DamageChainsTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});

	// The hit as the hero sends it by these rules.
	std::shared_ptr<DamageObject> Send(std::string_view hit, const std::string& senders)
	{
		// Only the given senders are at work, not those of the game's own config.
		const auto config = ReadDocument<UnitDamageSendersConfig>("{\"Senders\": [" + senders + "]}");
		const DamageSenderService service(*config, Get<ICombatMessagesReceiver>(), Game.Engine.Services());
		const Ref<IUnit> target = Thug;
		auto sent = NewHit(hit, Hero);
		service.SendDamage(Hero, sent, {&target, 1});
		// The senders change the hit in place, so the one that was handed in is also the result.
		return sent;
	}
};

// A member without braces around it, to be put into an object among other members.
std::string Has(std::string_view attribute)
{
	return R"("Condition": {"$type": "UnitAttributesCondition", "AttributesCondition": {"$type": "AttributesCondition", "Attribute": ")"
		+ std::string(attribute) + "\"}}";
}

} // namespace

DESCRIBE_DERIVED(Levitation, UnitReactionData)

TEST_F(DamageChainsTest, AHitGetsWhatItsSenderHas)
{
	// The order counts: the first sender adds KnockDown to the hit, and the second changes only
	// hits that have it. BannedTechnique is never given to the hero, so Ranged must stay away.
	const std::string rules = R"({"$type": "DamageAttributeModificatorSender", "AttributeConfigs": [
			{ )" + ::Has("BrassKnuckles") + R"(, "DamageAttribute": "KnockDown" },
			{ )" + ::Has("BannedTechnique") + R"(, "DamageAttribute": "Ranged" }]},
		{"$type": "DamageModificatorSender", "ModificationConfigs": [{
			)" + ::Has("BrassKnuckles") + R"(,
			"DamageAttribute": {"$type": "DamageAttributeCondition", "Attribute": "KnockDown"},
			"Modificators": [
				{"$type": "IncreaseDamageModificator", "IncreaseState": "baseDamageMultiplier", "Effect": "Sparks"},
				{"$type": "BannedTechniqueModificator", "Reactions": [{"$type": "KnockdownReactionData"}]},
				{"$type": "StunDurationModificator", "StatScaler": "nothing"}]}]})";

	EXPECT_EQ(Send("StunHit", rules)->Damage, 5);
	Hero.State().Attributes().TryApply(UnitAttribute::BrassKnuckles);
	const auto hit = Send("StunHit", rules);
	EXPECT_EQ(hit->Damage, 6);
	EXPECT_EQ(hit->Priority, 3);
	EXPECT_EQ(hit->Effects.Effect, PoolableElementId("Sparks"));
	EXPECT_TRUE(hit->Has(DamageAttribute::KnockDown));
	EXPECT_FALSE(hit->Has(DamageAttribute::Ranged));
	// The stun that the hit brings along stays first, and the knockdown is added behind it.
	ASSERT_EQ(hit->Reactions.Count(), 2);
	EXPECT_EQ(dynamic_cast<StunnReactionData&>(*hit->Reactions[0]).RecoveryDuration, 0);
}

TEST_F(DamageChainsTest, TheMoreEnergyTheHarderTheBlow)
{
	// The damage is calculated first and multiplied after that. 20 energy make 11 of 10, a tenth
	// more.
	const std::string rules = R"({"$type": "CalculationsDamageSender"}, {"$type": "FocusMultiplierDamageSender"})";
	EXPECT_EQ(Send("LightHit", rules)->Damage, 10);
	Hero.State().SetSkillEnergy(20);
	EXPECT_FLOAT_EQ(Send("LightHit", rules)->Damage, 11);
}

TEST_F(DamageChainsTest, ASkillIsInterruptedByWhatIsWorthMore)
{
	std::vector<std::string> told;
	auto swing = std::make_shared<TestSkillModel>();
	swing->Key = "Swing";
	swing->BreakPriority = 2;
	swing->Told = &told;
	// It lasts a second, and no time passes in this test, so it can end only by being interrupted.
	swing->Move = [](TestSkill&) -> Flow<> { co_await Seconds(1); };
	IActiveSkill& skill = Thug.CombatManager().ActiveSkills().Add(swing);
	skill.Use(ButtonState::None, {});

	auto hit = NewHit("LightHit", Hero);
	// Less than the 2 of the skill: the blow costs 10 health all the same, but he neither stops
	// nor flinches.
	hit->Priority = 1;
	Thug.TakeHit(hit);
	EXPECT_EQ(skill.Status(), SkillStatus::Running);
	EXPECT_EQ(Reactions(Thug), "");
	EXPECT_EQ(Thug.Health().CurrentHp(), 50);

	// As much as the skill has is already enough to break it.
	hit->Priority = 2;
	Thug.TakeHit(hit);
	EXPECT_EQ(skill.Status(), SkillStatus::Failed);
	EXPECT_EQ(Reactions(Thug), "Hit");
}

TEST_F(DamageChainsTest, WhoAnswersAHitIsNotInterrupted)
{
	const auto answer = ReadDocument<UnitCounterReactionConfig>(R"({
		"CounterReaction": "MeleeBlock", "Reactions": [{"$type": "WaitForSecondsReactionData", "Duration": 1}]})");
	Thug.CombatManager().CounterReactions().Add(*answer);
	std::vector<std::string> told;
	// The signal comes before the answer is chosen, so what a listener gives him here still counts
	// for this hit. If it came later, he couldn't block and would flinch.
	const Subscription hits = Thug.Events().Subscribe<TakeDamageSignal>([&] {
		told.emplace_back("is hit");
		Thug.State().Attributes().TryApply(UnitAttribute::CanAutoMeleeBlock); // he may get ready for this very one
	});
	const Subscription answers =
		Thug.Events().Subscribe<StartCounterReactionSignal>([&] { told.push_back("answers"); });

	Strike(Hero, Thug, "LightHit");
	EXPECT_THAT(told, ElementsAre("is hit", "answers"));
	EXPECT_EQ(Reactions(Thug), "WaitForSeconds");
	Strike(Hero, Thug, "WebHit");
	EXPECT_EQ(Reactions(Thug), "WebDisable") << "nobody blocks what comes from afar";
}

TEST_F(DamageChainsTest, OneWhoFailsSparesNobodyElse)
{
	IUnit& other = SpawnEnemy("Thug", {1, 0, 1.5f});
	auto hit = NewHit("LightHit", Hero);
	// No player exists for this reaction, so building it fails for Thug, who is first in the list.
	// The failure must become a complaint and not keep the hit from the other.
	hit->Reactions.Add(Make<Levitation>());
	const Ref<IUnit> both[] = {Thug, other};
	Hero.CombatManager().SendDamage(*hit, both);
	EXPECT_EQ(other.Health().CurrentHp(), 50);
	EXPECT_THAT(Complaints(), Contains(HasSubstr("Can't build reaction Levitation")));
}

TEST_F(DamageChainsTest, AShieldAlsoHelpsWhomeverTheBlowMeetsNext)
{
	IUnit& other = SpawnEnemy("Thug", {1, 0, 1.5f});
	// Thug comes first: both get one and the same hit, so what he takes off it is also missing for
	// the one behind him.
	const Ref<IUnit> both[] = {Thug, other};
	Thug.State().SetAbsorbHealth(100);
	Hero.CombatManager().SendDamage(*NewHit("StunHit", Hero), both);
	EXPECT_EQ(Thug.Health().CurrentHp(), 60);
	// He has no shield of his own and would otherwise lose health.
	EXPECT_EQ(other.Health().CurrentHp(), 60);

	// The shield has to go, or it would hide what the block does.
	Thug.State().SetAbsorbHealth(0);
	Thug.State().Attributes().TryApply(UnitAttribute::MeleeBlocking);
	Hero.CombatManager().SendDamage(*NewHit("LightHit", Hero), both);
	EXPECT_EQ(Thug.Health().CurrentHp(), 58);
	// The block leaves 2 of 10, and the other gets these 2 as well, without blocking.
	EXPECT_EQ(other.Health().CurrentHp(), 58);
}

TEST_F(DamageChainsTest, SomeWithstandWhatOthersDont)
{
	// The changes apply if the unit has BrassKnuckles and the hit has KnockDown but not
	// IgnoreTeam. The three checks with 7 each break one of these conditions.
	const auto config = ReadDocument<UnitDamageHandlersConfig>(R"({"Handlers": [{
		"$type": "AttackModificationHandler",
		"AllowedUnitAttributesCondition": {"$type": "UnitAttributesCondition",
			"AttributesCondition": {"$type": "AttributesCondition", "Attribute": "BrassKnuckles"}},
		"TriggerDamageCondition": {"$type": "DamageAttributeCondition", "Attribute": "KnockDown"},
		"PiercingDamageCondition": {"$type": "DamageAttributeCondition", "Attribute": "IgnoreTeam"},
		"Modificators": [
			{"$type": "DamageValueAttackModificator", "ExpressionMultiplication": 0.5},
			{"$type": "DamageAttributeAttacksModificator", "AddAttributes": ["Ranged"], "RemoveAttributes": ["KnockDown"]},
			{"$type": "DoNotPlayEffectsModificator"},
			{"$type": "StunDurationAttackModificator", "StunExpressionMultiplication": 0.25}]}]})");
	const DamageHandlerService service(*config, Game.Engine.Services());
	// Makes a new hit each time, since the handler changes it, and replaces the attributes that
	// StunHit has by itself.
	auto takes = [&](std::vector<DamageAttribute> attributes) {
		auto hit = NewHit("StunHit", Hero);
		hit->Damage = 7;
		hit->Attributes = List<DamageAttribute>(std::move(attributes));
		service.HandleDamage(Thug, hit);
		return hit;
	};
	EXPECT_EQ(takes({DamageAttribute::KnockDown})->Damage, 7) << "he can't";
	Thug.State().Attributes().TryApply(UnitAttribute::BrassKnuckles);
	EXPECT_EQ(takes({})->Damage, 7) << "it isn't such a hit";
	EXPECT_EQ(takes({DamageAttribute::KnockDown, DamageAttribute::IgnoreTeam})->Damage, 7) << "it pierces";

	const auto hit = takes({DamageAttribute::KnockDown, DamageAttribute::KnockDown});
	// Half of 7 is 3.5, and the fraction is dropped.
	EXPECT_EQ(hit->Damage, 3);
	// KnockDown was there twice and one is left: removing takes away one entry, not all that are
	// equal.
	EXPECT_EQ(hit->Attributes, (List<DamageAttribute>{DamageAttribute::KnockDown, DamageAttribute::Ranged}));
	EXPECT_FALSE(hit->Effects.ShowFX);
	EXPECT_EQ(dynamic_cast<StunnReactionData&>(*hit->Reactions[0]).RecoveryDuration, 0.5f);
}

TEST_F(DamageChainsTest, WhoIsGoneOrStoppedIsSpared)
{
	// An inactive unit takes no damage, and his 60 health stay.
	Thug.SetActive(false);
	Strike(Hero, Thug, "LightHit");
	EXPECT_EQ(Thug.Health().CurrentHp(), 60);
}
