/*
 * Plays the settings popup against a small mediator, mostly with taps on the canvas. A tap goes
 * from the view to a command of the view model, the mediator answers by setting a property, and
 * the view draws that property. The tests check both ends of this loop, and also what happens when
 * nobody answers, when a value leaves its range and when the view is unbound and bound again. The
 * fixture fills the view model first and shows the popup after that.
 */
#include "ui/popups/SettingsPopupView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/localisation/Localization.h"
#include "metagame/core/QualityLevel.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/popups/SelectLanguagePanelView.h"
#include "ui/popups/SetLanguageButtonView.h"
#include "ui/popups/SettingsToggleView.h"
#include "ui/popups/SliderView.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// What stands between the settings and their popup.
class SettingsMediator
{
public:
	// The languages have to be added before one is selected, because SelectLanguage looks for the
	// chosen one among the buttons that exist already. The listeners hold a pointer to this
	// mediator, so it must stay where it is while the popup can still be tapped.
	explicit SettingsMediator(SettingsPopupViewModel& popup) : _popup(popup)
	{
		popup.MoveSpeedScale.Range.Set({0, 1});
		popup.MoveSpeedScale.Value.Set(0.5f);
		popup.SoundsToggle.Click.AddListener<&SettingsMediator::FlipSounds>(this);
		popup.SetQualityLevel.AddListener<&SettingsMediator::SetQuality>(this);
		for (SystemLanguage language : {SystemLanguage::English, SystemLanguage::French, SystemLanguage::Spanish})
			AddLanguage(language);
		SelectLanguage(SystemLanguage::English);
	}

private:
	// The toggle's click doesn't change its own state. It changes here, and the view follows
	// IsEnable.
	void FlipSounds() { _popup.SoundsToggle.IsEnable.Set(!_popup.SoundsToggle.IsEnable.Value()); }
	void SetQuality(int level) { _popup.QualityLevel.Set(level); }

	void AddLanguage(SystemLanguage language)
	{
		auto button = std::make_shared<SetLanguageButtonViewModel>();
		button->Language.Set(language);
		button->LanguageLabel.Set(
			*Localization::Current().Translate(LocalizationId("Languages"), Format("{0}", language)));
		button->Select.AddListener<&SettingsMediator::SelectLanguage>(this);
		_popup.LanguageSelector.LanguageButtons.Add(button);
	}

	// Runs over all the buttons, not just the chosen one, so that the former choice is cleared in
	// the same pass. The chosen button's label also becomes the text of the current language.
	void SelectLanguage(SystemLanguage chosen)
	{
		for (const auto& button : _popup.LanguageSelector.LanguageButtons)
		{
			button->IsSelected.Set(button->Language.Value() == chosen);
			if (button->IsSelected.Value())
				_popup.CurrentLanguage.Set(button->LanguageLabel.Value());
		}
	}

	SettingsPopupViewModel& _popup;
};

struct SettingsPopupTest : PopupFixture
{
	// The members are initialised before this body runs, so the mediator has set the speed, the
	// languages and the listeners by the time the popup is shown.
	SettingsPopupTest()
	{
		Settings->TryShow.Execute();
		Run.Frames(1);
	}

	std::vector<SetLanguageButtonView*> Languages()
	{
		Run.Frames(1); // the list is laid out
		return View.LanguageSelector->ListParent->FindAllInChildren<SetLanguageButtonView>();
	}

	// The order of these members matters: the mediator takes a reference to the view model, so
	// Settings must be made before it and destroyed after it.
	std::shared_ptr<SettingsPopupViewModel> Settings = Make<SettingsPopupViewModel>();
	SettingsMediator Mediator{*Settings};
	SettingsPopupView& View = Find<SettingsPopupView>();
};

} // namespace

TEST_F(SettingsPopupTest, ASwitchFlipsAsSoonAsItIsTouched)
{
	SettingsToggleView& sounds = *View.SoundsToggleView;
	EXPECT_EQ(sounds.ToggleIcon->Sprite, sounds.OffState.Sprite);
	Tap(sounds);
	EXPECT_TRUE(Settings->SoundsToggle.IsEnable.Value());
	EXPECT_EQ(sounds.ToggleIcon->Sprite, sounds.OnState.Sprite);
	EXPECT_EQ(sounds.ToggleIcon->Object().LocalPosition(), sounds.OnState.LocalPosition);
	EXPECT_EQ(sounds.OnStateLabel->Color, sounds.OnState.Color);
	EXPECT_EQ(sounds.OffStateLabel->Color, sounds.OffState.Color);

	Tap(*View.MusicToggleView);
	// The mediator listens to the sounds toggle only, so the music toggle keeps its value after a
	// tap.
	EXPECT_FALSE(Settings->MusicToggle.IsEnable.Value()) << "it shows what it is told, and nobody answers";
}

TEST_F(SettingsPopupTest, ASliderWorksInBothDirections)
{
	SliderViewModel& speed = Settings->MoveSpeedScale;
	SliderView& view = *View.UnitSpeed;
	EXPECT_EQ(view.ValueLabel->Text, "0.50");
	EXPECT_EQ(view.Slider->Value(), 0.5f);
	Tap(*view.Slider, 0.75f);
	EXPECT_NEAR(speed.Value.Value(), 0.75f, 0.001f);
	EXPECT_EQ(view.ValueLabel->Text, "0.75");

	speed.Value.Set(0.757f);
	EXPECT_EQ(view.ValueLabel->Text, "0.76");
	// The label follows each change, but the handle stays put for a step of 0.007, as from 0.75 to
	// 0.757.
	EXPECT_NEAR(view.Slider->Value(), 0.75f, 0.001f) << "so little doesn't move it";

	// The label shows the place within the range, not the value itself: 3 in 2 to 6 gives (3 - 2)
	// / (6 - 2) = 0.25. Values outside are held at the ends, so 1 gives 0.00 and 7 gives 1.00.
	speed.Range.Set({2, 6});
	speed.Value.Set(3);
	EXPECT_EQ(view.ValueLabel->Text, "0.25");
	speed.Value.Set(1);
	EXPECT_EQ(view.ValueLabel->Text, "0.00");
	speed.Value.Set(7);
	EXPECT_EQ(view.ValueLabel->Text, "1.00");
	EXPECT_EQ(view.Slider->Value(), 1);

	// A range without width would mean a division by zero. It counts as 0, even for a value above
	// it.
	speed.Range.Set({3, 3});
	speed.Value.Set(4);
	EXPECT_EQ(view.ValueLabel->Text, "0.00");
	EXPECT_EQ(view.Slider->Value(), 0);
}

TEST_F(SettingsPopupTest, TheLanguageIsChosenOnAPageOfItsOwn)
{
	const Label& current = *View.ShowLanguagesView->Object().FindInChildren<Label>();
	EXPECT_EQ(current.Text, "English");
	Tap(*View.ShowLanguagesView);
	EXPECT_FALSE(View.ViewRoot->IsActive());

	auto buttons = Languages();
	ASSERT_EQ(buttons.size(), 3u);
	EXPECT_EQ(buttons[1]->LanguageNameLabel->Text, "Français");
	Tap(*buttons[1]);
	EXPECT_EQ(current.Text, "Français");
	EXPECT_EQ(buttons[0]->ButtonImage->Sprite, buttons[0]->DisableImage);
	EXPECT_EQ(buttons[1]->ButtonImage->Sprite, buttons[1]->EnableImage);

	bool sawLanguages = false;
	// The subscriber notes whether the page was still open at the moment the command was told.
	// Reading it after the tap would show only the closed page.
	Listening.push_back(
		Settings->HideLanguagesView.Subscribe([&] { sawLanguages = View.LanguagesViewRoot->IsActive(); }));
	Tap(*View.HideLanguagesView);
	EXPECT_TRUE(sawLanguages);
	EXPECT_FALSE(View.LanguagesViewRoot->IsActive());
	EXPECT_TRUE(View.ViewRoot->IsActive());

	Tap(*View.ShowLanguagesView);
	Settings->Hide.Execute(); // something else comes
	Settings->Show.Execute();
	// Hiding the popup doesn't turn it back to its first page: whoever left it at the languages
	// finds the languages again.
	EXPECT_TRUE(View.LanguagesViewRoot->IsActive());
	EXPECT_FALSE(View.ViewRoot->IsActive());
}

TEST_F(SettingsPopupTest, EveryLanguageHasOneButton)
{
	auto& languages = Settings->LanguageSelector.LanguageButtons;
	auto french = languages[1];
	// The same view model now stands in the list twice, yet it gets one button. Two removals take
	// out both entries, which leaves English and Spanish.
	languages.Add(french);
	EXPECT_EQ(Languages().size(), 3u);
	languages.Remove(french);
	languages.Remove(french);
	EXPECT_EQ(Languages().size(), 2u);

	View.Unbind();
	View.Bind(Settings);
	// Binding again must not put a second set of buttons beside the first.
	EXPECT_EQ(Languages().size(), 2u);

	// A button from the pool clicks once.
	languages.Add(french);
	int chosen = 0;
	Listening.push_back(french->Select.Subscribe([&](SystemLanguage) { ++chosen; }));
	Tap(*View.ShowLanguagesView);
	Tap(*Languages().back());
	EXPECT_EQ(chosen, 1);
}

TEST_F(SettingsPopupTest, TheChosenQualityCantBePressedAgain)
{
	Settings->IsQualityLevelEnabled.Set(true);
	const auto& buttons = View.QualityButtons;
	for (int i = 0; i < buttons.Count(); ++i)
		EXPECT_EQ(buttons[i]->Object().Name(), Format("{0}", static_cast<QualityLevel>(i)));
	Tap(*buttons[2]);
	EXPECT_EQ(Settings->QualityLevel.Value(), 2);
	EXPECT_FALSE(buttons[2]->IsInteractable);
	EXPECT_EQ(buttons[2]->Object().FindInChildren<Label>()->Color, (Color{0, 0, 0, 1}));
	EXPECT_TRUE(buttons[0]->IsInteractable);
	EXPECT_EQ(buttons[0]->Object().FindInChildren<Label>()->Color, (Color{1, 1, 1, 1}));

	// A level equal to the count is one past the last button, so no button is the chosen one and
	// the third can be pressed again.
	Settings->QualityLevel.Set(buttons.Count());
	EXPECT_TRUE(buttons[2]->IsInteractable);
	Settings->IsQualityLevelEnabled.Set(false);
	EXPECT_FALSE(buttons[0]->Object().IsActiveInHierarchy());
}

TEST_F(SettingsPopupTest, ItsButtonsTellTheMediator)
{
	std::string heard;
	const std::pair<Button&, ActionCommand&> buttons[] = {
		{*View.BackBtn, Settings->Back},
		{*View.ShowPrivacyPolicyBtn, Settings->ShowPrivacyPolicy},
		{*View.RestartMissionButton, Settings->RestartMission},
		{*View.FacebookButton, Settings->OpenFacebookUrl},
		{*View.InstagramButton, Settings->OpenInstagramUrl},
		{*View.TelegramButton, Settings->OpenTelegramUrl},
	};
	// Each subscriber captures a letter of its own by value. The taps follow the same order, so
	// "abcdef" means that each button reached its own command, once.
	for (char name = 'a'; const auto& [button, command] : buttons)
		Listening.push_back(command.Subscribe([&heard, name = name++] { heard += name; }));
	for (const auto& [button, command] : buttons)
		Tap(button);
	EXPECT_EQ(heard, "abcdef");

	// The nickname is a plain field that tells nobody of a change. The label stays empty until the
	// view is bound again, while Version reaches its label at once.
	Settings->PlayerNickname = "user name: Vor";
	Settings->Version.Set("Game: 1.0");
	EXPECT_EQ(View.VersionLabel->Text, "Game: 1.0");
	EXPECT_EQ(View.PlayerNickname->Text, "");
	View.Unbind();
	Tap(*View.BackBtn);
	EXPECT_EQ(heard, "abcdef");
	View.Bind(Settings);
	EXPECT_EQ(View.PlayerNickname->Text, "user name: Vor");
}
