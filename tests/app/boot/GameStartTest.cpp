#include "app/boot/LoginGameState.h"
#include "app/remote/IGameConfigVersionProvider.h"
#include "app/testing/ITestScenarioService.h"
#include "engine/assets/Assets.h"
#include "engine/phone/AppServicesStandIn.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/phone/LocalNotificationsStandIn.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/player/ILoginService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "studio/pools/PoolsManager.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

#include <fstream>
#include <limits>

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Takes the text between "TF." and the equals sign, so "TF.Game.Initialize=12" gives
// "Game.Initialize". Other lines are passed over.
std::vector<std::string> StepsOf(const GameRun& run)
{
	std::vector<std::string> steps;
	for (const std::string& line : run.LoggedAs(LogType::Log))
		if (std::size_t at = line.find("TF."); at != std::string::npos)
			steps.push_back(line.substr(at + 3, line.find('=') - at - 3));
	return steps;
}

struct FailingActions final : ITriggerableActionsQueueController
{
	void ClearActions(TriggerableActionTriggerType) override {}
	void Trigger(TriggerableActionTriggerType) override {}
	void RegisterAction(TriggerableActionTriggerType, MakeAction) override {}
	Flow<> TriggerAsync(TriggerableActionTriggerType) override
	{
		// The co_return after it is never reached, but it makes this function a coroutine, so the
		// exception is thrown inside the flow and not as an ordinary function's.
		throw InvalidOperationException("No offers today.");
		co_return;
	}
};

struct Scenario final : ITestScenarioService
{
	bool CanRunTestScenario() const override { return true; }
	Flow<> RunTestScenario() override
	{
		IsRun = true;
		co_return;
	}

	bool IsRun = false;
};

using GameStart = GameRuns;

} // namespace

TEST_F(GameStart, GoesThroughItsStatesToTheLogin)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	// The whole list is compared, so a step that is added, dropped or moved has to be changed here
	// too.
	EXPECT_THAT(StepsOf(run),
		ElementsAre("AfterAssembliesLoaded", "BeforeSplashScreen", "BeforeSceneLoad", "AfterSceneLoad",
			"InitializeAttribution.Begin", "InitializeAttribution.End", "ServicesInstaller.Begin", "ServicesInstaller.End", "GlobalInstaller.Begin",
			"GlobalInstaller.End", "ViewMediatorInstaller.Begin", "ViewMediatorInstaller.End",
			"EntryPointInstaller.Begin", "EntryPointInstaller.End", "Game.Initialize", "BootstrapState.Enter",
			"BootstrapState.Exit", "ServicesInitializeState.Enter", "InitializeAppServices.Begin",
			"InitializeAppServices.End", "LoadRemoteData.Begin", "LoadRemoteData.End", "ModifyGameConfig.Begin",
			"ModifyGameConfig.End", "ServicesInitializeState.Exit", "GameInitializeState.Enter",
			"GameInitializeState.Exit", "PreloadedState.Enter", "PreloadedState.Exit", "LoadLevelState.Enter",
			"LoadScene.Begin", "LoadScene.End", "LoadLevelState.Exit", "StartMission.Begin"));
	EXPECT_EQ(Scenes::Current().Active().Name(), "City");
	EXPECT_THAT(run.LoggedAs(LogType::Exception), IsEmpty()) << "everything there finds its services";
	EXPECT_EQ(run.Get<ILoginService>()->GetTodayLoginCount(), 1);
	EXPECT_THAT(AttributionStandIn::Current().Asked, ElementsAre("Start rooftop", "TrackEvent control-group",
		HasSubstr("EventName=\"HeroUnlocked\"")));
	EXPECT_TRUE(PoolsManager::Instance());
	EXPECT_FALSE(LocalNotificationsStandIn::Current().Scheduled.empty()) << "players are invited back";
}

TEST_F(GameStart, CanKeepToItsOwnConfiguration)
{
	GameRun run(Folder);
	// A remote version is on offer, so the check below can fail if the setting is ignored.
	RemoteValuesStandIn::Current().Offered = {{"config_transform_GameConfig", R"({"Version": "remote"})"}};
	const std::filesystem::path content = Folder / "content";
	std::filesystem::create_directories(content);
	std::ofstream(content / "RemoteDataSettings.json")
		<< R"({ "$type": "RemoteDataSettings", "BuildLoadRemoteData": false })";
	// Loaded before the login, because the remote data are asked for on the way there.
	Assets::Current().Load(content);
	ASSERT_TRUE(run.Login());
	EXPECT_FALSE(run.Get<IGameConfigVersionProvider>()->IsRemoteVersion());
}

TEST_F(GameStart, MovesTheBarOfTheLoadingPopup)
{
	GameRun run(Folder);
	// The popup is fetched after the start, and the progress made up to then is not in the list
	// below.
	StartGame(run.Engine); // to 0.3
	std::vector<float> progress;
	auto popup = run.Get<IWindowProvider>()->GetPopup<LoadingPopupViewModel>(true);
	Subscription bar = popup->UpdateProgress.Subscribe([&](float value, float, float) { progress.push_back(value); });
	ASSERT_TRUE(RunToLogin(run.Engine));
	EXPECT_THAT(progress, ElementsAre(0.5f, 0.7f, 0.9f, 1));
}

TEST_F(GameStart, GoesOnFromTheLastTime)
{
	int cash = 0;
	{
		GameRun first(Folder);
		ASSERT_TRUE(first.Login());
		first.Get<IInventoryService>()->AddCash(Cash(123));
		cash = first.Get<IInventoryService>()->GetCash().Amount.Value();
		first.Engine.Frames(1);
	}
	GameRun second(Folder);
	ASSERT_TRUE(second.Login());
	EXPECT_EQ(second.Get<IInventoryService>()->GetCash().Amount.Value(), cash);
	// Both logins fall on the same day, so the saved count goes on from 1.
	EXPECT_EQ(second.Get<ILoginService>()->GetTodayLoginCount(), 2);
}

TEST_F(GameStart, FindsWhatEveryServiceAsksFor)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	EXPECT_NO_THROW(run.Engine.Services().BuildAll());
}

TEST_F(GameStart, NeedsNoPhoneServices)
{
	{
		GameRun unanswered(Folder);
		// An infinite delay means that no answer ever comes, so the login depends on the game
		// giving up waiting. One timeout is logged for it, while the login itself succeeds.
		RemoteValuesStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		AppServicesStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		EXPECT_TRUE(unanswered.Login());
		EXPECT_THAT(unanswered.LoggedAs(LogType::Exception), ElementsAre(HasSubstr("timed out")));
	}
	GameRun refused(Folder);
	// Here the services answer at once, with a failure.
	RemoteValuesStandIn::Current().Fails = true;
	AppServicesStandIn::Current().Fails = true;
	EXPECT_TRUE(refused.Login());
}

TEST_F(GameStart, NobodyIsInWhenTheLoginFailsOrATestRuns)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	Container& services = run.Engine.Services();
	int logins = 0;
	// Subscribed after the run's own login, so the count holds just what the two states below
	// cause.
	Subscription login = services.Signals().Subscribe<LoginCompleteSignal>([&] { ++logins; });
	auto loginService = run.Get<ILoginService>();

	FailingActions actions;
	// The given objects are handed to the new state in addition to what the container supplies.
	auto failing = services.Create<LoginGameState>(*loginService, actions);
	failing->Enter();
	EXPECT_THAT(run.LoggedAs(LogType::Exception), ElementsAre("No offers today."));

	Scenario scenario;
	auto testing = services.Create<LoginGameState>(*loginService, actions, scenario);
	testing->Enter();
	// 30 frames are half a second, too early for the scenario; with the next 32 it is 62 frames,
	// just over the second.
	run.Engine.Frames(30);
	EXPECT_FALSE(scenario.IsRun) << "the player sees the full bar for a second";
	run.Engine.Frames(32);
	EXPECT_TRUE(scenario.IsRun);

	// Neither the failed state nor the test scenario announces a login, and the day's count stays
	// at the one from the start.
	EXPECT_EQ(logins, 0);
	EXPECT_EQ(loginService->GetTodayLoginCount(), 1);
}
