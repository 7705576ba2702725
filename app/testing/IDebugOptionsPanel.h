#pragma once

namespace rooftop {

class ICheatOptions;

// The overlay with the testers' options.
class IDebugOptionsPanel
{
public:
	virtual ~IDebugOptionsPanel() = default;

	virtual void AddOptionContainer(ICheatOptions& page) = 0;
};

} // namespace rooftop
