#include "app/windows/popups/SettingsPopupViewMediator.h"

#include "app/remote/IGameConfigVersionProvider.h"
#include "app/settings/IAppBuildInfoProvider.h"
#include "app/settings/LanguageController.h"
#include "base/text/Format.h"
#include "engine/localisation/Localization.h"
#include "engine/phone/IDevice.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/ISoundsManager.h"
#include "game/core/IDevelopmentSettings.h"
#include "game/core/IPerformanceService.h"
#include "game/missions/IMissionRestartService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/settings/ILanguageSettingsConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PlayerState.h"
#include "studio/online/ServiceData.h"
#include "studio/phone/HapticPlayback.h"
#include "ui/navigation/IUINavigator.h"

#include <algorithm>

namespace rooftop {

// As it is called by those who speak it.
static std::string NameOf(SystemLanguage language)
{
	const std::string name = Format("{0}", language);
	return Localization::Current().Translate(LocalizationId("Languages"), name).value_or(name);
}

SettingsPopupViewMediator::SettingsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IPauseService& pause, IUINavigator& navigator, IMissionRestartService& missionRestart, IMusicManager& music,
	ISoundsManager& sounds, IPerformanceService& performance, IDevelopmentSettings& tuning,
	const ILanguageSettingsConfiguration& languages, const IGameFeaturesConfiguration& features, IGameStateStorage& game,
	IGameConfigVersionProvider& configuration, const IAppBuildInfoProvider& build, const ServiceData& addresses)
	: PausingWindowMediator("SettingsPopupViewMediator", windows, tracking, pause), _navigator(navigator),
	  _missionRestart(missionRestart), _music(music), _sounds(sounds), _performance(performance), _tuning(tuning),
	  _languages(languages), _features(features), _game(game), _configuration(configuration), _build(build),
	  _addresses(addresses)
{
}

void SettingsPopupViewMediator::Initialize()
{
	Window.IsQualityLevelEnabled.Set(_features.Get().IsQualitySettingsEnabled);
	Window.Version.Set(Format("Game: {0}.{1} Config: {2} Commit: {3}", IDevice::Current().Facts().Version,
		_build.GetBuildNumber(), _configuration.GetVersion(), _build.GetCommitHash()));
	Window.PlayerNickname = Format("user name: {0}", _game.Get().Player->Nickname);
	ListLanguages();
	Window.MoveSpeedScale.Range.Set({0, 1});
	Window.MoveSpeedScale.Value.Set(_tuning.UnitsSpeed());
	Window.CameraSensitivityScale.Range.Set({0, 1});
	Window.CameraSensitivityScale.Value.Set(_tuning.CameraSensitivity());
}

void SettingsPopupViewMediator::ListLanguages()
{
	const SystemLanguage current = LanguageController::Language();
	Localization::Current().SetCurrentLanguage(Format("{0}", current));
	for (SystemLanguage language : _languages.Languages())
	{
		auto button = std::make_shared<SetLanguageButtonViewModel>();
		button->Language.Set(language);
		button->LanguageLabel.Set(NameOf(language));
		button->IsSelected.Set(language == current);
		if (language == current)
			Window.CurrentLanguage.Set(NameOf(language));
		Window.LanguageSelector.LanguageButtons.Add(button);
	}
}

void SettingsPopupViewMediator::OnShow()
{
	PausingWindowMediator::OnShow();
	WhileShown(Window.Back.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.RestartMission.Subscribe([this] { RestartMission(); }));
	WhileShown(Window.MoveSpeedScale.Value.Subscribe([this](float speed) { _tuning.SetUnitsSpeed(speed); }));
	WhileShown(Window.CameraSensitivityScale.Value.Subscribe(
		[this](float sensitivity) { _tuning.SetCameraSensitivity(sensitivity); }));
	HearSwitches();
	HearQuality();
	HearLanguages();
	HearLinks();
}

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
	Switch(Window.VibroToggle, &HapticPlayback::Enabled, &HapticPlayback::SetEnabled);
}

void SettingsPopupViewMediator::HearQuality()
{
	auto show = [this] { Window.QualityLevel.Set(static_cast<int>(_performance.CurrentQualityLevel())); };
	show();
	if (Window.IsQualityLevelEnabled.Value())
		WhileShown(Window.SetQualityLevel.Subscribe([this, show](int level) {
			_performance.SetQualityLevel(static_cast<QualityLevel>(level));
			show();
		}));
}

void SettingsPopupViewMediator::HearLanguages()
{
	for (const auto& button : Window.LanguageSelector.LanguageButtons)
		WhileShown(button->Select.Subscribe([this](SystemLanguage language) {
			LanguageController::SetLanguage(language);
			for (const auto& other : Window.LanguageSelector.LanguageButtons)
				other->IsSelected.Set(other->Language.Value() == language);
		}));
	WhileShown(Window.HideLanguagesView.Subscribe([this] {
		const SystemLanguage current = LanguageController::Language();
		if (std::ranges::count(_languages.Languages(), current))
			Window.CurrentLanguage.Set(NameOf(current));
	}));
}

void SettingsPopupViewMediator::HearLinks()
{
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
