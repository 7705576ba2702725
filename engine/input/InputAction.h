#pragma once

#include "base/maths/Vector2.h"
#include "engine/input/Key.h"

namespace rooftop {

struct KeyBinding
{
	rooftop::Key Key = Key::None;
	Vector2 Direction; // where the key pulls an action that has a direction

	DESCRIBED(KeyBinding)
};

// Something that the player may do, whichever key does it: jumping, or walking in a direction.
struct InputAction
{
	List<KeyBinding> Keys = Empty;
	float MouseScale = 0; // the mouse pulls it by so much for each pixel that it moves

	DESCRIBED(InputAction)
};

} // namespace rooftop
