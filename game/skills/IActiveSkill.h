#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "base/maths/Vector2.h"
#include "game/skills/SkillStatus.h"

#include <memory>
#include <span>
#include <string_view>

namespace rooftop {

class ISkillTarget;
class IStatsStorage;
class IUnit;
enum class ButtonState;
struct DamageObject;
struct SkillParameters;

// What the skill buttons show of a skill, active or passive.
class IHasChargesSkill
{
public:
	virtual ~IHasChargesSkill() = default;

	// The button, or the request, that starts it. Several skills may share one.
	virtual std::string_view Family() const = 0;

	// The unit has it now. One that it lost waits, disabled, until it is given again.
	virtual bool IsEnabled() const = 0;
	virtual void SetEnabled(bool isEnabled) = 0;

	virtual int MaxCharges() const = 0;
	virtual float GetCurrentCharges() const = 0; // 1.5 is one, and half of the next
	virtual float ChargeCooldown() const = 0;    // seconds
	virtual bool TreatChargesAsCooldown() const = 0;
	virtual bool HaveToSpendSkillEnergy() const = 0;
	virtual bool IsEnoughSkillEnergy() const = 0;
};

// A move of a unit: a blow, a jump, a swing. It is made by its model and belongs to the unit's skill manager.
class IActiveSkill : public IHasChargesSkill, public Referable
{
public:
	virtual std::string_view Key() const = 0;      // a unit has one skill of each key
	virtual std::string_view TypeName() const = 0; // the class, for logs and analytics
	virtual IUnit& Owner() const = 0;

	virtual SkillStatus Status() const = 0;

	// For those who wait for the player to do it. Some count only once they are about to strike.
	virtual bool IsUsed() const { return Status() == SkillStatus::Running; }

	// Told inside the change: the next skill may begin in there, or this one anew.
	virtual const Event<SkillStatus>& OnSetStatus() const = 0;

	// Enabled, not running, of this family, with a charge and with targets. `None` passes for every button.
	virtual bool IsAvailable(std::string_view family, ButtonState button) = 0;

	// Begins, available or not; it may also end in here. One that runs already is an error.
	virtual void Use(ButtonState button, const SkillParameters& parameters) = 0;

	// Told beforehand to one that somebody else will start.
	virtual void SetParameters(const SkillParameters& parameters) = 0;

	// A button of its family while it runs, such as the next blow of a combo. False if it makes nothing of it.
	virtual bool TryContinue(ButtonState button) = 0;

	virtual void Interrupt() = 0;

	// Only if this is worth as much as the skill, or more.
	virtual bool TryInterrupt(int priority) = 0;

	// Interrupted, with all charges.
	virtual void Reset() = 0;

	virtual ButtonState UseTrigger() const = 0;
	virtual bool AllowRun() const = 0;         // the unit goes on running
	virtual bool CanBeInterrupted() const = 0; // by any other button
	virtual Vector2 UsageRange() const = 0;    // from and to which distance it makes sense

	virtual ISkillTarget* SkillTarget() const = 0; // null while it has none

	// Of the last search, the best first.
	virtual std::span<const Ref<IUnit>> FoundTargets() const = 0;

	virtual IStatsStorage& StatsStorage() = 0;

	// A copy of the hit that tells who deals it, and with what.
	virtual std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage) = 0;
};

} // namespace rooftop
