/*
 * Passes the clip event "ShootEffects" on to the current weapon of the nearest weapons manager
 * found among the parents.
 */
#include "game/units/animator/AnimatorWeaponEventsListener.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimatorWeaponEventsListener, Component)

std::span<const ClipMethod> AnimatorWeaponEventsListener::Methods()
{
	static constexpr ClipMethod methods[] = {ClipMethodOf<&AnimatorWeaponEventsListener::ShootEffects>("ShootEffects")};
	return methods;
}

void AnimatorWeaponEventsListener::ShootEffects()
{
	// Looked up anew at each event, so a change of weapon needs no update here. Without a manager
	// or a weapon the event does nothing.
	const auto* weapons = Object().FindInParents<IWeaponsManager>();
	if (const WeaponController* weapon = weapons ? weapons->CurrentWeapon() : nullptr)
		weapon->ShootEffects();
}

} // namespace rooftop
