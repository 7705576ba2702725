#pragma once

#include "metagame/rules/skills/ICharacterPrioritizedSkillsModel.h"

namespace rooftop {

class ICharacterSetFactory;
class ICharacterSkillTreeModel;
class IDeviceIdProvider;
class IGameStateStorage;

class CharacterPrioritizedSkillsModel final : public ICharacterPrioritizedSkillsModel
{
public:
	CharacterPrioritizedSkillsModel(const ICharacterSkillTreeModel& trees, IGameStateStorage& storage,
		ICharacterSetFactory& characterSets, const IDeviceIdProvider& device)
		: _trees(trees), _storage(storage), _characterSets(characterSets), _device(device) {}

	std::vector<std::shared_ptr<Skill>> GetAvailablePrioritizedSkills(int skillCount) const override;

private:
	const ICharacterSkillTreeModel& _trees;
	IGameStateStorage& _storage;
	ICharacterSetFactory& _characterSets;
	const IDeviceIdProvider& _device;
};

} // namespace rooftop
