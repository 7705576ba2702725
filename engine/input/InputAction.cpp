/*
 * Lists the described fields of key bindings and input actions.
 */
#include "engine/input/InputAction.h"

namespace rooftop {

DESCRIBE(KeyBinding, Key, Direction)
DESCRIBE(InputAction, Keys, MouseScale)

} // namespace rooftop
