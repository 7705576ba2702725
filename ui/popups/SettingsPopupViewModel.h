#pragma once

#include "ui/core/PopupViewModelBase.h"
#include "ui/popups/SelectLanguagePanelViewModel.h"
#include "ui/popups/SettingsToggleViewModel.h"
#include "ui/popups/SliderViewModel.h"

namespace rooftop {

// The player's settings.
struct SettingsPopupViewModel : PopupViewModelBase
{
	SettingsToggleViewModel SoundsToggle;
	SettingsToggleViewModel MusicToggle;
	SettingsToggleViewModel VibroToggle;
	SliderViewModel MoveSpeedScale;
	SliderViewModel CameraSensitivityScale;
	SelectLanguagePanelViewModel LanguageSelector;
	Property<std::string> Version;
	Property<std::string> CurrentLanguage; // its name
	Property<int> QualityLevel;            // the place of its button
	Property<bool> IsQualityLevelEnabled;
	std::string PlayerNickname; // read when the view is bound

	ActionCommand ShowPrivacyPolicy;
	ActionCommand HideLanguagesView; // the player closes the list of languages
	ActionCommand RestartMission;
	ActionCommand OpenFacebookUrl;
	ActionCommand OpenInstagramUrl;
	ActionCommand OpenTelegramUrl;
	ActionCommand Back;
	NotifyCommand<int> SetQualityLevel;

	SHOWN_WITH(PopupViewModelBase, (Version, VersionLabel), CurrentLanguage, QualityLevel,
		(IsQualityLevelEnabled, IsQualitySettingsEnabled))
};

} // namespace rooftop
