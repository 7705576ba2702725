/*
 * Asks the phone's store afresh on each call whether it lists the configured subscription as
 * owned.
 */
#include "app/payments/SubscriberStatus.h"

#include "engine/phone/IStore.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"

namespace rooftop {

bool SubscriberStatus::IsSubscribed() const { return IStore::Current().IsOwned(_configuration.ProductId().View()); }

} // namespace rooftop
