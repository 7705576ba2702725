#pragma once

#include "base/events/Event.h"

#include <memory>
#include <span>
#include <string_view>

namespace rooftop {

class IActiveSkill;
struct ActiveSkillModel;

// The active skills of a unit: one for each key.
class IActiveSkillsManager
{
public:
	virtual ~IActiveSkillsManager() = default;

	virtual const Event<IActiveSkill&>& OnAddSkill() const = 0;    // also when a skill is enabled again
	virtual const Event<IActiveSkill&>& OnRemoveSkill() const = 0; // the skill is disabled, but stays in `AllSkills`

	// In the order in which buttons try them. The list changes whenever skills are added or removed.
	virtual std::span<const std::shared_ptr<IActiveSkill>> AllSkills() const = 0;

	// The first skill that runs; null if none does.
	virtual IActiveSkill* RunningSkill() const = 0;
	bool HasRunningSkill() const { return RunningSkill() != nullptr; }

	// If the unit lacks the skill: for a model a stand-in that is never available and does nothing, for a key null.
	virtual IActiveSkill& Get(const ActiveSkillModel& model) const = 0;
	virtual IActiveSkill* Get(std::string_view key) const = 0;

	// Enables the unit's skill of this model, or makes a new one.
	virtual IActiveSkill& Add(std::shared_ptr<const ActiveSkillModel> model) = 0;
	virtual void Remove(const ActiveSkillModel& model) = 0;

	// Starts the unit's skill of this model without a button, available or not.
	virtual IActiveSkill& Use(const ActiveSkillModel& model) = 0;

	// Interrupts whatever runs, also several skills at once.
	virtual void InterruptAll() = 0;

	// Interrupts all skills and removes them.
	virtual void Clear() = 0;
};

} // namespace rooftop
