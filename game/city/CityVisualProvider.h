#pragma once

#include "studio/lighting/VisualProvider.h"

namespace rooftop {

class AmbientSwitcher;
class DirectionLightSwitcher;
class FlashLampSwitcher;
class MaterialsSwitcher;

// Gives each part of a palette to what shows it in a street. Streets without steam or cars leave those empty.
class CityVisualProvider : public VisualProvider
{
public:
	Ref<AmbientSwitcher> Ambient;
	Ref<DirectionLightSwitcher> Light;
	Ref<FlashLampSwitcher> Lamps;
	Ref<MaterialsSwitcher> Skybox;
	Ref<MaterialsSwitcher> RoadSteam;
	Ref<MaterialsSwitcher> CarsFlashlights;
	Ref<MaterialsSwitcher> LampFlashlight;

	void Prepare(std::shared_ptr<const Palette> newPalette) override;
	void SetVisual(float value) override;

	// Writes the palette to the log, in the form that its file has.
	void SaveToPalette() override;

	DESCRIBED(CityVisualProvider)
};

} // namespace rooftop
