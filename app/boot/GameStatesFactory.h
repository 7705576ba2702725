#pragma once

#include "base/container/Container.h"

#include <concepts>

namespace rooftop {

class IExitableState;

// Gives a new state each time, with the services that its constructor asks for.
class GameStatesFactory
{
public:
	explicit GameStatesFactory(Container& container) : _container(container) {}

	template<std::derived_from<IExitableState> TState>
	std::shared_ptr<TState> GetState() { return _container.Create<TState>(); }

private:
	Container& _container;
};

} // namespace rooftop
