#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "engine/rendering/ShaderProperty.h"

namespace rooftop {

enum class TimeState
{
	Dawning,
	Morning,
	Day,
	Sunset,
	Evening,
	Night,
};
ENUM(TimeState, Dawning, Morning, Day, Sunset, Evening, Night)

enum class Weather
{
	None,
	Rain,
};
ENUM(Weather, None, Rain)

struct DirectionLightPreset
{
	Vector3 LightRotation; // degrees
	float LightIntencity = 0;
	Color LightColor;

	DESCRIBED(DirectionLightPreset)
};

struct MaterialColor
{
	ShaderProperty ColorField;
	rooftop::Color Color;

	DESCRIBED(MaterialColor)
};

struct MaterialFloat
{
	ShaderProperty FloatField;
	float Value = 0;

	DESCRIBED(MaterialFloat)
};

// Values that some of a material's properties have at one time of the day.
struct MaterialPreset
{
	List<MaterialColor> Colors;
	List<MaterialFloat> Floats;

	DESCRIBED(MaterialPreset)
};

// What a scene looks like at one time of the day and in one weather.
struct Palette
{
	TimeState Time = TimeState::Dawning;
	rooftop::Weather Weather = Weather::None;
	Color Ambient;
	DirectionLightPreset Light;
	MaterialPreset Skybox;
	MaterialPreset RoadSteam;
	MaterialPreset CarsFlashlights;
	MaterialPreset LampFlashlight;

	DESCRIBED(Palette)
};

} // namespace rooftop
