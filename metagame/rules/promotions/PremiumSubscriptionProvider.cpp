/*
 * Chooses the kind of subscription by the feature switch.
 */
#include "metagame/rules/promotions/PremiumSubscriptionProvider.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/promotions/NonePremiumSubscription.h"
#include "metagame/rules/promotions/PremiumSubscription.h"
#include "metagame/state/GameState.h"

namespace rooftop {

std::unique_ptr<IPremiumSubscription> PremiumSubscriptionProvider::Get() const
{
	// The switch is read at each call, so a change applies from the next subscription on. One that
	// was handed out before keeps its kind.
	if (!_features.Get().IsPremiumSubscriptionEnabled)
		return std::make_unique<NonePremiumSubscription>(_clock);
	return std::make_unique<PremiumSubscription>(*_storage.Get().PremiumSubscription, _configuration, _player, _clock);
}

} // namespace rooftop
