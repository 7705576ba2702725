#include "metagame/config/shop/OfferConfig.h"

#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/resources/IPrice.h"

namespace rooftop {

DESCRIBE(OfferConfig, Id, IsConstant, ContentPackId, Price, HideCondition)

} // namespace rooftop
