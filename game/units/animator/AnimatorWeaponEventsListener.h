#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Lets the clips of a skin play flash and sound of the weapon in its hands, in time with the picture.
class AnimatorWeaponEventsListener : public Component, public ClipListener
{
public:
	void ShootEffects();

	std::span<const ClipMethod> ClipMethods() const override { return Methods(); }
	static std::span<const ClipMethod> Methods();

	DESCRIBED(AnimatorWeaponEventsListener)
};

} // namespace rooftop
