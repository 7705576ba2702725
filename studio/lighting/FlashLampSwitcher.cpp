/*
 * Fades the registered lamps when a change of time leads into or out of the night. Prepare notes
 * whether they burn before and after the change, and SetVisual then moves their intensity, or
 * leaves it alone if both are the same.
 */
#include "studio/lighting/FlashLampSwitcher.h"

#include "base/maths/Maths.h"
#include "studio/lighting/FlashLightController.h"

#include <ranges>

namespace rooftop {

DESCRIBE_DERIVED(FlashLampSwitcher, Component)

void FlashLampSwitcher::Prepare(TimeState prev, TimeState next)
{
	_prevFlashState = IsEnableLight(prev);
	_currentFlashState = IsEnableLight(next);
	// From Evening to Night the lamps are enabled at intensity 0, so that they can fade in. From
	// Night to Dawning they stay enabled to fade out, and the next Prepare from Dawning disables
	// them.
	if (!_prevFlashState)
		SetActiveLight(0, _currentFlashState);
}

void FlashLampSwitcher::SetVisual(float val)
{
	val = Clamp01(val);
	if (_prevFlashState != _currentFlashState)
		SetIntensityLight(_currentFlashState ? val : 1 - val);
}

void FlashLampSwitcher::SetActiveLight(float intensity, bool isActive)
{
	SetIntensityLight(intensity);
	for (FlashLightController* light : _lights | std::views::reverse)
		light->SetState(isActive);
}

void FlashLampSwitcher::SetIntensityLight(float val)
{
	for (FlashLightController* light : _lights | std::views::reverse)
		light->SetIntensity(val);
}

void FlashLampSwitcher::AddLight(FlashLightController& light)
{
	if (_prevFlashState == _currentFlashState)
		light.SetState(_currentFlashState);
	// The pointer owns nothing; the lamp takes itself out through RemoveLight when it is disabled.
	_lights.push_back(&light);
}

} // namespace rooftop
