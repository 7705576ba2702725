#include "game/movement/PlayerInputSettings.h"

namespace rooftop {

DESCRIBE(KeyboardInputControl, ActionId, InputActionReference)
DESCRIBE(KeyboardInputSystemConfig, KeyboardControls, MoveAction, LookAction)
DESCRIBE(PlayerInputSettings, KeyboardConfig, HoldDelay)

} // namespace rooftop
