/*
 * Describes the engine's settings for reading and refuses lists of layers or areas that break
 * their limits.
 */
#include "engine/EngineSettings.h"

#include "base/Errors.h"
#include "engine/navigation/NavigationAreas.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

DESCRIBE(EngineSettings, Layers, Areas, Scenes, Renderer)

void EngineSettings::Check()
{
	if (Layers.Count() > LayerCount)
		throw ConfigurationException("There are more than " + std::to_string(LayerCount) + " layers.");
	// The test for an empty list comes first, since the next one reads the first area.
	if (Areas.IsEmpty() || Areas[0] != "Nothing" || Areas.Count() > NavigationAreaCount)
		throw ConfigurationException(
			"There are up to " + std::to_string(NavigationAreaCount) + " areas, and the first is \"Nothing\".");
}

} // namespace rooftop
