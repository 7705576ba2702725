#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class FlashLampSwitcher;
class Light;

// One street lamp or more that the FlashLampSwitcher switches.
class FlashLightController : public Component
{
public:
	List<Ref<Light>> Flashlight;

	void SetState(bool state) const;
	void SetIntensity(float val) const;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(FlashLightController)

private:
	Ref<FlashLampSwitcher> _lamps;
};

} // namespace rooftop
