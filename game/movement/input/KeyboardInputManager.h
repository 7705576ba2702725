#pragma once

#include "game/movement/input/AbstractInputManager.h"

#include <vector>

namespace rooftop {

struct InputAction;

// Keys, where the phone's games run on a PC.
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
		bool HasToRelease = false; // it went down and up in one frame, which was told as a press
	};

	void OnTick() override;
	static void Listen(Control& control, float holdDelay);

	const InputAction& _move;
	std::vector<Control> _controls; // those of one button stand together
};

} // namespace rooftop
