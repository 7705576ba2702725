/*
 * Chooses the quality level by the first rule that applies: the player's saved choice, Medium when
 * the control is off, Low for little memory, and last the configuration's own judgement.
 */
#include "metagame/rules/settings/QualitySettingsService.h"

#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"

namespace rooftop {

QualityLevel QualitySettingsService::GetQualityLevel(float performanceScore, int systemMemorySize) const
{
	if (std::optional<QualityLevel> chosen = _storage.Get().QualityLevel)
		return *chosen;
	if (!_configuration.IsQualityLevelControlEnabled())
		return QualityLevel::Medium;
	// The threshold itself is enough memory: at 3000, a device with 2999 gets Low and one with
	// 3000 goes on.
	if (_configuration.IsForceLowQualityForRAMThresholdEnabled()
		&& systemMemorySize < _configuration.ForceLowQualityForRamThreshold())
		return QualityLevel::Low;
	return _configuration.GetQualityLevel(performanceScore, systemMemorySize);
}

void QualitySettingsService::SetQualityLevel(QualityLevel qualityLevel)
{
	// An earlier choice stays saved as it was.
	if (qualityLevel == QualityLevel::ExtraLow) // the game goes there by itself and comes back
		return;
	_storage.Get().QualityLevel = qualityLevel;
	_storage.Save();
}

} // namespace rooftop
