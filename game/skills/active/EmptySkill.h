/*
 * A null object for `IActiveSkill`: commands have no effect and queries give fixed answers, so
 * callers need no null check. `ActiveSkillsManager` returns the same instance for every model it
 * can't find, so the enabled flag and the stats storage, the only state kept here, are shared by
 * all who get it.
 */
#pragma once

#include "game/combat/DamageObject.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/DecoratedStats.h"

namespace rooftop {

// Stands in for a skill that the unit lacks. It is never available and does nothing.
class EmptySkill : public IActiveSkill
{
public:
	explicit EmptySkill(IUnit& owner) : _owner(owner) {}

	std::string_view Key() const override { return {}; }
	std::string_view Family() const override { return {}; }
	std::string_view TypeName() const override { return {}; }
	IUnit& Owner() const override { return _owner; }
	bool IsEnabled() const override { return _isEnabled; }
	void SetEnabled(bool isEnabled) override { _isEnabled = isEnabled; }

	// `Failed` rather than `Inactive`, so that whoever reads the status after `Use` sees that
	// nothing was started.
	SkillStatus Status() const override { return SkillStatus::Failed; }
	const Event<SkillStatus>& OnSetStatus() const override { return _never; }
	bool IsAvailable(std::string_view, ButtonState) override { return false; }
	void Use(ButtonState, const SkillParameters&) override {}
	void SetParameters(const SkillParameters&) override {}
	bool TryContinue(ButtonState) override { return false; }
	void Interrupt() override {}
	bool TryInterrupt(int) override { return false; }
	void Reset() override {}

	ButtonState UseTrigger() const override { return ButtonState::None; }
	bool AllowRun() const override { return false; }
	bool CanBeInterrupted() const override { return false; }
	Vector2 UsageRange() const override { return {}; }

	// One full charge, no cooldown and enough energy: none of these holds the skill back, only
	// `IsAvailable` does.
	int MaxCharges() const override { return 1; }
	float GetCurrentCharges() const override { return 1; }
	float ChargeCooldown() const override { return 0; }
	bool TreatChargesAsCooldown() const override { return true; }
	bool HaveToSpendSkillEnergy() const override { return false; }
	bool IsEnoughSkillEnergy() const override { return true; }

	ISkillTarget* SkillTarget() const override { return nullptr; }
	std::span<const Ref<IUnit>> FoundTargets() const override { return {}; }
	IStatsStorage& StatsStorage() override { return _stats; }
	// Ignores the base damage and makes a new default object for each call, so the result is never
	// null.
	std::shared_ptr<DamageObject> ConstructDamage(const DamageObject&) override { return std::make_shared<DamageObject>(); }

private:
	IUnit& _owner;
	bool _isEnabled = false;
	// Exists because `OnSetStatus` must return a reference; nothing here tells it.
	Event<SkillStatus> _never;
	DecoratedStats _stats;
};

} // namespace rooftop
