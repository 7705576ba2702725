/*
 * Gathers what can be thrown ahead of a unit, and picks one at random in a separate step, so that
 * things destroyed in between are passed over.
 */
#include "game/skills/throws/FindThrowables.h"

#include "base/random/RandomUtility.h"
#include "engine/cameras/Camera.h"
#include "game/combat/FindAhead.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

std::vector<Ref<ThrowableEnvironment>> FindThrowables(const IUnit& unit, Vector2 distances, const Camera* camera)
{
	const IUnitBody& body = unit.Body();
	auto things = FindComponentsAhead<ThrowableEnvironment>(
		body.Position(), body.Forward(), distances, LayerName::DestroyableObject);
	std::erase_if(things, [&](const Ref<ThrowableEnvironment>& thing) {
		// z is the depth before the camera, so 0 or less is beside or behind it. Things outside
		// the picture's edges still count.
		return camera && camera->WorldToViewport(thing->Object().Position()).z <= 0;
	});
	return things;
}

ThrowableEnvironment* PickThrowable(std::span<const Ref<ThrowableEnvironment>> things)
{
	// The index is drawn from the existing ones alone, so each pick hits something.
	std::vector<ThrowableEnvironment*> there;
	for (const Ref<ThrowableEnvironment>& thing : things)
		if (thing)
			there.push_back(thing.Get());
	return there.empty() ? nullptr : there[static_cast<std::size_t>(RandomUtility::GetRandom(static_cast<int>(there.size())))];
}

} // namespace rooftop
