/*
 * Offers a game metric to the progression of each configured district that is unlocked, and saves
 * whenever one of them answers true.
 */
#include "metagame/rules/districts/DistrictProgressionMetricConsumer.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/districts/IDistrictProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"

namespace rooftop {

void DistrictProgressionMetricConsumer::ConsumeMetric(const IGameMetric& gameMetric)
{
	if (_features.Get().IsBattlePassEnabled)
		return;
	for (DistrictProgression& progression : _progressions.GetAllProgressions())
		if (_districts.GetDistrict(progression.DistrictId()).IsUnlocked() && progression.ConsumeMetric(gameMetric))
			_storage.Save();
}

} // namespace rooftop
