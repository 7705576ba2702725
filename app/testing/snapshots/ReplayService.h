#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class IInputManager;
class IPlayerInputActivator;
class IViewNavigationTrackingService;
class MissionRerun;

// Begins the mission anew and does what the player did, who can't touch the hero meanwhile.
class ReplayService final : public IInitialize
{
public:
	ReplayService(MissionRerun& mission, IInputManager& input, IPlayerInputActivator& activator,
		IViewNavigationTrackingService& windows)
		: _mission(mission), _input(input), _activator(activator), _windows(windows) {}

	void Initialize() override;

	void Play(GameSnapshot snapshot); // in place of what is being replayed
	void Stop();

private:
	Flow<> Replay(GameSnapshot snapshot);
	void PlayDueActions();
	void Execute(const RawInputAction& action);
	void Press(const std::string& action);
	void Release(const std::string& action);

	MissionRerun& _mission;
	IInputManager& _input;
	IPlayerInputActivator& _activator;
	IViewNavigationTrackingService& _windows;

	std::deque<RawInputAction> _actions; // that are still to come
	double _startReplayTime = 0;
	Subscription _respawn;
	Flows _flows;
};

} // namespace rooftop
