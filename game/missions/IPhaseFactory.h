#pragma once

#include <memory>

namespace rooftop {

class IPhase;
class IPhaseConfig;

class IPhaseFactory
{
public:
	virtual ~IPhaseFactory() = default;

	// Null for a configuration whose kind has no phase, which is logged. Whoever lets go of a phase in the middle of
	// play gives it to `FrameLoop::Discard`: it may be the one that is calling.
	virtual std::unique_ptr<IPhase> Build(std::shared_ptr<const IPhaseConfig> config) = 0;
};

} // namespace rooftop
