/*
 * Connects the controls of the settings popup to the services behind them. Initialize sets up what
 * outlasts a single showing, and OnShow subscribes to the controls for as long as the popup is
 * open. Toggles and quality follow one pattern: change the service, then read it back into the
 * view model, so the services stay the owners of the values.
 */
#include "app/windows/popups/SettingsPopupViewMediator.h"

#include "engine/phone/IDevice.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/ISoundsManager.h"
#include "game/core/IDevelopmentSettings.h"
#include "game/core/IDynamicQualityCheatOption.h"
#include "game/core/IPerformanceService.h"
#include "game/missions/IMissionRestartService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/online/ServiceData.h"
#include "studio/phone/HapticPlayback.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

SettingsPopupViewMediator::SettingsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IPauseService& pause, IUINavigator& navigator, IMissionRestartService& missionRestart, IMusicManager& music,
	ISoundsManager& sounds, IPerformanceService& performance, IDynamicQualityCheatOption& dynamicQuality, IDevelopmentSettings& tuning,
	const IGameFeaturesConfiguration& features, const ServiceData& addresses)
	: PausingWindowMediator("SettingsPopupViewMediator"_window, windows, tracking, pause), _navigator(navigator),
	  _missionRestart(missionRestart), _music(music), _sounds(sounds), _performance(performance), _dynamicQuality(dynamicQuality),
	  _tuning(tuning), _features(features), _addresses(addresses)
{
}

void SettingsPopupViewMediator::Initialize()
{
	// HearQuality reads this flag at each showing, so Initialize has to run before the popup is
	// first shown.
	Window.IsQualityLevelEnabled.Set(_features.Get().IsQualitySettingsEnabled);
	Window.MoveSpeedScale.Range.Set({0, 1});
	// The saved values go in before OnShow subscribes to the sliders; from then on each movement
	// is written back to the tuning.
	Window.MoveSpeedScale.Value.Set(_tuning.UnitsSpeed());
	Window.CameraSensitivityScale.Range.Set({0, 1});
	Window.CameraSensitivityScale.Value.Set(_tuning.CameraSensitivity());
}

void SettingsPopupViewMediator::OnShow()
{
	WhileShown(Window.Back.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.RestartMission.Subscribe([this] { RestartMission(); }));
	WhileShown(Window.MoveSpeedScale.Value.Subscribe([this](float speed) { _tuning.SetUnitsSpeed(speed); }));
	WhileShown(Window.CameraSensitivityScale.Value.Subscribe(
		[this](float sensitivity) { _tuning.SetCameraSensitivity(sensitivity); }));
	HearSwitches();
	HearQuality();
	HearLinks();
}

// The click reads the service instead of remembering a state: with music on, it sets false and
// then shows whatever the service reports. The getter and setter are copied into the handler,
// which outlives this call, while the toggle is taken by reference and must be part of the
// window's model.
template<class Get, class Set>
void SettingsPopupViewMediator::Switch(SettingsToggleViewModel& toggle, Get isEnabled, Set setEnabled)
{
	toggle.IsEnable.Set(isEnabled());
	WhileShown(toggle.Click.Subscribe([&toggle, isEnabled, setEnabled] {
		setEnabled(!isEnabled());
		toggle.IsEnable.Set(isEnabled());
	}));
}

void SettingsPopupViewMediator::HearSwitches()
{
	Switch(Window.MusicToggle, [this] { return _music.Enabled(); }, [this](bool isOn) { _music.SetEnabled(isOn); });
	Switch(Window.SoundsToggle, [this] { return _sounds.Enabled(); }, [this](bool isOn) { _sounds.SetEnabled(isOn); });
	// Static functions, so unlike the two above they need no object to be captured.
	Switch(Window.VibroToggle, &HapticPlayback::Enabled, &HapticPlayback::SetEnabled);
}

void SettingsPopupViewMediator::HearQuality()
{
	// Copied into the handler below, since this local is gone when the player picks a level.
	auto show = [this] { Window.QualityLevel.Set(static_cast<int>(_performance.CurrentQualityLevel())); };
	show();
	// Without the feature the level is still shown, but a choice has no effect.
	if (Window.IsQualityLevelEnabled.Value())
		WhileShown(Window.SetQualityLevel.Subscribe([this, show](int level) {
			// The new level is set before the dynamic stage is updated, and shown last, as the
			// service reports it.
			_performance.SetQualityLevel(static_cast<QualityLevel>(level));
			_dynamicQuality.UpdateDynamicQualityStage();
			show();
		}));
}

void SettingsPopupViewMediator::HearLinks()
{
	// Pairs each button with the member that holds its address, so another link takes only another
	// row. The table is local, but the buttons it refers to belong to the window.
	const std::pair<ActionCommand&, std::string ServiceData::*> links[] = {
		{Window.ShowPrivacyPolicy, &ServiceData::privacyUrl},
		{Window.OpenFacebookUrl, &ServiceData::facebookUrl},
		{Window.OpenInstagramUrl, &ServiceData::instagramUrl},
		{Window.OpenTelegramUrl, &ServiceData::telegramUrl},
	};
	for (const auto& [button, address] : links)
		WhileShown(button.Subscribe([this, address = address] { IDevice::Current().Open(_addresses.*address); }));
}

void SettingsPopupViewMediator::RestartMission()
{
	_navigator.Back(); // with the popup goes its pause
	_missionRestart.InitiateRestart();
}

} // namespace rooftop
