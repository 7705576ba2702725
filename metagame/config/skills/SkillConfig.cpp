/*
 * Describes the records of skills and their levels, and finds one level of a skill.
 */
#include "metagame/config/skills/SkillConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/resources/IPrice.h"

namespace rooftop {

DESCRIBE(SkillLevelConfig, Level, LevelUpPrice)
DESCRIBE(SkillConfig, Id, LocalizedNameKey, LocalizedDescriptionKey, VideoClipId, IconId, PreviewIconId,
	IsUltimate, IsHidden, UnlockSkills, ComboSequence, Levels)

SkillLevelConfig& SkillConfig::GetLevelConfig(int level) const
{
	// Compares the Level value, not the position in the list, so the order of the records doesn't
	// matter.
	return Found(FindSingle(Levels, &SkillLevelConfig::Level, level),
		"Can't find {0} with level {1}", "SkillLevelConfig", level);
}

} // namespace rooftop
