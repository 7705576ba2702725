#pragma once

#include <memory>

namespace rooftop {

class Skill;

// A place in a skill tree.
struct SkillSlot
{
	std::shared_ptr<rooftop::Skill> Skill;
	bool IsUnlocked = false; // the skills right before it are obtained
};

} // namespace rooftop
