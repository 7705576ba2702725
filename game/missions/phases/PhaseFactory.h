/*
 * Builds phases from their configs, which take the services they need from the container.
 */
#pragma once

#include "game/missions/IPhaseFactory.h"

namespace rooftop {

class Container;

class PhaseFactory final : public IPhaseFactory
{
public:
	explicit PhaseFactory(Container& services) : _services(services) {}

	std::shared_ptr<IPhase> Build(std::shared_ptr<const IPhaseConfig> config) override;

private:
	// Not owned: the container has to outlive the factory.
	Container& _services;
};

} // namespace rooftop
