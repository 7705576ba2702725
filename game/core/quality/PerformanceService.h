/*
 * Holds the quality settings in force and the facts needed to apply them: the native screen size,
 * the phone's score and whether a battle is on. Changing one of these through a setter takes
 * effect at once, while the level itself is left to the choice service.
 */
#pragma once

#include "game/core/IPerformanceService.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IGameFeaturesConfiguration;
class IQualitySettingsConfiguration;
class IQualitySettingsService;

class PerformanceService final : public IPerformanceService, public INeedInitialize
{
public:
	PerformanceService(const IQualitySettingsConfiguration& levels, IQualitySettingsService& choice,
		const IGameFeaturesConfiguration& features);

	void Initialize() override;

	float PerformanceScore() const override { return _performanceScore; }
	QualityLevel CurrentQualityLevel() const override;
	// A reference to the kept settings, so what it shows changes with the next
	// SetPerformanceSettings.
	const PerformanceSettingsData& CurrentPerformanceSettings() const override { return _settings; }
	float ResolutionScaleFactor() const override;

	// Tells of the switch in this object alone; the features configuration can turn the adaptation
	// on as well.
	bool AdaptiveResolutionScaleEnabled() const override { return _adaptiveResolutionScaleEnabled; }
	void SetAdaptiveResolutionScaleEnabled(bool isEnabled) override;

	void SetIsBattleStarted(bool isBattleStarted) override;
	void SetQualityLevel(QualityLevel level) override;
	void SetPerformanceSettings(PerformanceSettingsData settings) override;
	void ApplyPerformanceSettings() override;

private:
	void SetTargetFrameRate();
	void SetResolution(float scale);
	void AdaptResolution();

	const IQualitySettingsConfiguration& _levels;
	IQualitySettingsService& _choice;
	const IGameFeaturesConfiguration& _features;
	int _nativeWidth;
	int _nativeHeight;
	float _performanceScore;
	// Holds defaults until Initialize has run.
	PerformanceSettingsData _settings;
	bool _isBattleStarted = false;
	bool _adaptiveResolutionScaleEnabled = false;
};

} // namespace rooftop
