/*
 * Lists the fields of the keyboard and player input settings for their record descriptions, and
 * ties a name rule to `ActionId`.
 */
#include "game/movement/PlayerInputSettings.h"

#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(KeyboardInputControl, ActionId, InputActionReference)
RULE(KeyboardInputControl, ActionId, Names("button"))
DESCRIBE(KeyboardInputSystemConfig, KeyboardControls, MoveAction, LookAction)
DESCRIBE(PlayerInputSettings, KeyboardConfig, HoldDelay)

} // namespace rooftop
