/*
 * Hands out the skill set by value, so callers need SkillSet.h too.
 */
#pragma once

namespace rooftop {

class SkillSet;

class ISkillSetProvider
{
public:
	virtual ~ISkillSetProvider() = default;

	virtual SkillSet Get() const = 0;
};

} // namespace rooftop
