/*
 * Names the first available skill of a family as long as none is running, and leaves its use to
 * the caller.
 */
#include "game/skills/launch/EnemySkillTaskManager.h"

#include "base/Errors.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"

namespace rooftop {

IActiveSkill* EnemySkillTaskManager::GetPreparedSkill(std::string_view family)
{
	// Without a button event to pass on, availability is asked with ButtonState::None.
	if (_skills.HasRunningSkill())
		return nullptr;
	for (const auto& skill : _skills.AllSkills())
		if (skill->IsAvailable(family, ButtonState::None))
			return skill.get();
	return nullptr;
}

SkillLaunchStatus EnemySkillTaskManager::StartSkill(IActiveSkill&, ButtonState, const SkillParameters&)
{
	// A caller uses the skill from GetPreparedSkill directly instead.
	throw NotImplementedException("Only the player's skills are started like this.");
}

} // namespace rooftop
