/*
 * Pairs a skill id with a level under a kind of its own.
 */
#pragma once

#include "base/ids/SkillId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A skill lent for a while.
struct TemporarySkillContent final : IUniqueContent
{
	// Starts at level 1; this initialiser overrides the 0 given at the field.
	TemporarySkillContent() : SkillId(""), Level(1) {}
	TemporarySkillContent(rooftop::SkillId skillId, int level);

	// Ignores the level, but a SkillContent never matches.
	bool IsMatch(const IContent& other) const override
	{
		return NamesSame(other, &TemporarySkillContent::SkillId);
	}

	rooftop::SkillId SkillId;
	int Level = 0;

	DESCRIBED(TemporarySkillContent)
};

} // namespace rooftop
