#pragma once

namespace rooftop {

// An active skill that makes another one of its family better. The buttons show it as a mark on that one's.
class ISkillImprovement
{
public:
	virtual ~ISkillImprovement() = default;
};

} // namespace rooftop
