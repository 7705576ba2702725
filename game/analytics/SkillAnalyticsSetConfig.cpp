#include "game/analytics/SkillAnalyticsSetConfig.h"

namespace rooftop {

DESCRIBE(SkillAnalyticsKeyPair, KeyPairType, SkillModelId, SkillId, MovementStateType, AnalyticsSkillEventType,
	AnalyticsId)
DESCRIBE(SkillAnalyticsConfig, CharacterId, SkillsAnalytics, ExcludedSkillsByModelId)
DESCRIBE(SkillAnalyticsSetConfig, Heroes)

} // namespace rooftop
