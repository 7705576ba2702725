/*
 * Adds gravity to a unit's velocity once per physics step in a coroutine; the token form wraps its
 * token in a condition and hands over to the other form.
 */
#include "game/movement/ApplyGravityUntil.h"

#include "engine/flow/Waits.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

Flow<> ApplyGravityUntil(Ref<IUnit> unit, std::function<bool()> applyUntil)
{
	// The unit is tested anew after each wait, since it may be gone by then.
	while (unit && applyUntil())
	{
		unit->Body().ApplyGravity(FrameLoop::Current().Time().FixedDeltaTime());
		co_await NextPhysicsStep();
	}
}

Flow<> ApplyGravityUntil(Ref<IUnit> unit, CancellationToken cancellationToken)
{
	auto isWanted = [token = std::move(cancellationToken)] { return !token.IsCancelled(); };
	return ApplyGravityUntil(std::move(unit), isWanted);
}

} // namespace rooftop
