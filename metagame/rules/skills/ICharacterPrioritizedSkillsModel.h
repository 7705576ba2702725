#pragma once

#include <memory>
#include <vector>

namespace rooftop {

class Skill;

class ICharacterPrioritizedSkillsModel
{
public:
	virtual ~ICharacterPrioritizedSkillsModel() = default;

	// Skills that the player could obtain next, at most so many. The same ones again until that changes.
	virtual std::vector<std::shared_ptr<Skill>> GetAvailablePrioritizedSkills(int skillCount) const = 0;
};

} // namespace rooftop
