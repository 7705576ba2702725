/*
 * Gives four outcomes fixed numbers; a zeroed status reads as `Error`.
 */
#pragma once

namespace rooftop {

enum class SkillLaunchStatus
{
	Error = 0,
	Success = 1,
	Update = 2,
	Reset = 3,
};

} // namespace rooftop
