/*
 * Two rules that a blow can pass through, both driven by authored configs. One adds attributes to
 * the hit while a condition on the striker holds. The other also tests the attributes that the hit
 * already carries, and then lets a list of modificators change its damage, priority, reactions,
 * effect or stuns. They write to the one `DamageObject` of the blow, so a later config or sender
 * works on what an earlier one left.
 */
#include "base/AssertUtils.h"
#include "base/records/Copy.h"
#include "engine/assets/ContentRule.h"
#include "game/combat/DamageObject.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/senders/AbstractDamageSender.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitStats.h"

namespace rooftop {

// --- What the one who strikes gives his hits

struct UnitToDamageAttributeConfig
{
	Owned<IUnitCondition> Condition;
	rooftop::DamageAttribute DamageAttribute;

	// `SendDamage` calls the condition without a test for null, so a record that lacks one has to
	// be noticed here.
	void Check() const { AssertUtils::NotNull(Condition, "Condition"); }

	DESCRIBED(UnitToDamageAttributeConfig)
};
DESCRIBE(UnitToDamageAttributeConfig, Condition, DamageAttribute)
RULE(UnitToDamageAttributeConfig, DamageAttribute, Defines("attribute of hits"))

struct DamageAttributeModificatorSender final : AbstractDamageSender
{
	List<UnitToDamageAttributeConfig> AttributeConfigs = Empty;

	void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) override
	{
		// The condition looks at the one who strikes, not at the targets, so the attribute holds
		// for everyone whom the blow meets.
		for (const UnitToDamageAttributeConfig& config : AttributeConfigs)
			if (config.Condition->IsPassed(unit))
				arguments.SentDamage->Add(config.DamageAttribute);
	}

	DESCRIBED(DamageAttributeModificatorSender)
};
DESCRIBE_DERIVED(DamageAttributeModificatorSender, AbstractDamageSender, AttributeConfigs)

// --- What changes hits of some kinds

struct AbstractDamageModificator : Polymorphic
{
	// Changes the hit in place. The method is const, so what it needs comes from the authored
	// fields and the sender's stats.
	virtual void Modify(const IUnit& sender, DamageObject& hit) const = 0;

	DESCRIBED(AbstractDamageModificator)
};
DESCRIBE(AbstractDamageModificator)

struct ModificationConfig
{
	Owned<IUnitCondition> Condition;
	Owned<IDamageAttributeCondition> DamageAttribute;
	List<Owned<AbstractDamageModificator>> Modificators = Empty;

	void Check() const
	{
		AssertUtils::NotNull(Condition, "Condition");
		AssertUtils::NotNull(DamageAttribute, "DamageAttribute");
	}

	DESCRIBED(ModificationConfig)
};
DESCRIBE(ModificationConfig, Condition, DamageAttribute, Modificators)

struct DamageModificatorSender final : AbstractDamageSender
{
	List<ModificationConfig> ModificationConfigs = Empty;

	void SendDamage(IUnit& unit, const DamageSenderArguments& arguments) override
	{
		DamageObject& hit = *arguments.SentDamage;
		// Attributes are read anew for each config: one that an earlier config has added can let a
		// later config pass, so their order matters. Within a config the conditions are asked
		// once, before its first modificator runs.
		for (const ModificationConfig& config : ModificationConfigs)
			if (config.Condition->IsPassed(unit) && config.DamageAttribute->IsPassed(hit.Attributes.Items()))
				for (const Owned<AbstractDamageModificator>& modificator : config.Modificators)
					modificator->Modify(unit, hit);
	}

	DESCRIBED(DamageModificatorSender)
};
DESCRIBE_DERIVED(DamageModificatorSender, AbstractDamageSender, ModificationConfigs)

static void AddAttributes(DamageObject& hit, const List<DamageAttribute>& attributes)
{
	for (DamageAttribute attribute : attributes)
		hit.Attributes.Add(attribute);
}

// Harder by a stat, and hardly anything withstands it.
struct IncreaseDamageModificator final : AbstractDamageModificator
{
	std::string IncreaseState;
	List<DamageAttribute> DamageAttributes = Empty;
	PoolableElementId Effect; // in place of the hit's own, if there is one

	void Modify(const IUnit& sender, DamageObject& hit) const override
	{
		// The stat is an amount and not a factor: damage 10 with a stat of 5 becomes 15, and a
		// second modificator of this kind adds its own on top.
		hit.Damage += sender.Stats().GetStat(IncreaseState);
		// Set outright, so it replaces the priority that the hit came with.
		hit.Priority = 3;
		AddAttributes(hit, DamageAttributes);
		if (!Effect.IsMissing())
			hit.Effects.Effect = Effect;
	}

	DESCRIBED(IncreaseDamageModificator)
};
DESCRIBE_DERIVED(IncreaseDamageModificator, AbstractDamageModificator, IncreaseState, DamageAttributes, Effect)

// Whom it meets goes through more.
struct BannedTechniqueModificator final : AbstractDamageModificator
{
	List<Owned<UnitReactionData>> Reactions = Empty;
	List<DamageAttribute> DamageAttributes = Empty;
	PoolableElementId Effect;

	void Modify(const IUnit&, DamageObject& hit) const override
	{
		// The hit gets copies, as the authored reactions belong to this record and serve the next
		// blow too.
		for (const Owned<UnitReactionData>& reaction : Reactions)
			hit.Reactions.Add(CopyOf(*reaction));
		AddAttributes(hit, DamageAttributes);
		// A missing id keeps the effect that the hit has. If several modificators name one, the
		// last to run wins.
		if (!Effect.IsMissing())
			hit.Effects.Effect = Effect;
	}

	DESCRIBED(BannedTechniqueModificator)
};
DESCRIBE_DERIVED(BannedTechniqueModificator, AbstractDamageModificator, Reactions, DamageAttributes, Effect)

struct StunDurationModificator final : AbstractDamageModificator
{
	std::string StatScaler;

	void Modify(const IUnit& sender, DamageObject& hit) const override
	{
		// The stat is that of the striker, not of whoever is stunned, and it serves as both
		// factors.
		const float scale = sender.Stats().GetStat(StatScaler);
		ScaleStuns(hit, scale, scale);
	}

	DESCRIBED(StunDurationModificator)
};
DESCRIBE_DERIVED(StunDurationModificator, AbstractDamageModificator, StatScaler)

} // namespace rooftop
