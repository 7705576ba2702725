/*
 * Describes the lent skill's fields and checks its id on construction.
 */
#include "metagame/contents/TemporarySkillContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(TemporarySkillContent, SkillId, Level)

TemporarySkillContent::TemporarySkillContent(rooftop::SkillId skillId, int level)
	: SkillId(skillId), Level(level)
{
	// Done here directly, as this kind has no Check to call later.
	AssertUtils::NotEmpty(skillId, "skillId");
}

} // namespace rooftop
