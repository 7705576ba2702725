/*
 * Declares the tree queries that work alike for each owner type, over a map of built trees that is
 * owned elsewhere. The queries are const, yet the first one for an owner adds its tree to that map
 * through the reference. Whoever owns the map thus decides how long the trees live.
 */
#pragma once

#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/skills/ISkillTreeModelBase.h"

namespace rooftop {

class ISkillProvider;
template<class OwnerId> class IOwnedSkillConfigurationBase;

// What the skill trees of heroes and of gadgets share. `Interface` is what the model implements.
template<class Interface>
class SkillTreeModelBase : public Interface
{
public:
	using typename Interface::OwnerId;

	std::vector<std::shared_ptr<Skill>> GetAllSkills(OwnerId ownerId) const override;
	std::vector<std::shared_ptr<Skill>> GetUnlockedSkills(OwnerId ownerId) const override;
	bool CanObtainSkill(OwnerId ownerId, SkillId skillId) const override;
	std::vector<SkillSlot> GetRootSkills(OwnerId ownerId) const override;
	std::vector<SkillSlot> GetChildSkills(OwnerId ownerId, SkillId skillId) const override;

protected:
	using Trees = std::unordered_map<OwnerId, std::shared_ptr<SkillTree>>;

	SkillTreeModelBase(const IOwnedSkillConfigurationBase<OwnerId>& configuration, const ISkillProvider& skills,
		Trees& trees)
		: _configuration(configuration), _skills(skills), _trees(trees) {}

private:
	// Builds the tree if the map has none. The reference is good while the owner's entry stays
	// unchanged.
	const SkillTree& TreeOf(OwnerId ownerId) const;

	const IOwnedSkillConfigurationBase<OwnerId>& _configuration;
	const ISkillProvider& _skills;
	Trees& _trees;
};

} // namespace rooftop
