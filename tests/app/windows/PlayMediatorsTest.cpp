#include "app/signals/SignalsBindingUtility.h"
#include "app/windows/battle/RespawnViewMediator.h"
#include "app/windows/battle/TimerPopupViewMediator.h"
#include "base/container/Container.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/localisation/Localization.h"
#include "studio/time/IPauseService.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "tests/game/missions/AnyMission.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/input/HeroSenseInputView.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/missions/MissionsJournalPopupViewModel.h"
#include "ui/battle/talks/DialoguePopupView.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/battle/vignettes/VignetteViews.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;

namespace {

// Tells the respawn mediator whether an arena mission is being played. The test changes the answer
// after the mediator is built, which works because it is asked again for each window.
struct Arena final : IArenaMissionInfoProvider
{
	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override { return Mission; }
	float CurrentMissionStartTime() const override { return -1; }

	// Null until a test sets it, which stands for no arena mission.
	std::shared_ptr<const IMissionInfo> Mission;
};

// Counts the requests that are still held, whoever made them, so that one too many or one left
// over shows in the number.
struct Pause final : IPauseService
{
	void RequestPause(const TypeKey&) override { ++Requests; }
	void ReleasePauseRequest(const TypeKey&) override { --Requests; }
	void SetScreenCovered(bool) override {}

	int Requests = 0;
};

struct PlayMediatorsTest : PopupFixture
{
	// The signals are declared before the run starts, so that whatever begins with it finds them
	// known.
	PlayMediatorsTest()
	{
		SignalsBindingUtility::DeclareSignals(Run.Services());
		Run.Start();
	}

	template<class T>
	T& Get() { return Run.Services().Resolve<T>(); }

	template<class Model>
	std::shared_ptr<Model> Popup() { return Get<IPopupProvider>().Get<Model>(true); }
};

} // namespace

// Showing takes one pause request and hiding gives it back, however often either is repeated.
TEST_F(PlayMediatorsTest, TheGameWaitsWhileThePlayerDecidesAfterADeath)
{
	Arena arena;
	Pause pause;
	// Arena and pause are declared before the mediator, so they are still there when it is
	// destroyed.
	RespawnViewMediator mediator(Get<IWindowModelsFactory>(), Get<IViewNavigationTrackingService>(), arena, pause);
	auto window = Popup<RespawnViewModel>();
	// Shows and hides twice each, expecting one request and then none. It returns the option that
	// the window has afterwards, since the mediator may have replaced the one that was set.
	auto shownFor = [&](RespawnButtonOption option) {
		window->OptionButtonType.Set(option);
		window->TryShow.Execute();
		window->TryShow.Execute();
		EXPECT_EQ(pause.Requests, 1);
		window->Hide.Execute();
		window->Hide.Execute();
		EXPECT_EQ(pause.Requests, 0);
		return window->OptionButtonType.Value();
	};
	EXPECT_EQ(shownFor(RespawnButtonOption::Restart), RespawnButtonOption::Restart);
	arena.Mission = std::make_shared<AnyMission>();
	// In the arena a restart turns into leaving it, while Continue below stays as it was asked
	// for.
	EXPECT_EQ(shownFor(RespawnButtonOption::Restart), RespawnButtonOption::LeaveArena);
	EXPECT_EQ(shownFor(RespawnButtonOption::Continue), RespawnButtonOption::Continue);
}

TEST_F(PlayMediatorsTest, AMissionsTimeRunsDown)
{
	SignalBus& game = Run.Services().Signals();
	TimerPopupViewMediator mediator(Get<IWindowModelsFactory>(), game);
	auto timer = Popup<TimerPopupViewModel>();
	timer->TryShow.Execute();
	game.Fire(SetActiveTimerPopupSignal{true, 2});
	EXPECT_TRUE(timer->IsActive.Value());
	EXPECT_EQ(timer->Time.Value(), 2);
	// Ten frames of 0.05 seconds take half a second from the 2, which leaves 1.5. The tolerance
	// allows for the rounding of the small steps.
	Run.Frames(10, 0.05f);
	EXPECT_NEAR(timer->Time.Value(), 1.5f, 0.01f);

	// A new signal replaces the time that was left, so the count starts again from 1.
	game.Fire(SetActiveTimerPopupSignal{true, 1});
	// 21 frames make 1.05 seconds, a little past the end. The time must stop at 0 and not go on to
	// -0.05.
	Run.Frames(21, 0.05f);
	EXPECT_EQ(timer->Time.Value(), 0);
	game.Fire(SetActiveTimerPopupSignal{false, 0});
	EXPECT_FALSE(timer->IsActive.Value());
}

// After the login, in the first mission.
struct PlayedMediatorsTest : GameRuns
{
	PlayedMediatorsTest() { EXPECT_TRUE(Game.Login()); }

	template<class Model>
	std::shared_ptr<Model> Popup() { return Game.Get<IPopupProvider>()->Get<Model>(true); }

	GameRun Game{Folder};
};

// A vignette is either a material or a blink, and showing one kind ends the other.
TEST_F(PlayedMediatorsTest, AnAbilityShowsAPictureOrABlink)
{
	auto vignette = Popup<CharacterVignetteViewModel>();
	vignette->ShowVignette.Execute(CharacterVignetteId("RuvedVision"));
	EXPECT_TRUE(vignette->IsActiveMaterial.Value());
	// Kept for the comparison at the end, where the same id must give another material.
	const auto usual = vignette->VignetteMaterial.Value();
	vignette->ShowVignette.Execute(CharacterVignetteId("Rage"));
	EXPECT_FALSE(vignette->IsActiveMaterial.Value());
	EXPECT_TRUE(vignette->IsActiveBlink.Value());
	vignette->HideVignette.Execute();
	EXPECT_FALSE(vignette->IsActiveBlink.Value());

	// An unknown id shows no blink and logs one error, which the next check takes word for word.
	vignette->ShowVignette.Execute(CharacterVignetteId("Nothing"));
	EXPECT_FALSE(vignette->IsActiveBlink.Value());
	EXPECT_THAT(Game.LoggedAs(LogType::Error),
		testing::ElementsAre("SkillVignettePreset with id 'Nothing' not found"));

	const CharacterSkinId arctic("RuvedArctic");
	// Hero and skin are given before they are selected; the vignette then follows the selected
	// hero's skin.
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Ruved, 1));
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterSkinContent>(arctic));
	Game.Get<ICharacterSkinService>()->SelectSkin(arctic);
	Game.Get<IHeroesSquadService>()->TrySelectMember(CharacterId::Ruved);
	vignette->ShowVignette.Execute(CharacterVignetteId("RuvedVision"));
	EXPECT_NE(vignette->VignetteMaterial.Value(), usual) << "that suit has its own";
}

TEST_F(PlayedMediatorsTest, TheJournalTellsWhichMissionBegins)
{
	std::vector<MissionJournalRecordDetails> told;
	Subscription record = Popup<MissionsJournalPopupViewModel>()->ShowRecord.Subscribe(
		[&](const MissionJournalRecordDetails& details) { told.push_back(details); });
	const ShowMissionInJournalSignal first{LocalizationId("Mission/First"), 3};
	SignalBus& game = Game.Engine.Services().Signals();
	// The signal carries only a name and a duration. The icon comes from the current mission, so
	// there has to be one before the signal is fired.
	for (int frame = 0; frame < 600 && !Game.Get<ICurrentMissionInfoProvider>()->CurrentMissionInfo(); ++frame)
		Game.Engine.Frames(1);
	game.Fire(first);
	// Ends the test if no record came, because the lines below read the first one.
	ASSERT_EQ(told.size(), 1u);
	EXPECT_EQ(told[0].MissionIcon, SpriteAssetId("MissionsJournal_Fight_icon"));
	EXPECT_EQ(told[0].Name, first.Name);
	EXPECT_EQ(told[0].VisibilityDuration, 3);
}

TEST_F(PlayedMediatorsTest, AMissionBeginsWithAVoiceOverTheRadio)
{
	std::vector<std::string> told;
	Subscription record = Popup<MissionsJournalPopupViewModel>()->ShowRecord.Subscribe(
		[&](const MissionJournalRecordDetails& details) { told.emplace_back(details.Name.View()); });
	const auto& radio = *Scenes::Current().FindObject("Canvas")->FindInChildren<DialoguePopupView>();
	// Waits up to 900 frames, which is 15 seconds, for the radio's panel to appear.
	for (int frame = 0; frame < 900 && !radio.MessagePanel->Object().IsActive(); ++frame)
		Game.Engine.Frames(1);
	EXPECT_THAT(radio.Message->Letters(), testing::StartsWith("Perla: "));
	// The message that is already on the screen changes with the language, its speaker's name
	// included, without being sent again.
	Localization::Current().SetCurrentLanguage("Russian");
	EXPECT_THAT(radio.Message->Letters(), testing::StartsWith("Перла: "));
	// While the voice talks, the journal has told nothing yet. The 90 frames of 0.1 seconds give
	// it 9 seconds to finish, and then the mission is announced once.
	EXPECT_THAT(told, testing::ElementsAre());
	Game.Engine.Frames(90, 0.1f);
	EXPECT_THAT(told, testing::ElementsAre("Mission/FirstThugs"));
}

TEST_F(PlayedMediatorsTest, TheButtonOfTheSenseComesWithTheThirdLevel)
{
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
	Game.Engine.Frames(2);
	const SceneObject& button = Scenes::Current().FindObject("Canvas")->FindInChildren<HeroSenseInputView>()->Button->Object();
	// A reference into the saved state: the loop below counts with it and so raises the player's
	// own level.
	int& level = Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel;
	for (level = 1; level <= 3; ++level)
	{
		// The button is decided anew when the input popup is asked to show, so each level needs
		// this call. It stays hidden at 1 and 2 and appears at 3.
		Game.Get<IWindowModelsFactory>()->Build<InputPopupViewModel>(true)->TryShow.Execute(); // the next mission begins
		EXPECT_EQ(button.IsActive(), level == 3) << level;
	}
}
