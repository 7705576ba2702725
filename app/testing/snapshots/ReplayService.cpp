#include "app/testing/snapshots/ReplayService.h"

#include "app/testing/snapshots/MissionRerun.h"
#include "app/windows/WindowName.h"
#include "engine/frame/FrameLoop.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/InputStates.h"
#include "studio/DevLogs.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>

namespace rooftop {

void ReplayService::Initialize()
{
	FrameLoop::Current().Add(FramePhase::Input, [this] {
		if (_activator.Replayed)
			PlayDueActions();
	});
	_respawn = _windows.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string&) {
		if (!_activator.Replayed || now != "RespawnViewMediator"_window)
			return;
		DevLogs::Log("The hero has fallen. Touches on windows aren't recorded, so the replay ends here.");
		_mission.End();
		Stop();
	});
}

void ReplayService::Play(GameSnapshot snapshot)
{
	Stop();
	_flows.Start(Replay(std::move(snapshot)));
}

Flow<> ReplayService::Replay(GameSnapshot snapshot)
{
	_actions = std::move(snapshot.InputActions);
	co_await _mission.Begin(std::move(snapshot));
	_startReplayTime = FrameLoop::Current().Time().Time();
	_activator.Replayed.emplace();
	PlayDueActions();
}

void ReplayService::Stop()
{
	_flows.Stop();
	_activator.Replayed.reset();
	_actions.clear();
	for (InputActionState* button : std::exchange(_held, {}))
		button->Release();
}

// All of a frame together, or the hero would fall behind.
void ReplayService::PlayDueActions()
{
	if (_actions.empty())
		return Stop();
	constexpr double Rounding = 1e-5; // of delays, which are short numbers
	const double time = FrameLoop::Current().Time().Time() - _startReplayTime + Rounding;
	while (!_actions.empty() && _actions.front().Delay <= time)
	{
		const RawInputAction action = std::move(_actions.front());
		_actions.pop_front();
		Execute(action);
	}
	HoldButtons();
}

void ReplayService::Execute(const RawInputAction& action)
{
	ReplayedInput& hands = *_activator.Replayed;
	switch (action.Type)
	{
		case InputActionType::ButtonPress:
			_held.push_back(&_input.States().GetActionState(std::get<std::string>(action.Data)));
			break;
		case InputActionType::ButtonRelease:
		{
			InputActionState& button = _input.States().GetActionState(std::get<std::string>(action.Data));
			std::erase(_held, &button);
			button.Release();
			break;
		}
		case InputActionType::Stick:
			hands.Stick = std::get<Vector2>(action.Data);
			break;
		case InputActionType::Camera:
			hands.Swipe = std::get<Vector2>(action.Data);
			break;
		case InputActionType::TouchScreen:
			hands.IsScreenTouched = std::get<bool>(action.Data);
			break;
	}
}

// As a finger does, in each frame. Where input is off it lets go.
void ReplayService::HoldButtons()
{
	if (!_activator.IsActivePlayerInput())
		_held.clear();
	for (std::size_t i = 0; i < _held.size(); ++i)
		_held[i]->Press(_input.States().HoldDelay());
}

} // namespace rooftop
