#pragma once

#include "engine/phone/GraphicsDeviceType.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Its object is switched off on phones that draw with anything else.
class GraphicDeviceTypeDependantObject : public Component
{
public:
	List<GraphicsDeviceType> SupportedDeviceTypes;

	void WhenStarted() override;

	DESCRIBED(GraphicDeviceTypeDependantObject)
};

} // namespace rooftop
