#pragma once

#include <memory>

namespace rooftop {

class IPhase;
class IPhaseConfig;

class IPhaseFactory
{
public:
	virtual ~IPhaseFactory() = default;

	// A new phase, which keeps its configuration. It has one owner, who clears it and gives it to `FrameLoop::Discard`:
	// it may be the one that is calling.
	virtual std::shared_ptr<IPhase> Build(std::shared_ptr<const IPhaseConfig> config) = 0;
};

} // namespace rooftop
