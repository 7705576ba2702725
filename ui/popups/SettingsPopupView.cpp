/*
 * Fills the settings popup and sends the player's input to its view model. Binding hooks up the
 * buttons, then hands each child view its own part of the view model, and copies the nickname
 * last. The switch between the main page and the languages happens in the view itself, while the
 * language name and the quality level come in through the setters.
 */
#include "ui/popups/SettingsPopupView.h"

#include "engine/scene/SceneObject.h"
#include "ui/popups/SelectLanguagePanelView.h"
#include "ui/popups/SettingsToggleView.h"
#include "ui/popups/SliderView.h"

namespace rooftop {

DESCRIBE_DERIVED(SettingsPopupView, ViewBase, ViewRoot, LanguagesViewRoot, BackBtn, ShowPrivacyPolicyBtn,
	SoundsToggleView, MusicToggleView, VibroToggleView, GraphicToggleView, QualityButtons, LanguageSelector,
	ShowLanguagesView, HideLanguagesView, RestartMissionButton, VersionLabel, UnitSpeed, CameraSpeed,
	FacebookButton, InstagramButton, TelegramButton, PlayerNickname)

namespace {

// Throws rather than returning null, so a button without a label is reported with its path in the
// scene.
Label& TextOf(const Button& button)
{
	if (Label* text = button.Object().FindInChildren<Label>())
		return *text;
	throw InvalidOperationException(button.Object().Path() + " has no text.");
}

} // namespace

void SettingsPopupView::SetCurrentLanguage(const std::string& name)
{
	TextOf(*ShowLanguagesView).Text = name;
}

void SettingsPopupView::SetQualityLevel(int level)
{
	// With three buttons and level 1, button 1 gets black text and can't be pressed, while 0 and 2
	// get white text and can. A level outside the list leaves every button white and pressable.
	for (int i = 0; i < QualityButtons.Count(); ++i)
	{
		Button& button = *QualityButtons[i];
		button.IsInteractable = i != level;
		TextOf(button).Color = i == level ? Color{0, 0, 0, 1} : Color{1, 1, 1, 1};
	}
}

void SettingsPopupView::SetIsQualitySettingsEnabled(bool isEnabled)
{
	GraphicToggleView->Object().SetActive(isEnabled);
}

void SettingsPopupView::OnBind()
{
	BindButtons();
	BindChildren();
	// This is a plain string and not a property, so a later change shows only after the next
	// binding.
	PlayerNickname->Text = ViewModel()->PlayerNickname;
}

void SettingsPopupView::BindButtons()
{
	SettingsPopupViewModel& settings = *ViewModel();
	OnClick(*BackBtn, settings.Back);
	OnClick(*ShowPrivacyPolicyBtn, settings.ShowPrivacyPolicy);
	OnClick(*RestartMissionButton, settings.RestartMission);
	OnClick(*ShowLanguagesView, [this] { ShowLanguages(true); });
	// Opening the languages tells the view model nothing, but closing them does, and its handlers
	// run while the language page is still the active one.
	OnClick(*HideLanguagesView, [this] {
		ViewModel()->HideLanguagesView.Execute();
		ShowLanguages(false);
	});
	// The index is captured by value, so each button keeps its own level after the loop has moved
	// on.
	for (int i = 0; i < QualityButtons.Count(); ++i)
		OnClick(*QualityButtons[i], [this, i] { ViewModel()->SetQualityLevel.Execute(i); });
	OnClick(*FacebookButton, settings.OpenFacebookUrl);
	OnClick(*InstagramButton, settings.OpenInstagramUrl);
	OnClick(*TelegramButton, settings.OpenTelegramUrl);
}

void SettingsPopupView::BindChildren()
{
	SettingsPopupViewModel& settings = *ViewModel();
	BindChild(*SoundsToggleView, settings.SoundsToggle);
	BindChild(*MusicToggleView, settings.MusicToggle);
	BindChild(*VibroToggleView, settings.VibroToggle);
	BindChild(*LanguageSelector, settings.LanguageSelector);
	BindChild(*UnitSpeed, settings.MoveSpeedScale);
	BindChild(*CameraSpeed, settings.CameraSensitivityScale);
}

void SettingsPopupView::ShowLanguages(bool areShown)
{
	// Both pages are set together, so one of them is active and the other isn't.
	LanguagesViewRoot->SetActive(areShown);
	ViewRoot->SetActive(!areShown);
}

} // namespace rooftop
