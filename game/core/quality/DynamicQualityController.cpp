/*
 * Tunes the quality during play in small steps. Once there is a player, a flow measures one period
 * after another, and Judge turns each period but the first into a step down, a step up or nothing.
 * The place on the ladder is _stage: the table behind StepsFrom says what is taken over on leaving
 * it in either direction, and Take hands that to the performance service. Level and settings live
 * in that service, so the targets are read again for each period. Steps that are made are also
 * reported to analytics.
 */
#include "game/core/quality/DynamicQualityController.h"

#include "base/Errors.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "engine/phone/IDevice.h"
#include "engine/rendering/Screen.h"
#include "game/analytics/DeviceTrackingData.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/core/IPerformanceService.h"
#include "game/units/IPlayerProvider.h"
#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "studio/phone/AndroidDevice.h"

#include <cmath>
#include <utility>

namespace rooftop {

// --- The steps between the levels

namespace {

// Which part of a level's settings a step takes over. The other parts stay as earlier steps left
// them.
enum class Takes
{
	Nothing,
	LodBias,
	DynamicObjects,
	Shaders, // with the engine's preset and the outlines
	Textures,
	Resolution,
	WholeLevel,
};

// What is taken over from which level.
struct Step
{
	Takes What = Takes::Nothing;
	QualityLevel From = QualityLevel::Low;
};

// The two ways out of one stage: Down is taken on the way to the stage before it, Up on the way to
// the one after it.
struct Steps
{
	Step Down;
	Step Up;
};

// The rows must stand in the order of the stages, since the distance from InitializeExtraLow is
// the index. Upwards from InitializeLow, row 4, nothing changes at first; then LodBias and the
// dynamic objects come from Medium, and leaving NextLevelLow, row 7, takes all of Medium and
// reaches row 8.
const Steps& StepsFrom(DynamicQualityStage stage)
{
	using enum QualityLevel;
	using enum Takes;
	static constexpr Steps All[] = {
		/* InitializeExtraLow      */ {{}, {}},
		/* TextureQualityExtraLow  */ {{WholeLevel, ExtraLow}, {Textures, Low}},
		/* ResolutionScaleExtraLow */ {{Resolution, ExtraLow}, {Resolution, Low}},
		/* NextLevelExtraLow       */ {{DynamicObjects, ExtraLow}, {WholeLevel, Low}},
		/* InitializeLow           */ {{}, {}},
		/* LodBiasLow              */ {{WholeLevel, Low}, {LodBias, Medium}},
		/* DynamicObjectLow        */ {{DynamicObjects, Low}, {DynamicObjects, Medium}},
		/* NextLevelLow            */ {{Shaders, Low}, {WholeLevel, Medium}},
		/* InitializeMedium        */ {{}, {}},
		/* LodBiasMedium           */ {{WholeLevel, Medium}, {LodBias, High}},
		/* DynamicObjectMedium     */ {{DynamicObjects, Medium}, {DynamicObjects, High}},
		/* NextLevelMedium         */ {{Shaders, Medium}, {WholeLevel, High}},
		/* InitializeHigh          */ {{}, {}},
	};
	return All[static_cast<int>(stage) - static_cast<int>(DynamicQualityStage::InitializeExtraLow)];
}

// Changes a copy of the current settings and replaces just the fields of one part. The slow-frame
// target and the thresholds are in none of these parts, so they stay until a whole level is taken.
void Take(const Step& step, IPerformanceService& performance, const IQualitySettingsConfiguration& levels)
{
	// This also sets the level itself, while the parts below leave it alone. So at NextLevelLow,
	// when reached from below, the level is still Low although some settings are already those of
	// Medium.
	if (step.What == Takes::WholeLevel)
		return performance.SetQualityLevel(step.From);

	const PerformanceSettingsData level = levels.GetPerformanceSettings(step.From);
	PerformanceSettingsData settings = performance.CurrentPerformanceSettings();
	switch (step.What)
	{
		case Takes::LodBias:
			// A bias within 0.01 of the level's stays as it is, but the settings are applied again
			// below all the same.
			if (std::abs(settings.LodBias - level.LodBias) > 0.01f)
				settings.LodBias = level.LodBias;
			break;
		case Takes::DynamicObjects:
			settings.DynamicObjectsConfig = level.DynamicObjectsConfig;
			settings.ActivateCellDistance = level.ActivateCellDistance;
			break;
		case Takes::Shaders:
			settings.EngineQualityLevel = level.EngineQualityLevel;
			settings.UnitsOutline = level.UnitsOutline;
			settings.ActiveShaders = level.ActiveShaders;
			break;
		case Takes::Textures:
			settings.TextureQuality = level.TextureQuality;
			break;
		case Takes::Resolution:
			settings.ResolutionScale = level.ResolutionScale;
			break;
		// Without this return the unchanged settings would be applied once more and their
		// listeners told.
		default: // this step changes nothing yet
			return;
	}
	performance.SetPerformanceSettings(std::move(settings));
}

} // namespace

// --- The controller

DynamicQualityController::DynamicQualityController(IPerformanceService& performance,
	IPerformanceTrackingMonitor& frameRates, const IQualitySettingsConfiguration& levels,
	const IGameSettingsConfiguration& settings, const IPlayerProvider& players, IAnalytics& analytics)
	: _performance(performance), _frameRates(frameRates), _levels(levels), _settings(settings), _players(players),
	  _analytics(analytics)
{
}

void DynamicQualityController::Initialize()
{
	// Judge steps on from this stage, so it has to be right before the flow runs.
	UpdateDynamicQualityStage();
	_flows.Start(Track());
}

// Moves the stage to the place of the current level, four stages further for each level. The steps
// of this controller do without it, as they move _stage themselves. Below Low the stage stays what
// it was, which is NextLevelExtraLow at the start.
void DynamicQualityController::UpdateDynamicQualityStage()
{
	const QualityLevel level = _performance.CurrentQualityLevel();
	if (level >= QualityLevel::Low)
		_stage = static_cast<DynamicQualityStage>(static_cast<int>(level) * 4 + 1);
}

Flow<> DynamicQualityController::Track()
{
	co_await UpdatesUntil([this] { return _players.Player() != nullptr; });
	// The detection type is asked before each period. When it is not Dynamic the flow ends; a
	// change in the middle of a period counts only after that period has been judged.
	for (bool isFirst = true; _levels.QualityDetectionType() == QualityDetectionType::Dynamic; isFirst = false)
	{
		const TargetSfr target = GetTargetSfr();
		_frameRates.StartTracking(IPerformanceTrackingMonitor::DynamicTracker, target.Current, target.Next);
		co_await Delay(static_cast<float>(_settings.PerformanceTrackingPeriod().TotalSeconds()));
		const PerformanceTrackingData period = _frameRates.StopTracking(IPerformanceTrackingMonitor::DynamicTracker);
		// With a period of 60 seconds the first step therefore comes 120 seconds after the player
		// appeared, at the earliest.
		if (!isFirst) // at first the scene was still being loaded
			Judge(period, target.Current);
	}
}

// The current target comes from the settings in force, the next one from the configured settings
// of the level above. High has none above it and gives its own target twice.
DynamicQualityController::TargetSfr DynamicQualityController::GetTargetSfr() const
{
	const int current = _performance.CurrentPerformanceSettings().TargetSlowFrameRation;
	switch (const QualityLevel level = _performance.CurrentQualityLevel())
	{
		case QualityLevel::Low:
			return {current, _levels.GetPerformanceSettings(QualityLevel::Medium).TargetSlowFrameRation};
		case QualityLevel::Medium:
			return {current, _levels.GetPerformanceSettings(QualityLevel::High).TargetSlowFrameRation};
		case QualityLevel::High:
			return {current, current};
		default:
			throw NotImplementedException(Format("The QualityLevel {0} is not supported yet.", level));
	}
}

// Slowness wins: the way up is looked at only when the first ratio is within SFRThreshold. With a
// threshold of 0.1 and a lower limit of 0.05, ratios of 0.08 and 0.06 change nothing.
void DynamicQualityController::Judge(const PerformanceTrackingData& period, int targetSFR)
{
	const PerformanceSettingsData& settings = _performance.CurrentPerformanceSettings();
	if (period.SlowFrameRatio > settings.SFRThreshold)
		TryDowngradePerformanceSettings(period, targetSFR);
	else if (period.SlowFrameRatio2 < settings.SFRLowerLimit)
		TryUpgradePerformanceSettings(period, targetSFR);
}

bool DynamicQualityController::TryDowngradePerformanceSettings(const PerformanceTrackingData& period, int targetSFR)
{
	// This is the first row of the table, and one stage less would be outside it.
	if (_stage == DynamicQualityStage::InitializeExtraLow)
		return false;
	// The row belongs to the stage being left, so it is read before _stage moves. From
	// LodBiasMedium, row 9, this takes all of Medium and leads to row 8. The next step down takes
	// nothing, yet moves the stage and is reported like the others.
	Take(StepsFrom(_stage).Down, _performance, _levels);
	const auto former = std::exchange(_stage, static_cast<DynamicQualityStage>(static_cast<int>(_stage) - 1));
	Report(former, "Downgrade", period, targetSFR);
	return true;
}

bool DynamicQualityController::TryUpgradePerformanceSettings(const PerformanceTrackingData& period, int targetSFR)
{
	// The last row of the table, so there is no stage to move on to.
	if (_stage == DynamicQualityStage::InitializeHigh)
		return false;
	Take(StepsFrom(_stage).Up, _performance, _levels);
	const auto former = std::exchange(_stage, static_cast<DynamicQualityStage>(static_cast<int>(_stage) + 1));
	Report(former, "Upgrade", period, targetSFR);
	return true;
}

// --- What the studio is told

static DeviceTrackingData DescribePhone()
{
	const DeviceFacts& phone = IDevice::Current().Facts();
	// A processor frequency below 1 is told as 0. The width is that of the screen at this moment,
	// so it follows the resolution scale.
	return {
		.ShaderLevel = phone.ShaderLevel,
		.VRam = phone.GraphicsMemory,
		.Cpus = phone.ProcessorCount,
		.CpuFrequency = phone.ProcessorFrequency < 1 ? 0 : phone.ProcessorFrequency,
		.SystemMemorySize = static_cast<float>(AndroidDevice::GetDeviceTotalMemoryMb()),
		.MaxComputeBufferInputsVertex = phone.MaxComputeBufferInputsVertex,
		.MaxComputeBufferInputsFragment = phone.MaxComputeBufferInputsFragment,
		.MaxComputeBufferInputsGeometry = phone.MaxComputeBufferInputsGeometry,
		.MaxComputeBufferInputsCompute = phone.MaxComputeBufferInputsCompute,
		.MaxComputeWorkGroupSize = phone.MaxComputeWorkGroupSize,
		.MaxComputeWorkGroupSizeZ = phone.MaxComputeWorkGroupSizeZ,
		.ConstantBufferOffsetAlignment = phone.ConstantBufferOffsetAlignment,
		.Width = Screen::Current().Width,
	};
}

// Runs after the step, so the level and _stage are already the new ones and only the former stage
// has to be passed in.
void DynamicQualityController::Report(DynamicQualityStage former, const char* gradeType,
	const PerformanceTrackingData& period, int targetSFR) const
{
	const DeviceTrackingData phone = DescribePhone();
	// The description is a local, so its pointer holds only during this call. The ratio is told in
	// whole percent: 0.07 becomes 7.
	_analytics.ReportSwitchingSettingsData(&phone, _performance.CurrentQualityLevel(), former, _stage, gradeType,
		targetSFR, period.AverageFps, RoundToInt(period.SlowFrameRatio * 100), static_cast<int>(_stage));
}

} // namespace rooftop
