#pragma once

#include "base/events/Event.h"
#include "game/skills/IActiveSkill.h"

#include <memory>
#include <optional>
#include <span>
#include <string_view>

namespace rooftop {

struct PassiveSkillModel;

// What a unit's passive skills are told.
enum class UnitEvent
{
	TakeHit = 0,
	HealthChanged = 1,
};

// Something that lasts on a unit: a shield, a buff, the stages of a boss.
class IPassiveSkill : public Referable
{
public:
	virtual ~IPassiveSkill() = default;

	virtual std::string_view Key() const = 0;
	virtual std::string_view Family() const = 0;

	virtual float Lifetime() const = 0;              // seconds since the last activation
	virtual std::optional<float> TimeLeft() const = 0; // none if it lasts until it is taken away

	virtual bool IsActive() const = 0;  // its effect is there
	virtual bool IsEnabled() const = 0; // the unit has it
	virtual void SetEnabled(bool isEnabled) = 0;

	virtual void Activate() = 0;        // an active skill begins anew
	virtual void Deactivate() = 0;
	virtual void Tick(float step) = 0;
	virtual void HandleEvent(UnitEvent event) = 0;
};

// One with charges, which the buttons show like an active skill.
class IChargesPassiveSkill : public IHasChargesSkill
{
public:
	virtual float GetCurrentCooldown() const = 0; // seconds of it that have passed
};

// The passive skills of a unit: one for each key. They may add and remove others from inside any call.
class IPassiveSkillsManager
{
public:
	virtual ~IPassiveSkillsManager() = default;

	virtual const Event<IPassiveSkill&>& OnActivated() const = 0;
	virtual const Event<IPassiveSkill&>& OnDeactivated() const = 0;

	virtual std::span<const std::shared_ptr<IPassiveSkill>> Skills() const = 0;

	// Adds a skill, or takes the one with this key that is there. It becomes active as soon as the unit's skills work.
	virtual void Add(std::shared_ptr<const PassiveSkillModel> model) = 0;
	virtual void Remove(const PassiveSkillModel& model) = 0;

	// Called once: from now on the unit's passive skills work.
	virtual void Initialize() = 0;

	// Activates all that the unit has, after a revival.
	virtual void Refresh() = 0;
	virtual void Tick(float step) = 0;
	virtual void Clear() = 0;
};

} // namespace rooftop
