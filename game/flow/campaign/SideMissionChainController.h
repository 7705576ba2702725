#pragma once

#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class ICutsceneManager;
class IGameStateStorage;
class IMissionActionsChain;
class IMissionInfo;
class IPlayerProvider;
class ISideMissionProgressProvider;
class ISideMissionService;
class IUINavigator;
class IViewNavigationTrackingService;
class IWindowProvider;
class NextMission;
class SignalBus;
struct LayersConfig;
struct ProgressionCounterExperienceEarnedSignal;

// While the campaign rests, the player does side missions, until he has earned enough experience. Then the phone rings,
// and the campaign goes on.
class SideMissionChainController final : public IInitialize, public IDisposable
{
public:
	SideMissionChainController(SignalBus& signals, IGameStateStorage& game, ISideMissionService& sideMissions,
		ISideMissionProgressProvider& progress, IMissionActionsChain& completion, NextMission& next,
		IViewNavigationTrackingService& shown, IUINavigator& navigator, IWindowProvider& windows, ICutsceneManager& cutscenes,
		const IPlayerProvider& players, const LayersConfig& layers)
		: _signals(signals), _game(game), _sideMissions(sideMissions), _progress(progress), _completion(completion),
		  _next(next), _shown(shown), _navigator(navigator), _windows(windows), _cutscenes(cutscenes), _players(players),
		  _layers(layers) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

	// A side mission has ended, and the player can't choose the next one yet.
	bool IsBetweenMissions() const { return _completionFlow.IsPending(); }

private:
	Flow<> CompleteMission(std::shared_ptr<const IMissionInfo> mission);
	Flow<> FailMission();
	void Earn(const ProgressionCounterExperienceEarnedSignal& signal);

	bool IsFinished() const;
	Flow<> Finish(bool isMissionAbandoned);
	Flow<> PlayPhoneCall();
	void PutPlayerOnGround();

	SignalBus& _signals;
	IGameStateStorage& _game;
	ISideMissionService& _sideMissions;
	ISideMissionProgressProvider& _progress;
	IMissionActionsChain& _completion;
	NextMission& _next;
	IViewNavigationTrackingService& _shown;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	ICutsceneManager& _cutscenes;
	const IPlayerProvider& _players;
	const LayersConfig& _layers;

	std::array<Subscription, 5> _subscriptions;
	Task<> _completionFlow;
	Flows _flows;
};

} // namespace rooftop
