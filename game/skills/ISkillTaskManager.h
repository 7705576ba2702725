#pragma once

#include "game/units/SkillLaunchStatus.h"

#include <string_view>

namespace rooftop {

class IActiveSkill;
enum class ButtonState;
struct SkillParameters;

// Decides which skill a button starts, continues, replaces or queues.
class ISkillTaskManager
{
public:
	virtual ~ISkillTaskManager() = default;

	virtual void Initialize() = 0;

	// The button of a family, and the real seconds since it went down.
	virtual void HandleEvent(std::string_view family, ButtonState button, float duration) = 0;

	// The skill of a family that could start now; null if none could.
	virtual IActiveSkill* GetPreparedSkill(std::string_view family) = 0;

	// Starts the skill if it is available. Only for the player's unit: enemies use their skills themselves.
	virtual SkillLaunchStatus StartSkill(
		IActiveSkill& skill, ButtonState button, const SkillParameters& parameters) = 0;
};

} // namespace rooftop
