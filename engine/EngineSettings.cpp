#include "engine/EngineSettings.h"

#include "base/Errors.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

DESCRIBE(EngineSettings, Layers, Scenes, Renderer)

void EngineSettings::Check()
{
	if (Layers.Count() > LayerCount)
		throw ConfigurationException("There are more than " + std::to_string(LayerCount) + " layers.");
}

} // namespace rooftop
