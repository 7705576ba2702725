#pragma once

#include "metagame/core/QualityLevel.h"

namespace rooftop {

struct DynamicObjectsConfig;

// How one quality level looks and what the world holds at it.
struct PerformanceSettingsConfig
{
	rooftop::QualityLevel QualityLevel = rooftop::QualityLevel::Low;
	bool UnitsOutline = false;
	int EngineQualityLevel = 0;     // which of the engine's own quality presets
	List<std::string> ActiveShaders; // others are switched off where performance counts
	float ResolutionScale = 1;      // of the screen size; 0 or less leaves it alone
	float LodBias = 0;
	int TargetSFR = 0;              // frames per second; a slower frame counts as slow
	float SFRThreshold = 0;         // above this share of slow frames quality falls
	float SFRLowerLimit = 0;        // below this one, measured by the next level's target, it rises
	int TextureQuality = 0;         // how often textures are halved
	float ActivateCellDistance = 0; // cells of the scene grid are active within it
	Owned<rooftop::DynamicObjectsConfig> DynamicObjectsConfig;
	float UnitsOutlineDistance = 0;
	int TargetDPI = 0;              // a denser screen is scaled down to this

	DESCRIBED(PerformanceSettingsConfig)
};

} // namespace rooftop
