/*
 * Runs the settings popup in a whole game and checks that each command reaches the service behind
 * it as well as the view model. Login comes first, then Open takes the popup's model and shows it,
 * and the tests execute its commands like taps. Leaving the popup has to end its pause, and a
 * choice of language has to outlast both the popup and the game.
 */
#include "app/settings/LanguageController.h"
#include "engine/localisation/Localization.h"
#include "engine/phone/DeviceStandIn.h"
#include "game/audio/IMusicManager.h"
#include "game/core/IPerformanceService.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "studio/phone/HapticPlayback.h"
#include "tests/app/windows/MenuRuns.h"
#include "ui/popups/SettingsPopupViewModel.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct SettingsMediatorTest : MenuRuns
{
	void Open()
	{
		Settings = Popup<SettingsPopupViewModel>();
		Game.Get<IUINavigator>()->Show<SettingsPopupViewModel>(true);
	}

	// Empty until Open is called, and fetched anew whenever it is called again.
	std::shared_ptr<SettingsPopupViewModel> Settings;
};

} // namespace

TEST_F(SettingsMediatorTest, SettingsChangeWhatTheySay)
{
	Login();
	Open();
	EXPECT_TRUE(IsPaused());
	EXPECT_TRUE(Settings->MusicToggle.IsEnable.Value());
	// Clicked twice, so that the switch is seen to go both ways, in the model and in the music
	// itself.
	Settings->MusicToggle.Click.Execute();
	EXPECT_FALSE(Settings->MusicToggle.IsEnable.Value());
	EXPECT_FALSE(Game.Get<IMusicManager>()->Enabled());
	Settings->MusicToggle.Click.Execute();
	EXPECT_TRUE(Game.Get<IMusicManager>()->Enabled());
	Settings->VibroToggle.Click.Execute();
	EXPECT_FALSE(HapticPlayback::Enabled());

	Settings->SetQualityLevel.Execute(0);
	EXPECT_EQ(Settings->QualityLevel.Value(), 0);
	EXPECT_EQ(Game.Get<IPerformanceService>()->CurrentQualityLevel(), QualityLevel::Low);
	Settings->OpenTelegramUrl.Execute();
	EXPECT_THAT(DeviceStandIn::Current().Asked, Contains("Open https://rooftop.example/telegram"));
	EXPECT_THAT(Settings->Version.Value(), HasSubstr("Game: 3.44.0."));

	Settings->Back.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator");
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(SettingsMediatorTest, TheLanguageIsThatWhichThePlayerChose)
{
	// Stored before the login, while the current language is set to another one. The login has to
	// let the stored choice win.
	LanguageController::SetLanguage(SystemLanguage::Spanish); // when he last played
	Localization::Current().SetCurrentLanguage("English");
	Login();
	EXPECT_EQ(Localization::Current().CurrentLanguage(), "Spanish");
	Open();
	const auto& languages = Settings->LanguageSelector.LanguageButtons;
	std::vector<std::string> names;
	for (const auto& language : languages)
		names.push_back(language->LanguageLabel.Value());
	EXPECT_THAT(names, ElementsAre("English", "Español", "Português", "Français", "Русский", "Bahasa Indonesia"));

	// The buttons follow the order above, so 3 is French and 1 is Spanish. The game changes its
	// language at once, but the name in the popup only when the list closes.
	languages[3]->Select.Execute(languages[3]->Language.Value());
	EXPECT_TRUE(languages[3]->IsSelected.Value());
	EXPECT_FALSE(languages[1]->IsSelected.Value());
	EXPECT_EQ(Localization::Current().CurrentLanguage(), "French");
	EXPECT_EQ(Settings->CurrentLanguage.Value(), "Español") << "until the list closes";
	Settings->HideLanguagesView.Execute();
	EXPECT_EQ(Settings->CurrentLanguage.Value(), "Français");

	languages[0]->Select.Execute(languages[0]->Language.Value());
	// This time the list isn't closed before the popup goes. Opening it again must show the new
	// name all the same.
	Game.Get<IUINavigator>()->Back(); // something else comes
	Open();
	EXPECT_EQ(Settings->CurrentLanguage.Value(), "English");
}

TEST_F(SettingsMediatorTest, AMissionBeginsAgain)
{
	Login();
	auto mission = [this] { return Game.Get<ICurrentMissionLoopProvider>()->CurrentMissionLoop(); };
	ASSERT_TRUE(Until([&] { return bool(mission()); }));
	// The reference turns false once the old mission is destroyed, which the wait below uses.
	const Ref<IMissionLoop> first = mission();
	Open();
	Settings->RestartMission.Execute();
	EXPECT_THAT(Reported("LevelRestarted"), ElementsAre(HasSubstr("\"ChainMissionNumber\":1")));
	// Waits for three things: the old mission is gone, a new one is there, and the battle screen
	// is on top again. Any one alone could be true in the middle of the restart.
	ASSERT_TRUE(Until([&] { return !first && mission() && OnTop() == "BattleScreenViewMediator"; }));
	EXPECT_FALSE(IsPaused());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}
