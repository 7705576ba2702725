/*
 * Names the fields that make up the description of PromoCharacterConfig.
 */
#include "metagame/config/promotions/PromoCharacterConfig.h"

namespace rooftop {

DESCRIBE(PromoCharacterConfig, CampaignLevel, CharacterId, OfferId)

} // namespace rooftop
