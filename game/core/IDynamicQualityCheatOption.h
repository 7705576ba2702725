#pragma once

namespace rooftop {

// For whoever changes the quality by hand.
class IDynamicQualityCheatOption
{
public:
	virtual ~IDynamicQualityCheatOption() = default;

	// From now on quality goes up and down from the current level.
	virtual void UpdateDynamicQualityStage() = 0;
};

} // namespace rooftop
