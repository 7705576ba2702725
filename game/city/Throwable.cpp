/*
 * Puts a pooled thing in its place, starts its flight and then calls OnThrow.
 */
#include "game/city/Throwable.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_INTERFACE(IThrowableBehaviour)
DESCRIBE_DERIVED(Throwable, PoolableElement, ThrowableBehaviour)

void Throwable::Throw(const Vector3& position)
{
	Object().SetPosition(position);
	if (ThrowableBehaviour)
		_flight = ThrowableBehaviour->Throw(Object());
	OnThrow(position);
}

void Throwable::Release()
{
	// Comes first, or the tween would go on moving a thing that is back in its pool.
	StopFlight();
	ReturnElement();
}

} // namespace rooftop
