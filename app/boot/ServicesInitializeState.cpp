#include "app/boot/ServicesInitializeState.h"

#include "app/boot/GameInitializeState.h"
#include "app/boot/LoadingProgress.h"
#include "app/remote/IGameConfigVersionProvider.h"
#include "engine/phone/IAttribution.h"
#include "game/analytics/IAnalytics.h"
#include "engine/phone/ICrashReporter.h"
#include "studio/DevLogs.h"
#include "studio/TechFunnelLogger.h"
#include "studio/online/IFirebaseAppService.h"
#include "studio/online/IRemoteDataService.h"
#include "studio/routines/TaskExtensions.h"

namespace rooftop {

namespace {

const Duration RemoteDataLifetime = Duration::FromHours(12);
const Duration Patience = Duration::FromSeconds(10);

// Any result will do: the game goes on with what is there. This isn't a member, since it may outlive the state.
Flow<> LoadRemoteData(IRemoteDataService& remoteDataService)
{
	co_await remoteDataService.LoadData(RemoteDataLifetime);
}

} // namespace

void ServicesInitializeState::Enter()
{
	_flows.Start(Initialize());
}

void ServicesInitializeState::Exit()
{
	TechFunnelLogger::WriteEvent("ServicesInitializeState.Exit");
	ShowLoadingProgress(_windowProvider, 0.5f);
}

Flow<> ServicesInitializeState::Initialize()
{
	TechFunnelLogger::WriteEvent("ServicesInitializeState.Enter");

	TechFunnelLogger::WriteEvent("InitializeAppServices.Begin");
	co_await WaitForPhone(_appService.Initialize());
	TechFunnelLogger::WriteEvent("InitializeAppServices.End");

	TechFunnelLogger::WriteEvent("LoadRemoteData.Begin");
	co_await WaitForPhone(LoadRemoteData(_remoteDataService));
	TechFunnelLogger::WriteEvent("LoadRemoteData.End");

	TellConfigVersion();
	_stateMachine.Enter<GameInitializeState>();
}

// What takes too long goes on beside the game.
Flow<> ServicesInitializeState::WaitForPhone(Flow<> work)
{
	Task<> task = _stateMachine.CoroutineRunner().StartCoroutine(std::move(work));
	co_await NextFrame(); // also where the phone answers at once: the start never runs in one go
	try
	{
		co_await TaskExtensions::TimeoutAfter(task, Patience);
	}
	catch (const std::exception& error)
	{
		DevLogs::LogException(error);
	}
}

void ServicesInitializeState::TellConfigVersion()
{
	std::string version = _gameConfigVersionProvider.GetVersion();
	if (_gameConfigVersionProvider.IsRemoteVersion())
		IAttribution::Current().AddSessionParameter("TestGroup", version);
	_analytics.ControlGroup();

	ICrashReporter& crashReporter = ICrashReporter::Current();
	crashReporter.AddMetadata("Game Config", "Version", version);
	crashReporter.AddMetadata("Game Config", "Is Remote", _gameConfigVersionProvider.IsRemoteVersion());
}

} // namespace rooftop
