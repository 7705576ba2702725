#pragma once

#include "studio/lighting/Palette.h"
#include "studio/scene/Singletone.h"

#include <vector>

namespace rooftop {

class FlashLightController;

// Switches the street lamps, which burn at night.
class FlashLampSwitcher : public Singletone<FlashLampSwitcher>
{
public:
	void Prepare(TimeState prev, TimeState next);

	// Shows how far the change from one time of the day to the next is, from 0 to 1.
	void SetVisual(float val);

	static bool IsEnableLight(TimeState time) { return time == TimeState::Night; }

	void SetActiveLight(float intensity, bool isActive);
	void SetIntensityLight(float val);

	// A lamp that comes in the middle of a change gets its light from the next step of the blend.
	void AddLight(FlashLightController& light);
	void RemoveLight(FlashLightController& light) { std::erase(_lights, &light); }

	DESCRIBED(FlashLampSwitcher)

private:
	bool _prevFlashState = false;
	bool _currentFlashState = false;
	std::vector<FlashLightController*> _lights;
};

} // namespace rooftop
