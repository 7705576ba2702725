/*
 * Gives the switched-off subscription a timer on a fresh state of its own, apart from the one in
 * the game state, and a daily reward of 0 cash.
 */
#include "metagame/rules/promotions/NonePremiumSubscription.h"

#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

NonePremiumSubscription::NonePremiumSubscription(const IDateTimeProvider& clock)
	: _timer(std::make_shared<TimerState>(), clock) {}

ContentItem NonePremiumSubscription::DailyReward() const
{
	return ContentItem(Make<ResourceContent>(Make<Cash>(0)), Rarity::Common, true);
}

} // namespace rooftop
