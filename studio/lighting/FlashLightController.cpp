/*
 * Passes the switcher's commands on to a group of lights, and is registered with the switcher
 * while enabled.
 */
#include "studio/lighting/FlashLightController.h"

#include "engine/rendering/Light.h"
#include "studio/lighting/FlashLampSwitcher.h"

namespace rooftop {

DESCRIBE_DERIVED(FlashLightController, Component, Flashlight)

namespace {

// The intensity at a blend value of 1; a value of 0.5 gives 7.5.
constexpr float fullIntensity = 15;

} // namespace

void FlashLightController::SetState(bool state) const
{
	for (const Ref<Light>& light : Flashlight)
		light->SetEnabled(state);
}

void FlashLightController::SetIntensity(float val) const
{
	for (const Ref<Light>& light : Flashlight)
		light->Intensity = val * fullIntensity;
}

void FlashLightController::WhenEnabled()
{
	// Kept so that WhenDisabled signs off from the same switcher. Without a switcher, nothing here
	// touches the lights.
	_lamps = FlashLampSwitcher::Instance();
	if (_lamps)
		_lamps->AddLight(*this);
}

void FlashLightController::WhenDisabled()
{
	if (_lamps)
		_lamps->RemoveLight(*this);
}

} // namespace rooftop
