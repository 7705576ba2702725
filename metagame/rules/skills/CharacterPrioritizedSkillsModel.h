/*
 * Declares the model that suggests skills to obtain next, using the skill trees, the obtained
 * heroes and the device id. It holds them as const references, and all three must outlive it.
 */
#pragma once

#include "metagame/rules/skills/ICharacterPrioritizedSkillsModel.h"

namespace rooftop {

class ICharacterProvider;
class ICharacterSkillTreeModel;
class IDeviceIdProvider;

class CharacterPrioritizedSkillsModel final : public ICharacterPrioritizedSkillsModel
{
public:
	CharacterPrioritizedSkillsModel(const ICharacterSkillTreeModel& trees, const ICharacterProvider& heroes,
		const IDeviceIdProvider& device)
		: _trees(trees), _heroes(heroes), _device(device) {}

	std::vector<std::shared_ptr<Skill>> GetAvailablePrioritizedSkills(int skillCount) const override;

private:
	const ICharacterSkillTreeModel& _trees;
	const ICharacterProvider& _heroes;
	const IDeviceIdProvider& _device;
};

} // namespace rooftop
