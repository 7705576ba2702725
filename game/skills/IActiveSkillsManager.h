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

	virtual const Event<IActiveSkill&>& OnAddSkill() const = 0;    // also when it is enabled again
	virtual const Event<IActiveSkill&>& OnRemoveSkill() const = 0; // it is disabled, and stays

	// In the order in which they are tried. It is the live list.
	virtual std::span<const std::shared_ptr<IActiveSkill>> AllSkills() const = 0;

	// The first that runs; null if none does.
	virtual IActiveSkill* RunningSkill() const = 0;
	bool HasRunningSkill() const { return RunningSkill() != nullptr; }

	// For a model that the unit lacks, a skill that is never available and does nothing. For such a key, null.
	virtual IActiveSkill& Get(const ActiveSkillModel& model) const = 0;
	virtual IActiveSkill* Get(std::string_view key) const = 0;

	// The one that is there, or a new one; enabled either way.
	virtual IActiveSkill& Add(std::shared_ptr<const ActiveSkillModel> model) = 0;
	virtual void Remove(const ActiveSkillModel& model) = 0;

	// Without a button, available or not.
	virtual IActiveSkill& Use(const ActiveSkillModel& model) = 0;

	// The first that runs.
	virtual void InterruptAll() = 0;

	// All of them, and then they go.
	virtual void Clear() = 0;
};

} // namespace rooftop
