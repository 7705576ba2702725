/*
 * Compares the signal bus with direct calls through std::function, both with the same eight
 * handlers.
 */
#include "base/events/SignalBus.h"
#include "bench/Bench.h"

#include <functional>
#include <vector>

using namespace rooftop;

namespace {

struct SubtractHealthSignal
{
	int Health;
};

struct Shield
{
	int Strength = 0;
};

} // namespace

BENCH(Signals)
{
	// Declared before the bus and the handlers, which hold references into this array and so
	// mustn't outlive it.
	Shield shields[8];
	SignalBus bus;
	bus.Declare<SubtractHealthSignal>();
	std::vector<Subscription> subscriptions;
	std::vector<std::function<void(const SubtractHealthSignal&)>> functions;
	for (Shield& shield : shields)
	{
		auto weaken = [&shield](const SubtractHealthSignal& signal) { shield.Strength -= signal.Health; };
		subscriptions.push_back(bus.Subscribe<SubtractHealthSignal>(weaken));
		functions.push_back(weaken);
	}
	SubtractHealthSignal signal{3};
	Compare("fire a signal to 8 subscribers (peer: call 8 std::function)", [&] { bus.Fire(signal); }, [&] {
		for (auto& function : functions)
			function(signal);
	});
	// Uses the results, so that the subtractions can't be dropped as work without effect.
	Keep(shields);
}
