#pragma once

#include <memory>
#include <string>
#include <unordered_set>

namespace rooftop {

struct DynamicObjectsConfig;

// The rendering and world density of one quality level, as applied. Dynamic quality mixes levels.
struct PerformanceSettingsData
{
	bool UnitsOutline = false;
	float UnitsOutlineDistance = 0;
	int EngineQualityLevel = 0;                    // which of the engine's own quality presets
	std::unordered_set<std::string> ActiveShaders; // others are switched off where performance counts
	float ResolutionScale = 0;                     // of the screen size; 0 or less leaves it alone
	float LodBias = 0;
	int TargetSlowFrameRation = 0;                 // frames per second; a slower frame counts as slow
	float SFRThreshold = 0;                        // above this share of slow frames quality falls
	float SFRLowerLimit = 0;                       // below this one it rises
	float ActivateCellDistance = 0;                // cells of the scene grid are active within it
	int TextureQuality = 0;                        // how often textures are halved
	std::shared_ptr<const rooftop::DynamicObjectsConfig> DynamicObjectsConfig;
	int TargetDPI = 0;                             // a denser screen is scaled down to this
};

} // namespace rooftop
