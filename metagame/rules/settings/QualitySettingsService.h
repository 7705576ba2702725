/*
 * Declares the service that reads and saves the quality level. The choice lives in the stored game
 * and not in this object, which holds just references that must outlive it.
 */
#pragma once

#include "metagame/rules/settings/IQualitySettingsService.h"

namespace rooftop {

class IGameStateStorage;
class IQualitySettingsConfiguration;

class QualitySettingsService final : public IQualitySettingsService
{
public:
	QualitySettingsService(IGameStateStorage& storage, const IQualitySettingsConfiguration& configuration)
		: _storage(storage), _configuration(configuration) {}

	QualityLevel GetQualityLevel(float performanceScore, int systemMemorySize) const override;
	void SetQualityLevel(QualityLevel qualityLevel) override;

private:
	IGameStateStorage& _storage;
	const IQualitySettingsConfiguration& _configuration;
};

} // namespace rooftop
