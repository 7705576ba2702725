/*
 * Makes quick time events from configurations, with a container of services that it holds by
 * reference and that must outlive it.
 */
#pragma once

#include "game/interactions/IQuickTimeEvent.h"

namespace rooftop {

class Container;

class QuickTimeEventFactory final : public IQuickTimeEventFactory
{
public:
	explicit QuickTimeEventFactory(Container& services) : _services(services) {}

	std::unique_ptr<IQuickTimeEvent> Create(std::shared_ptr<const QuickTimeEventConfiguration> configuration) override;

private:
	Container& _services;
};

} // namespace rooftop
