/*
 * Describes the skill content's fields and checks its id on construction.
 */
#include "metagame/contents/SkillContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(SkillContent, SkillId, Level)

SkillContent::SkillContent(rooftop::SkillId skillId, int level) : SkillId(skillId), Level(level)
{
	Check();
}

// Looks at the id only; any level passes.
void SkillContent::Check() const
{
	AssertUtils::NotEmpty(SkillId, "skillId");
}

} // namespace rooftop
