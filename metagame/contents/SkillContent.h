/*
 * Pairs a skill id with a level, where only the id decides a match.
 */
#pragma once

#include "base/ids/SkillId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A skill at a level.
struct SkillContent final : IUniqueContent
{
	// Runs no Check, so the id may still be empty.
	SkillContent() = default;
	SkillContent(rooftop::SkillId skillId, int level);
	void Check() const;

	// Level 1 and level 4 of one skill match.
	bool IsMatch(const IContent& other) const override { return NamesSame(other, &SkillContent::SkillId); }

	rooftop::SkillId SkillId;
	int Level = 0;

	DESCRIBED(SkillContent)
};

} // namespace rooftop
