#pragma once

namespace rooftop {

// How a skill button shows when its skill can be used again.
enum class SkillCooldownType
{
	None = 0,
	Cooldown = 1,
	Charges = 2,
	Ultimate = 3,        // it fills with energy
	PassiveCooldown = 4, // of a passive skill that has charges
};

} // namespace rooftop
