/*
 * Plays recorded input back into a mission that has been begun anew. Replay waits for the start,
 * then PlayDueActions runs in the input phase of each frame and carries out what is due. The
 * activator's Replayed value is both the sign that a replay runs and the place for stick, swipe,
 * touch and held buttons. Stop lets go of everything but leaves the rerun of the mission on.
 */
#include "app/testing/snapshots/ReplayService.h"

#include "app/testing/snapshots/MissionRerun.h"
#include "app/windows/WindowName.h"
#include "engine/canvas/EventSystem.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IPlayerInputActivator.h"
#include "studio/DevLogs.h"
#include "ui/battle/input/SkillInputButton.h"
#include "ui/battle/input/SkillInputView.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>

namespace rooftop {

// A button on the screen is touched there, so that the press comes when it came in the recorded frame. Keys have no button.
static SkillInputButton* FindButton(std::string_view action)
{
	for (const PointerEvents* part : EventSystem::Current().FindPressable())
		if (const auto* view = part->Object().Find<SkillInputView>(); view && view->SkillFamily == action)
			return view->InputButton.Get();
	return nullptr;
}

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
	// The actions are taken out before the rest of the snapshot is moved into Begin.
	_actions = std::move(snapshot.InputActions);
	co_await _mission.Begin(std::move(snapshot));
	if (_actions.empty())
		co_return _mission.End(); // only the game was kept, and he plays on by himself
	_startReplayTime = FrameLoop::Current().Time().Time();
	_activator.Replayed.emplace();
	// Called at once, since the recording's first entry belongs to the frame of the start and
	// shouldn't wait for the next input phase.
	PlayDueActions();
}

void ReplayService::Stop()
{
	_flows.Stop();
	_actions.clear();
	if (_activator.Replayed)
		for (const std::string& action : std::vector(_activator.Replayed->Held))
			Release(action);
	_activator.Replayed.reset();
}

// All of a frame together, or the hero would fall behind.
void ReplayService::PlayDueActions()
{
	// The queue is looked at before anything is played, so the last action stays in force until
	// the next call, which ends the replay.
	if (_actions.empty())
		return Stop();
	constexpr double Rounding = 1e-5; // of delays, which are short numbers
	// A delay of 1.2 seconds becomes about 1.20000005 as a float. Without the allowance it would
	// count as not yet due at 1.2 and come a frame late.
	const double time = FrameLoop::Current().Time().Time() - _startReplayTime + Rounding;
	while (!_actions.empty() && _actions.front().Delay <= time)
	{
		const RawInputAction action = std::move(_actions.front());
		_actions.pop_front();
		Execute(action);
	}
	// Held actions without a button on the screen are pressed again in each frame until their
	// release.
	for (const std::string& action : _activator.Replayed->Held)
		if (!FindButton(action))
			_input.Press(action);
}

void ReplayService::Execute(const RawInputAction& action)
{
	ReplayedInput& hands = *_activator.Replayed;
	switch (action.Type)
	{
		case InputActionType::ButtonPress:
			Press(std::get<std::string>(action.Data));
			break;
		case InputActionType::ButtonRelease:
			Release(std::get<std::string>(action.Data));
			break;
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

void ReplayService::Press(const std::string& action)
{
	_activator.Replayed->Held.push_back(action);
	if (SkillInputButton* button = FindButton(action))
		button->OnDown.Raise({});
}

// Erases every entry of that name, so the argument must not refer to a string inside Held itself.
void ReplayService::Release(const std::string& action)
{
	if (SkillInputButton* button = FindButton(action))
		button->OnUp.Raise({});
	_input.Release(action);
	std::erase(_activator.Replayed->Held, action);
}

} // namespace rooftop
