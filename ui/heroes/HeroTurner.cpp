/*
 * Turns a drag into a signed turn, positive when the finger moves left.
 */
#include "ui/heroes/HeroTurner.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroTurner, PointerEvents, RotationSensitivity)

void HeroTurner::WhenCreated()
{
	_drag = OnDrag.Subscribe([this](const Pointer& pointer) {
		// At a sensitivity of 0.3, a move of (-3, 4) is 5 long and turns by +1.5.
		const float way = std::sqrt(pointer.Moved.SquaredLength()) * RotationSensitivity;
		OnTurn.Raise(pointer.Moved.x < 0 ? way : -way);
	});
}

} // namespace rooftop
