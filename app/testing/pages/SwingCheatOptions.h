#pragma once

#include "app/testing/ICheatOptions.h"

namespace rooftop {

struct SwingDebugSettings;

class SwingCheatOptions final : public ICheatOptions
{
public:
	explicit SwingCheatOptions(SwingDebugSettings& swings) : _swings(swings) {}

	void ListOptions(DebugOptions& options) override;

private:
	SwingDebugSettings& _swings;
};

} // namespace rooftop
