#include "engine/EngineSettings.h"

#include "base/Errors.h"

namespace rooftop {

DESCRIBE(EngineSettings, Layers, Scenes, Renderer)

void EngineSettings::Check()
{
	if (Layers.Count() > 32)
		throw ConfigurationException("There are more than 32 layers.");
}

} // namespace rooftop
