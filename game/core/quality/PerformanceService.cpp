/*
 * Applies quality settings to the screen, the graphics and the frame rate, and tells listeners of
 * them. A score measured once at construction helps the choice service to name the level; the
 * level's settings then pass through SetPerformanceSettings, which keeps them, and
 * ApplyPerformanceSettings, which puts them into force. Resolutions are computed from the screen
 * size found at construction, so this object has to be made before anything scales the screen.
 */
#include "game/core/quality/PerformanceService.h"

#include "engine/frame/FrameLoop.h"
#include "engine/phone/IDevice.h"
#include "engine/rendering/GraphicsSettings.h"
#include "engine/rendering/Screen.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/rules/settings/IQualitySettingsService.h"
#include "studio/phone/AndroidDevice.h"

namespace rooftop {

// What the phone can compute, for each pixel that it has to fill.
static float MeasurePhone(const DeviceFacts& phone, const Screen& screen)
{
	// A frequency below 1 counts as one gigahertz; as a factor of 0 it would wipe out the whole
	// score.
	const float gigahertz = phone.ProcessorFrequency >= 1 ? phone.ProcessorFrequency / 1000 : 1;
	const auto memory = static_cast<float>(AndroidDevice::GetDeviceTotalMemoryMb());
	const auto pixels = static_cast<float>(screen.Width * screen.Height);
	// With graphics memory 2000, shader level 50, 8 processors at 2000, memory 6000 and 1080 x
	// 2400 pixels this is 2 * 50 * 8 * 2 * 6 = 9600, divided by 155.52, so about 61.7.
	return phone.GraphicsMemory / 1000 * static_cast<float>(phone.ShaderLevel) * static_cast<float>(phone.ProcessorCount)
		* gigahertz * (memory / 1000) / (pixels * 0.00006f);
}

PerformanceService::PerformanceService(const IQualitySettingsConfiguration& levels, IQualitySettingsService& choice,
	const IGameFeaturesConfiguration& features)
	: _levels(levels), _choice(choice), _features(features), _nativeWidth(Screen::Current().Width),
	  _nativeHeight(Screen::Current().Height),
	  _performanceScore(MeasurePhone(IDevice::Current().Facts(), Screen::Current()))
{
}

void PerformanceService::Initialize()
{
	Screen::Current().StaysOn = true;
	SetTargetFrameRate();
	FrameLoop::Current().Time().SetFixedDeltaTime(_levels.FixedTimestep());
	// Goes past SetQualityLevel, so that starting up does not write a choice.
	SetPerformanceSettings(_levels.GetPerformanceSettings(CurrentQualityLevel()));
}

// The level is not kept here but asked for anew each time, so a choice made elsewhere shows at
// once.
QualityLevel PerformanceService::CurrentQualityLevel() const
{
	return _choice.GetQualityLevel(_performanceScore, AndroidDevice::GetDeviceTotalMemoryMb());
}

float PerformanceService::ResolutionScaleFactor() const
{
	return static_cast<float>(Screen::Current().Width) / static_cast<float>(_nativeWidth);
}

void PerformanceService::SetAdaptiveResolutionScaleEnabled(bool isEnabled)
{
	_adaptiveResolutionScaleEnabled = isEnabled;
	AdaptResolution();
}

void PerformanceService::SetIsBattleStarted(bool isBattleStarted)
{
	_isBattleStarted = isBattleStarted;
	SetTargetFrameRate();
}

void PerformanceService::SetQualityLevel(QualityLevel level)
{
	// The choice comes first: listeners told by the next line ask for the current level and must
	// find the new one.
	_choice.SetQualityLevel(level);
	SetPerformanceSettings(_levels.GetPerformanceSettings(level));
}

void PerformanceService::SetPerformanceSettings(PerformanceSettingsData settings)
{
	_settings = std::move(settings);
	ApplyPerformanceSettings();
}

void PerformanceService::ApplyPerformanceSettings()
{
	GraphicsSettings& graphics = GraphicsSettings::Current();
	graphics.Preset = _settings.EngineQualityLevel;
	// A scale of 0 or less means that the level has none, and the resolution stays as it was.
	if (_settings.ResolutionScale > 0)
		SetResolution(_settings.ResolutionScale);
	// Must follow the level's own scale, which it replaces on a dense screen.
	AdaptResolution();
	graphics.LodBias = _settings.LodBias;
	graphics.TextureLimit = _settings.TextureQuality;
	// Raised last, so that listeners find the graphics and the screen already changed.
	OnSettingsUpdated.Raise(_settings);
}

void PerformanceService::SetTargetFrameRate()
{
	const Framerate wanted = _isBattleStarted ? _levels.BattleFramerate() : _levels.UIFramerate();
	Screen::Current().TargetFrameRate = static_cast<int>(wanted);
}

void PerformanceService::SetResolution(float scale)
{
	Screen& screen = Screen::Current();
	// Starts from the native size, so repeated calls do not multiply their scales. Fractions are
	// cut off: 0.33 of 1080 is 356.
	screen.Width = static_cast<int>(scale * static_cast<float>(_nativeWidth));
	screen.Height = static_cast<int>(scale * static_cast<float>(_nativeHeight));
}

// On a dense screen its density decides, whatever the level's own scale is.
void PerformanceService::AdaptResolution()
{
	const float density = Screen::Current().Dpi;
	const auto target = static_cast<float>(_settings.TargetDPI);
	// The screen is no denser than wanted, so the level's own scale stays.
	if (density <= target)
		return;
	// Either switch is enough to adapt. With both off, a dense screen gets its native size.
	if (!_adaptiveResolutionScaleEnabled && !_features.Get().IsAdaptiveResolutionScaleEnabled)
		SetResolution(1);
	else if (target > 0)
		SetResolution(target / density);
}

} // namespace rooftop
