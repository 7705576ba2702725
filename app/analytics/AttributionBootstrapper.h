#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

struct AttributionEventsConfig;

// Stands in the first scene and starts the attribution service with it.
class AttributionBootstrapper : public Component
{
public:
	std::shared_ptr<const AttributionEventsConfig> Events;

	void WhenCreated() override;

	DESCRIBED(AttributionBootstrapper)
};

} // namespace rooftop
