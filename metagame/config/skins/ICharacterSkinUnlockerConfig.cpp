/*
 * Describes the unlocker base and the five kinds derived from it. Each kind names its base, so the
 * shared fields are listed only once. The destructor of the base is pure virtual but still gets a
 * body, because the destructors of the derived records call it.
 */
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"

#include "metagame/config/progress/IGoalConfig.h"

namespace rooftop {

DESCRIBE(ICharacterSkinUnlockerConfig, CharacterSkinId, IsDeferredSkinDisplay)
DESCRIBE_DERIVED(CharacterSkinGoalUnlockerConfig, ICharacterSkinUnlockerConfig, GoalIconId,
	GoalLocalizedDescriptionKey, NotificationTarget, NotificationCampaignLevelRequired, Goal)
DESCRIBE_DERIVED(CharacterSkinProgressionRewardUnlockerConfig, ICharacterSkinUnlockerConfig, NameIconId,
	LocalizedNameKey, LocalizedDescriptionKey)
DESCRIBE_DERIVED(CharacterSkinShopUnlockerConfig, ICharacterSkinUnlockerConfig, OfferId)
DESCRIBE_DERIVED(CharacterSkinEventMissionUnlockerConfig, ICharacterSkinUnlockerConfig)
DESCRIBE_DERIVED(CharacterSkinDailyRewardUnlockerConfig, ICharacterSkinUnlockerConfig, DailyRewardSequenceId)

ICharacterSkinUnlockerConfig::~ICharacterSkinUnlockerConfig() = default;

} // namespace rooftop
