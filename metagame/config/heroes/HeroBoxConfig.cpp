/*
 * Names the hero box fields, which HeroBoxConfig inherits from IHeroBoxInfo.
 */
#include "metagame/config/heroes/HeroBoxConfig.h"

namespace rooftop {

DESCRIBE(HeroBoxConfig, CharacterId, LootBoxType, CampaignPlusSideLevelRequired, ThrowableKeyId,
	ThrowablePrePlaceScene, ThrowablePrePlacePosition, PlayerForwardOffset)

} // namespace rooftop
