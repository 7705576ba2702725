#pragma once

#include "engine/canvas/Label.h"
#include "ui/core/View.h"
#include "ui/popups/SettingsPopupViewModel.h"

namespace rooftop {

class SelectLanguagePanelView;
class SettingsToggleView;
class SliderView;

// The settings have a main page and a page for the languages.
class SettingsPopupView : public View<SettingsPopupView, SettingsPopupViewModel>
{
public:
	Ref<SceneObject> ViewRoot;
	Ref<SceneObject> LanguagesViewRoot;
	Ref<Button> BackBtn;
	Ref<Button> ShowPrivacyPolicyBtn;
	Ref<SettingsToggleView> SoundsToggleView;
	Ref<SettingsToggleView> MusicToggleView;
	Ref<SettingsToggleView> VibroToggleView;
	Ref<SettingsToggleView> GraphicToggleView; // never bound: its object holds the quality buttons
	List<Ref<Button>> QualityButtons = Empty;  // one a level, from 0 on
	Ref<SelectLanguagePanelView> LanguageSelector;
	Ref<Button> ShowLanguagesView;
	Ref<Button> HideLanguagesView;
	Ref<Button> RestartMissionButton;
	Ref<Label> VersionLabel;
	Ref<SliderView> UnitSpeed;
	Ref<SliderView> CameraSpeed;
	Ref<Button> FacebookButton;
	Ref<Button> InstagramButton;
	Ref<Button> TelegramButton;
	Ref<Label> PlayerNickname;

	void SetCurrentLanguage(const std::string& name);
	void SetQualityLevel(int level);
	void SetIsQualitySettingsEnabled(bool isEnabled);

	DESCRIBED(SettingsPopupView)

protected:
	void OnBind() override;

private:
	void BindButtons();
	void BindChildren();
	void ShowLanguages(bool areShown);
};

} // namespace rooftop
