/*
 * Answers which skills of an owner are unlocked, obtainable or next in the tree. A tree is built
 * from the configuration at first use and kept by owner. Its nodes are the skill objects
 * themselves, so whether a skill is obtained is asked anew at each query and a tree needn't be
 * rebuilt when that changes.
 */
#include "metagame/rules/skills/SkillTreeModelBase.h"

#include "base/AssertUtils.h"
#include "base/sequences/DAGraph.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"
#include "metagame/rules/skills/ICharacterSkillTreeModel.h"
#include "metagame/rules/skills/IGadgetSkillTreeModel.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"

namespace rooftop {

namespace {

bool HasParents(const SkillTree& tree, const std::shared_ptr<Skill>& skill)
{
	// A skill without parents passes, as all_of is true for an empty range.
	return std::ranges::all_of(tree.GetIncomingNodes(skill), &Skill::IsObtained);
}

// Stricter than HasParents, as it climbs to the roots. In a chain A, B, C with B obtained but A
// not, C passes HasParents and fails here. The recursion ends because the graph has no cycles.
bool HasAncestors(const SkillTree& tree, const std::shared_ptr<Skill>& skill)
{
	return std::ranges::all_of(tree.GetIncomingNodes(skill), [&](const std::shared_ptr<Skill>& parent) {
		return parent->IsObtained() && HasAncestors(tree, parent);
	});
}

} // namespace

template<class Interface>
std::vector<std::shared_ptr<Skill>> SkillTreeModelBase<Interface>::GetAllSkills(OwnerId ownerId) const
{
	AssertUtils::NotNull(ownerId, "ownerId");
	std::vector<std::shared_ptr<Skill>> skills;
	for (const SkillId& skillId : _configuration.GetAllSkills(ownerId))
		skills.push_back(_skills.Get(skillId));
	return skills;
}

template<class Interface>
std::vector<std::shared_ptr<Skill>> SkillTreeModelBase<Interface>::GetUnlockedSkills(OwnerId ownerId) const
{
	std::vector<std::shared_ptr<Skill>> skills = GetAllSkills(ownerId);
	const SkillTree& tree = TreeOf(ownerId);
	// Only the parents are checked, so skills that are already obtained stay in the result.
	std::erase_if(skills, [&](const std::shared_ptr<Skill>& skill) { return !HasParents(tree, skill); });
	return skills;
}

template<class Interface>
bool SkillTreeModelBase<Interface>::CanObtainSkill(OwnerId ownerId, SkillId skillId) const
{
	AssertUtils::NotNull(ownerId, "ownerId");
	// A skill of another owner is refused before the provider or the tree is asked for it.
	if (_configuration.TryGetOwnerId(skillId) != ownerId)
		return false;
	std::shared_ptr<Skill> skill = _skills.Get(skillId);
	return !skill->IsObtained() && HasAncestors(TreeOf(ownerId), skill);
}

template<class Interface>
std::vector<SkillSlot> SkillTreeModelBase<Interface>::GetRootSkills(OwnerId ownerId) const
{
	AssertUtils::NotNull(ownerId, "ownerId");
	std::vector<SkillSlot> slots;
	// Roots have no parents to wait for, so their slots are unlocked without a check.
	for (const std::shared_ptr<Skill>& root : TreeOf(ownerId).GetRootNodes())
		slots.push_back({root, true});
	return slots;
}

template<class Interface>
std::vector<SkillSlot> SkillTreeModelBase<Interface>::GetChildSkills(OwnerId ownerId, SkillId skillId) const
{
	AssertUtils::NotNull(ownerId, "ownerId");
	std::vector<SkillSlot> slots;
	if (_configuration.GetOwnerId(skillId) != ownerId)
		return slots;
	const SkillTree& tree = TreeOf(ownerId);
	// A child can have further parents, so each is checked by itself: one that follows both A and
	// B stays locked while only A is obtained.
	for (const std::shared_ptr<Skill>& child : tree.GetOutgoingNodes(_skills.Get(skillId)))
		slots.push_back({child, HasParents(tree, child)});
	return slots;
}

template<class Interface>
const SkillTree& SkillTreeModelBase<Interface>::TreeOf(OwnerId ownerId) const
{
	auto known = _trees.find(ownerId);
	if (known != _trees.end())
		return *known->second;
	// The tree is filled before it is stored, so an exception on the way leaves no partial tree in
	// the map.
	auto tree = std::make_shared<SkillTree>();
	for (const std::shared_ptr<Skill>& skill : GetAllSkills(ownerId))
	{
		std::vector<std::shared_ptr<Skill>> children;
		for (const SkillId& child : _configuration.GetChildSkills(skill->Id()))
			children.push_back(_skills.Get(child));
		tree->AddNode(skill, children);
	}
	// The assignment yields the pointer inside the map, so the reference is to the stored tree and
	// not to a local.
	return *(_trees[ownerId] = std::move(tree));
}

// The method bodies are visible only in this file, so each interface in use needs its
// instantiation here, or linking fails.
template class SkillTreeModelBase<ICharacterSkillTreeModel>;
template class SkillTreeModelBase<IGadgetSkillTreeModel>;

} // namespace rooftop
