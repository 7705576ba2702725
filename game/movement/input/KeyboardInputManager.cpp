/*
 * Polls the bound keys in the late tick and passes their state on to the buttons, then reads the
 * stick from the move action. The buttons are set directly and not through `Press`, as `LateTick`
 * has already ruled out a replay and inactive input. The controls point into the settings, which
 * must therefore outlive this object.
 */
#include "game/movement/input/KeyboardInputManager.h"

#include "engine/input/Input.h"
#include "game/movement/PlayerInputSettings.h"

#include <algorithm>

namespace rooftop {

KeyboardInputManager::KeyboardInputManager(const PlayerInputSettings& settings, const IPlayerInputActivator& activator,
	IWindowModelsFactory& windows, SignalBus& signals)
	: AbstractInputManager(settings, activator, windows, signals), _move(settings.KeyboardConfig.MoveAction)
{
	for (const KeyboardInputControl& key : settings.KeyboardConfig.KeyboardControls)
	{
		InputActionState& button = _states.GetActionState(key.ActionId);
		// `last.base()` is the place just after the button's last control: keys for A, B, A end up
		// as A, A, B.
		const auto last = std::ranges::find(_controls.rbegin(), _controls.rend(), &button, &Control::Button);
		_controls.insert(last == _controls.rend() ? _controls.end() : last.base(), {&key.InputActionReference, &button});
	}
}

void KeyboardInputManager::OnTick()
{
	for (Control& control : _controls)
		Listen(control, _states.HoldDelay());
	_stick = rooftop::Input::Current().Direction(_move);
}

void KeyboardInputManager::Listen(Control& control, float holdDelay)
{
	const rooftop::Input& input = rooftop::Input::Current();
	const bool isHeld = input.IsHeld(*control.Keys);
	// A tap within one frame is pressed now and sets the flag; in the next frame the flag alone
	// brings the release, unless the key is pressed again.
	if (isHeld || input.WasPressed(*control.Keys))
		control.Button->Press(holdDelay);
	else if (control.HasToRelease || input.WasReleased(*control.Keys))
		control.Button->Release();
	control.HasToRelease = !isHeld && input.WasPressed(*control.Keys);
}

} // namespace rooftop
