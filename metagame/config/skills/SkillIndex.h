#pragma once

#include "base/ids/SkillId.h"
#include "base/records/Map.h"
#include "base/records/Owned.h"

namespace rooftop {

struct SkillConfig;

// The skills of all heroes or of all gadgets by id, without the hidden ones. The records must outlive it.
template<class OwnerId>
class SkillIndex
{
public:
	SkillIndex() = default;

	// `Set` is a CharacterSkillSetConfig or a GadgetSkillSetConfig.
	template<class Set>
	SkillIndex(const List<Owned<Set>>& sets, OwnerId Set::*owner);

	// Null where there is no such skill or owner. An owner's skills are in authored order.
	const SkillConfig* FindSkillConfig(SkillId skillId) const;
	const OwnerId* FindOwnerId(SkillId skillId) const;
	const List<SkillId>* FindSkillIds(OwnerId ownerId) const;
	const List<SkillId>* FindUltimateSkillIds(OwnerId ownerId) const;

private:
	struct OwnedSkill
	{
		const SkillConfig* Config = nullptr;
		OwnerId Owner;
	};
	struct OwnerSkills
	{
		List<SkillId> All = Empty;
		List<SkillId> Ultimates = Empty;
	};

	void Add(OwnerId owner, const List<Owned<SkillConfig>>& skills);

	Map<SkillId, OwnedSkill> _skills;
	Map<OwnerId, OwnerSkills> _owners;
};

} // namespace rooftop
