/*
 * Fills several small debug pages: user sample, quality, language, player status popup, logs and
 * indicator filters. Most options read and write the services directly through closures or
 * references, so those pages hold no copy that could grow stale. The language page is different:
 * it remembers its own choice, reads the player's language once and hands the choice to
 * Localization.
 */
#include "app/testing/pages/SettingsCheatOptions.h"

#include "app/analytics/IUserSampleProvider.h"
#include "app/analytics/SkillAnalyticsService.h"
#include "app/testing/DebugOptions.h"
#include "app/testing/IIndicatorCheatInfoProvider.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/frame/FrameLoop.h"
#include "engine/localisation/Localization.h"
#include "engine/physics/Physics.h"
#include "engine/rendering/GraphicsSettings.h"
#include "engine/rendering/RenderSettings.h"
#include "engine/scene/SceneObject.h"
#include "game/core/IDynamicQualityCheatOption.h"
#include "game/core/IPerformanceService.h"
#include "metagame/core/PerformanceSettingsData.h"
#include "ui/battle/bars/PlayerStatusViewModel.h"
#include "ui/navigation/IPopupProvider.h"

namespace rooftop {

// Reading goes through the provider and writing through the setter. The id is shown as a whole
// number and becomes a UserSampleId again on the way back.
void UserSampleCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Sample ", 17);
	options.Value("Sample", [this] { return static_cast<int>(_sample.Get()); },
		[this](int sample) { _setter.Set(UserSampleId(sample)); });
}

// Whether all windows of a kind are seen.
static void SwitchCanvas(DebugOptions& options, std::string name, SceneObject& canvas)
{
	// Any opacity above zero counts as seen, while switching sets exactly 1 or 0. A canvas at 0.5
	// reads as on, and switching it on makes it opaque. A canvas without a group gets one at the
	// first switch, not when it is read.
	options.Value(std::move(name), [&canvas] { return CanvasGroup::OpacityOf(canvas) > 0; },
		[&canvas](bool isSeen) { canvas.FindOrAdd<CanvasGroup>().Opacity = isSeen ? 1.0f : 0.0f; });
}

void QualityCheatOptions::ListOptions(DebugOptions& options)
{
	static constexpr float ShortestStep = 0.001f; // of physics; a shorter one would take all of the phone's time
	Clock& clock = FrameLoop::Current().Time();
	GraphicsSettings& graphics = GraphicsSettings::Current();

	options.Group("Quality Settings", 18);
	options.Value("Quality",
		[this] { return static_cast<QualityLevel>(_performance.CurrentPerformanceSettings().EngineQualityLevel); },
		[this](QualityLevel level) {
			// The level is set first, so that the stage is updated when the new level already
			// stands.
			_performance.SetQualityLevel(level);
			_dynamicQuality.UpdateDynamicQualityStage();
		});
	options.Shown("Performance Score", [this] { return _performance.PerformanceScore(); });
	options.Value("Maximum LOD Level", graphics.MaximumLod);
	options.Value("LOD Bias", graphics.LodBias);
	SwitchCanvas(options, "Screens Canvas", _screens);
	SwitchCanvas(options, "Popups Canvas", _popups);
	options.Value("Fog", RenderSettings::Current().HasFog);
	// The closures capture the loop's own clock through the reference, not a local of this method,
	// so they can run after it has returned. A step of 0.0001 is raised to 0.001, and 0.02 stays
	// as it is.
	options.Value("FixedTimestamp", [&clock] { return clock.FixedDeltaTime(); },
		[&clock](float seconds) { clock.SetFixedDeltaTime(std::max(seconds, ShortestStep)); });
	options.Value("AutoSimulation", Physics::Current().AutoSimulation);
	options.Shown("AutoSyncTransforms", [] { return true; }); // places are always current
	options.Value("Adaptive Resolution", [this] { return _performance.AdaptiveResolutionScaleEnabled(); },
		[this](bool isEnabled) { _performance.SetAdaptiveResolutionScaleEnabled(isEnabled); });
	options.Shown("Resolution Scale Factor", [this] { return _performance.ResolutionScaleFactor(); });
}

void LanguageCheatOptions::ListOptions(DebugOptions& options)
{
	// Has to come before the option is listed, or the page would show English to a player of
	// another language.
	ReadLanguage();
	options.Group("Language", 19);
	options.Value("Current Language", [this] { return _language; }, [this](DebugLanguage language) {
		_language = language;
		Speak();
	});
	options.Action("Show Keys", [] { Localization::Current().SetCurrentLanguage("Mongolian"); }); // which has no texts
	// Returns to the language in _language, which Show Keys leaves alone.
	options.Action("Hide Keys", [this] { Speak(); });
}

// Reads the player's own language once. Later it is what was chosen here.
void LanguageCheatOptions::ReadLanguage()
{
	// Sets the flag and looks at its old value, so only the first call gets past this line, even
	// when the language isn't recognised below.
	if (std::exchange(_isRead, true))
		return;
	std::string_view language = Localization::Current().CurrentLanguage();
	// Without a bracket find gives npos, and substr keeps the whole name.
	language = language.substr(0, language.find('(')); // "Russian (ru)"
	// The blank before the bracket goes too, or "Russian " would not match the enum's name.
	language = language.substr(0, language.find_last_not_of(' ') + 1);
	// A language that DebugLanguage doesn't have leaves the default, English.
	if (const auto known = FindEnum(*DescriptionOf<DebugLanguage>(), language))
		_language = static_cast<DebugLanguage>(*known);
}

// The names of the enum double as the names Localization is given, so renaming a value changes
// which language is asked for.
void LanguageCheatOptions::Speak() const { Localization::Current().SetCurrentLanguage(NameOf(_language)); }

void PlayerStatusIndicatorCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("FreePlayIndicator", 20);
	// The popup is fetched at the press, not when the page is listed.
	options.Action("Enable", [this] { _popups.Get<PlayerStatusViewModel>(true)->TryShow.Execute(); });
	options.Action("Disable", [this] { _popups.Get<PlayerStatusViewModel>(true)->Hide.Execute(); });
}

void DevLoggerCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("DevLogs", 24);
	options.Value("EnableSkillAnalyticsLogs", [this] { return _skills.IsLogEnabled(); },
		[this](bool isEnabled) { _skills.SetLogEnabled(isEnabled); });
}

void IndicatorsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Indicators info", 28);
	options.Choice("RepeatFilter", _repeatFilter, [this] { return _indicators.RepeatFilter(); });
	options.Choice("TempFilter", _tempFilter, [this] { return _indicators.TempFilter(); });
}

} // namespace rooftop
