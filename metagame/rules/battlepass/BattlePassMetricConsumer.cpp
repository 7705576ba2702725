/*
 * Passes game metrics on to the battle pass and saves when the pass reports that one counted.
 */
#include "metagame/rules/battlepass/BattlePassMetricConsumer.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"

namespace rooftop {

void BattlePassMetricConsumer::ConsumeMetric(const IGameMetric& gameMetric)
{
	// Checked before the pass is fetched, since Get throws when there is no battle pass state.
	if (!_features.Get().IsBattlePassEnabled)
		return;
	BattlePass pass = _pass.Get();
	if (pass.IsUnlocked() && pass.ConsumeMetric(gameMetric))
		_storage.Save();
}

} // namespace rooftop
