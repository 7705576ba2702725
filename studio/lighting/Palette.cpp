/*
 * Registers the fields of a palette and of the presets that it is made of.
 */
#include "studio/lighting/Palette.h"

namespace rooftop {

DESCRIBE(DirectionLightPreset, LightRotation, LightIntencity, LightColor)
DESCRIBE(MaterialColor, ColorField, Color)
DESCRIBE(MaterialFloat, FloatField, Value)
DESCRIBE(MaterialPreset, Colors, Floats)
DESCRIBE(Palette, Time, Weather, Ambient, Light, Skybox, RoadSteam, CarsFlashlights, LampFlashlight)

} // namespace rooftop
