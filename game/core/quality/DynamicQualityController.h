#pragma once

#include "engine/flow/Flows.h"
#include "game/core/IDynamicQualityCheatOption.h"
#include "metagame/core/DynamicQualityStage.h"
#include "metagame/rules/game/INeedInitialize.h"

namespace rooftop {

class IAnalytics;
class IGameSettingsConfiguration;
class IPerformanceService;
class IPerformanceTrackingMonitor;
class IPlayerProvider;
class IQualitySettingsConfiguration;
struct PerformanceTrackingData;

// Takes the quality down when too many frames are slow, and up when the next level would do as well: a small step after
// each period of play.
class DynamicQualityController final : public INeedInitialize, public IDynamicQualityCheatOption
{
public:
	DynamicQualityController(IPerformanceService& performance, IPerformanceTrackingMonitor& frameRates,
		const IQualitySettingsConfiguration& levels, const IGameSettingsConfiguration& settings, const IPlayerProvider& players,
		IAnalytics& analytics);

	void Initialize() override;
	void UpdateDynamicQualityStage() override;

	// One step, told to the studio together with how the period ran. False where there is no further one.
	bool TryDowngradePerformanceSettings(const PerformanceTrackingData& period, int targetSFR);
	bool TryUpgradePerformanceSettings(const PerformanceTrackingData& period, int targetSFR);

private:
	// Frames per second, below which a frame is slow.
	struct TargetSfr
	{
		int Current;
		int Next; // of the level above
	};

	Flow<> Track();
	TargetSfr GetTargetSfr() const;
	void Judge(const PerformanceTrackingData& period, int targetSFR);
	void Report(DynamicQualityStage former, const char* gradeType, const PerformanceTrackingData& period,
		int targetSFR) const;

	IPerformanceService& _performance;
	IPerformanceTrackingMonitor& _frameRates;
	const IQualitySettingsConfiguration& _levels;
	const IGameSettingsConfiguration& _settings;
	const IPlayerProvider& _players;
	IAnalytics& _analytics;
	DynamicQualityStage _stage = DynamicQualityStage::NextLevelExtraLow;
	Flows _flows;
};

} // namespace rooftop
