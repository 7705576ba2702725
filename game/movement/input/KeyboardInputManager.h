#pragma once

#include "game/movement/input/AbstractInputManager.h"

#include <vector>

namespace rooftop {

struct InputAction;

// Reads the keyboard when the game runs on a PC.
class KeyboardInputManager final : public AbstractInputManager
{
public:
	KeyboardInputManager(const PlayerInputSettings& settings, const IPlayerInputActivator& activator,
		IWindowModelsFactory& windows, SignalBus& signals);

	bool IsKeyboard() const override { return true; }

private:
	struct Control
	{
		const InputAction* Keys;
		InputActionState* Button;
		bool HasToRelease = false; // the key went down and up in one frame: its release is told in the next one
	};

	void OnTick() override;
	static void Listen(Control& control, float holdDelay);

	const InputAction& _move;
	std::vector<Control> _controls; // controls of the same button stand together
};

} // namespace rooftop
