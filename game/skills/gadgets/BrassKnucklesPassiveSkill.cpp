/*
 * Keeps a gadget whose charges decide whether the unit bears its attributes, and whose equipment
 * is worn only in battle. A sent hit with the right attribute takes a charge; charges and upgrades
 * lead to TakeUp or PutDown, which change the unit's attributes. FollowBattle listens to attribute
 * changes and puts the equipment on or takes it off. The damage boost is added and removed with
 * the skill itself, not with the charges.
 */
#include "game/skills/gadgets/BrassKnucklesPassiveSkill.h"

#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/StatChanges.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

namespace {

class BrassKnucklesPassiveSkill final : public AbstractChargesPassiveSkill
{
public:
	BrassKnucklesPassiveSkill(IUnit& unit, const BrassKnucklesPassiveSkillModel& model)
		: AbstractChargesPassiveSkill(unit, model), _model(model),
		  _boost({{StatOperation::Plus, {StatsUtility::GadgetBrassKnucklesDamageIncrease, model.BaseAttackBoost}}}) {}

	int MaxCharges() const override
	{
		// The cast drops the fraction, so a stat of 1.9 adds one charge.
		return _model.MaxCharges + static_cast<int>(Stat(StatsUtility::GadgetBrassKnucklesMaxCharges));
	}
	float ChargeCooldown() const override
	{
		return _model.ChargeCooldown - Stat(StatsUtility::GadgetBrassKnucklesCooldownDecrease);
	}

private:
	using Names = std::span<const std::string_view>;

	float Stat(std::string_view name) const { return Unit().Stats().GetStat(name); }

	void EnableOnUnit() override
	{
		Hear(Unit().Stats().StatsChanged().Subscribe([this](Names names) { FollowUpgrades(names); }));
		Hear(Unit().CombatManager().OnDamageSend().Subscribe([this](const std::shared_ptr<DamageObject>& hit) {
			if (hit->Has(_model.BaseAttackAttribute))
				TakeCharge();
		}));
		// Subscribed before SetFullCharges, so that attributes applied from there are already
		// heard.
		Hear(Unit().State().Attributes().OnAttributesChanged().Subscribe([this] { FollowBattle(); }));
		_boost.AddTo(Unit().Stats());
		SetFullCharges();
	}

	void DisableOnUnit() override
	{
		_boost.RemoveFrom(Unit().Stats());
		PutDown();
	}

	void Renew() override
	{
		// Less than one whole charge, such as 0.6, is not enough to wear the gadget.
		if (GetCurrentCharges() >= 1)
			TakeUp();
	}

	// The charges also come back while the gadget is put away.
	void SetFullCharges() override
	{
		AbstractChargesPassiveSkill::SetFullCharges();
		if (IsActive())
			TakeUp();
	}

	void SubtractCharge() override
	{
		AbstractChargesPassiveSkill::SubtractCharge();
		if (GetCurrentCharges() < 1)
			PutDown();
	}

	void TakeUp()
	{
		// The old changes go first, so a repeated call leaves one set and reads the banned
		// technique upgrade anew.
		_charged.TakeBack();
		if (Stat(StatsUtility::GadgetBrassKnucklesBannedTechnique) > 0)
			_charged.Apply(Unit(), UnitAttribute::BannedTechnique);
		_charged.Apply(Unit(), UnitAttribute::BrassKnuckles);
	}

	void PutDown()
	{
		_charged.TakeBack();
		// FollowBattle does nothing for a unit in battle without the attribute, so the equipment
		// is taken off here.
		TakeOff();
	}

	void FollowUpgrades(Names names)
	{
		auto has = [&](std::string_view name) { return std::ranges::find(names, name) != names.end(); };
		const bool isMore = has(StatsUtility::GadgetBrassKnucklesMaxCharges)
			|| has(StatsUtility::GadgetBrassKnucklesCooldownDecrease);
		// A change of the maximum or the cooldown refills only when a charge is missing: 3 of 4
		// does, 4 of 4 doesn't. The banned technique refills even at full, since TakeUp is what
		// applies it.
		if ((isMore && GetCurrentCharges() < static_cast<float>(MaxCharges()))
			|| has(StatsUtility::GadgetBrassKnucklesBannedTechnique))
			SetFullCharges();
	}

	void FollowBattle()
	{
		if (!Unit().State().InBattle().Value())
			TakeOff();
		else if (Unit().State().Attributes().Has(UnitAttribute::BrassKnuckles))
			for (EquipmentId thing : _model.BrassKnuckleEquipments)
				Unit().Equipment().Equip(thing);
	}

	void TakeOff()
	{
		for (EquipmentId thing : _model.BrassKnuckleEquipments)
			Unit().Equipment().Remove(thing);
	}

	const BrassKnucklesPassiveSkillModel& _model;
	const StatChanges _boost;
	UnitChanges _charged; // the unit's changes while there are charges
};

} // namespace

DESCRIBE_DERIVED(BrassKnucklesPassiveSkillModel, ChargesPassiveSkillModel, BaseAttackAttribute, BaseAttackBoost,
	BrassKnuckleEquipments)
MAKES(BrassKnucklesPassiveSkillModel, BrassKnucklesPassiveSkill)

} // namespace rooftop
