#pragma once

#include "app/boot/AbstractGameState.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IAnalytics;
class IFirebaseAppService;
class IGameConfigVersionProvider;
class IRemoteDataService;
class IWindowProvider;

// Brings up what reaches the studio: its services on the phone and the values that it changes from afar. None of
// them can stop the game.
class ServicesInitializeState final : public AbstractGameState
{
public:
	ServicesInitializeState(GameStateMachine& stateMachine, IFirebaseAppService& appService,
		IRemoteDataService& remoteDataService, IGameConfigVersionProvider& gameConfigVersionProvider,
		IWindowProvider& windowProvider, IAnalytics& analytics)
		: AbstractGameState(stateMachine), _appService(appService), _remoteDataService(remoteDataService),
		  _gameConfigVersionProvider(gameConfigVersionProvider), _windowProvider(windowProvider),
		  _analytics(analytics) {}

	void Enter() override;
	void Exit() override;

private:
	Flow<> Initialize();
	Flow<> WaitForPhone(Flow<> work);
	void TellConfigVersion();

	IFirebaseAppService& _appService;
	IRemoteDataService& _remoteDataService;
	IGameConfigVersionProvider& _gameConfigVersionProvider;
	IWindowProvider& _windowProvider;
	IAnalytics& _analytics;
	Flows _flows;
};

} // namespace rooftop
