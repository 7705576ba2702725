#pragma once

#include "game/skills/ISkillTaskManager.h"

namespace rooftop {

class IActiveSkillsManager;

// Tells whoever steers a unit what it could do. He uses the skill himself.
class EnemySkillTaskManager : public ISkillTaskManager
{
public:
	explicit EnemySkillTaskManager(IActiveSkillsManager& skills) : _skills(skills) {}

	void Initialize() override {}
	void HandleEvent(std::string_view, ButtonState, float) override {}
	IActiveSkill* GetPreparedSkill(std::string_view family) override; // null while any runs
	SkillLaunchStatus StartSkill(IActiveSkill& skill, ButtonState button, const SkillParameters& parameters) override;

private:
	IActiveSkillsManager& _skills;
};

} // namespace rooftop
