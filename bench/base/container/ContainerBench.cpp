/*
 * Times the composition of services that depend on one another, in ten containers of a hundred
 * each.
 */
#include "base/container/Container.h"
#include "bench/Bench.h"

using namespace rooftop;

namespace {

template<int Number>
struct IService
{
	virtual ~IService() = default;
};

// Takes the service before it and one from far below.
template<int Number>
struct Service : IService<Number>
{
	// Service 10 takes 9 and 5, and Service 1 takes 0 twice. The chain ends at Service 0, which
	// needs its own form without parameters.
	Service(IService<Number - 1>&, IService<Number / 2>&) {}
};

template<>
struct Service<0> : IService<0>
{
};

template<int... Number>
void Bind(Container& container, std::integer_sequence<int, Number...>)
{
	(container.Bind<Service<Number>>().template As<IService<Number>>().Single().NonLazy(), ...);
}

} // namespace

BENCH(Container)
{
	Measure("compose 1,000 services (each)", [] {
		for (int i = 0; i < 10; ++i)
		{
			Container container;
			Bind(container, std::make_integer_sequence<int, 100>());
			container.Start();
		}
	}, 1000);
}
