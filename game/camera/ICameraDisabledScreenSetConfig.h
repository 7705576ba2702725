#pragma once

#include <string>

namespace rooftop {

// The windows that hide the world, so that it needn't be drawn.
class ICameraDisabledScreenSetConfig
{
public:
	virtual ~ICameraDisabledScreenSetConfig() = default;

	virtual bool IsCameraDisabledOnScreen(const std::string& screenName) const = 0;
};

} // namespace rooftop
