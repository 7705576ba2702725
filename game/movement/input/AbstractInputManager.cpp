/*
 * Turns what a device reports into button states and one stick value that others can watch. Each
 * late tick takes the stick from a replay if there is one, else lets the device class read its
 * input in `OnTick`. `Initialize` has to run before the first tick, since `ScreenInputManager`
 * reads the popup that it builds.
 */
#include "game/movement/input/AbstractInputManager.h"

#include "base/events/SignalBus.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/signals/PlayerSignals.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

#include <algorithm>

namespace rooftop {

AbstractInputManager::AbstractInputManager(const PlayerInputSettings& settings, const IPlayerInputActivator& activator,
	IWindowModelsFactory& windows, SignalBus& signals)
	: _states(settings.HoldDelay), _activator(activator), _windows(windows), _signals(signals) {}

void AbstractInputManager::Initialize() { _popup = _windows.Build<InputPopupViewModel>(true); }

void AbstractInputManager::LateTick()
{
	if (!_activator.IsActivePlayerInput())
		return;
	// Clearing comes before reading, so that a release told in `OnTick` below stays visible until
	// the next late tick.
	for (std::size_t i = 0; i < _states.Inputs().size(); ++i)
		if (InputActionState& button = *_states.Inputs()[i]; button.State() == ButtonState::Release)
			button.Reset();
	if (_activator.Replayed)
		_stick = _activator.Replayed->Stick;
	else
		OnTick();
}

void AbstractInputManager::Press(std::string_view action)
{
	if (Hears(action))
		_states.GetActionState(action).Press(_states.HoldDelay());
}

void AbstractInputManager::Release(std::string_view action)
{
	if (Hears(action))
		_states.GetActionState(action).Release();
}

bool AbstractInputManager::Hears(std::string_view action) const
{
	// During a replay, an action counts only while the recorded input lists it as held.
	const std::optional<ReplayedInput>& replayed = _activator.Replayed;
	return _activator.IsActivePlayerInput() && (!replayed || std::ranges::count(replayed->Held, action));
}

void AbstractInputManager::ReleaseButtons()
{
	_signals.Fire(ReleaseInputSignal{});
	// This goes past `Hears`, so the buttons are released even while the player's input is off.
	for (std::size_t i = 0; i < _states.Inputs().size(); ++i)
		_states.Inputs()[i]->Release();
}

void AbstractInputManager::SetActive(bool isActive)
{
	ReleaseButtons();
	_states.SetActive(isActive);
	_stick = Vector2::Zero;
}

void ScreenInputManager::OnTick() { _stick = _popup->Direction.Value(); }

} // namespace rooftop
