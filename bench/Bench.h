#pragma once

#include <functional>
#include <string_view>

namespace rooftop {

// Speed is shown as a ratio to a peer that does the same work in the same run.
//
//     BENCH(Signals) { Compare("fire a signal to 8 subscribers", [&] { bus.Fire(signal); }, [&] { callAll(); }); }
//
// Each work is repeated until it can be measured; ours and the peer's take turns, and the best of many rounds counts.
void Compare(std::string_view name, const std::function<void()>& ours, const std::function<void()>& peer);

// A figure without a peer, so that growth shows. `units` is how many things one run of `ours` handles.
void Measure(std::string_view name, const std::function<void()>& ours, double units = 1);

// The same for what the work itself measured.
void Tell(std::string_view name, double seconds);
void Tell(std::string_view name, double seconds, double peerSeconds);
double SecondsOf(const std::function<void()>& work, int times = 1);

// How often it asks for memory.
void TellAllocations(std::string_view name, const std::function<void()>& work);

// Keeps the optimiser from dropping a result that nobody reads.
template<class T>
void Keep(const T& value) { asm volatile("" : : "r,m"(value) : "memory"); }

struct BenchEntry
{
	BenchEntry(std::string_view name, void (*run)(), bool isOnRequest = false);
};

// One that takes minutes runs only when it is asked for by its name.
#define BENCH_ON_REQUEST(Name) \
	static void Name##Bench(); \
	static const rooftop::BenchEntry Name##Entry(#Name, &Name##Bench, true); \
	static void Name##Bench()

#define BENCH(Name) \
	static void Name##Bench(); \
	static const rooftop::BenchEntry Name##Entry(#Name, &Name##Bench); \
	static void Name##Bench()

} // namespace rooftop
