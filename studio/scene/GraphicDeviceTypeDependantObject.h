#pragma once

#include "engine/phone/GraphicsDeviceType.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Switches its object off on phones that draw with anything else than these types.
class GraphicDeviceTypeDependantObject : public Component
{
public:
	List<GraphicsDeviceType> SupportedDeviceTypes;

	void WhenStarted() override;

	DESCRIBED(GraphicDeviceTypeDependantObject)
};

} // namespace rooftop
