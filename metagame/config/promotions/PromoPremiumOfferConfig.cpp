/*
 * Names the fields of the premium offer records, from the offer down to its show conditions, its
 * visual and the items of the description.
 */
#include "metagame/config/promotions/PromoPremiumOfferConfig.h"

#include "metagame/config/conditions/IConditionConfig.h"

namespace rooftop {

DESCRIBE(PromoPremiumOfferShowConditionConfig, ShowReason, ConditionConfigs)
DESCRIBE(PromoPremiumOfferVisualConfig, OfferVisualId, BackgroundSpriteId, TitleSpriteId, LocalizedTitleKey,
	DescriptionItems, TitleTextColor, DescriptionBackgroundColor)
DESCRIBE(PromoPremiumDescriptionItem, Icon, LabelKey, BackgroundColor, BackgroundSize, IconSize)
DESCRIBE(PromoPremiumOfferConfig, ShowConditions, Visual, OfferId)

} // namespace rooftop
