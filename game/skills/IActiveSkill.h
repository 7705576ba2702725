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

	// The unit has this skill now. A skill that the unit lost stays, disabled, until it is given again.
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

	// Sent while the status changes: whoever hears it may start the next skill in there, or this one anew.
	virtual const Event<SkillStatus>& OnSetStatus() const = 0;

	// Enabled, not running, of this family, with a charge and with targets. `None` passes for every button.
	virtual bool IsAvailable(std::string_view family, ButtonState button) = 0;

	// Begins, available or not; it may also end in here. One that runs already is an error.
	virtual void Use(ButtonState button, const SkillParameters& parameters) = 0;

	// For a skill that somebody else will start: it keeps these parameters until then.
	virtual void SetParameters(const SkillParameters& parameters) = 0;

	// Hands a button of its family to the running skill, such as the tap for a combo's next blow. False if it ignores that.
	virtual bool TryContinue(ButtonState button) = 0;

	virtual void Interrupt() = 0;

	// Interrupts the skill if `priority` is at least the skill's own.
	virtual bool TryInterrupt(int priority) = 0;

	// Interrupts the skill and fills its charges.
	virtual void Reset() = 0;

	virtual ButtonState UseTrigger() const = 0;
	virtual bool AllowRun() const = 0;         // the unit goes on running while it uses the skill
	virtual bool CanBeInterrupted() const = 0; // any other button may end it
	virtual Vector2 UsageRange() const = 0;    // the distances, from and to, at which it makes sense

	virtual ISkillTarget* SkillTarget() const = 0; // null while it has none

	// Whom the last search found, the best first.
	virtual std::span<const Ref<IUnit>> FoundTargets() const = 0;

	virtual IStatsStorage& StatsStorage() = 0;

	// A copy of the hit that tells who deals it, and with what.
	virtual std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage) = 0;
};

} // namespace rooftop
