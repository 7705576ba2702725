/*
 * Times pieces of work, counts their allocations and prints a table of the results. Each
 * BenchEntry adds itself to a list while the program's static objects are built, and main then
 * sorts a copy of the list and runs the wanted ones. Compare and Measure first find how many runs
 * fill a round and then keep the fastest of the rounds, since disturbances tend to make work
 * slower.
 */
#include "bench/Bench.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <new>
#include <string>
#include <utility>
#include <vector>

// One count a thread, so that counting needs no lock; what the work allocates on other threads
// doesn't show.
static thread_local int allocations = 0;

// Replaces the global operator for the whole program; the standard new[] calls it too, so arrays
// count.
void* operator new(std::size_t size)
{
	++allocations;
	if (void* memory = std::malloc(size))
		return memory;
	throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

void* operator new(std::size_t size, std::align_val_t alignment)
{
	const auto line = static_cast<std::size_t>(alignment);
	++allocations;
	// aligned_alloc wants a multiple of the alignment: 100 bytes at 64 become 128.
	if (void* memory = std::aligned_alloc(line, (size + line - 1) / line * line))
		return memory;
	throw std::bad_alloc();
}
void operator delete(void* memory, std::align_val_t) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t, std::align_val_t) noexcept { std::free(memory); }

namespace rooftop {

namespace {

constexpr int Rounds = 25;

struct Entry
{
	std::string_view Name;
	void (*Run)();
	bool IsOnRequest;
};

std::vector<Entry>& Entries()
{
	// Built at its first use, because the order in which static entries of different files are
	// built isn't fixed.
	static std::vector<Entry> entries;
	return entries;
}

// So many runs that one round takes some milliseconds.
int RunsARound(const std::function<void()>& work)
{
	// Work of one microsecond ends at 4096 runs, the first power of two that takes 4 milliseconds.
	int times = 1;
	while (SecondsOf(work, times) < 0.004)
		times *= 2;
	return times;
}

std::string Readable(double seconds)
{
	const std::pair<double, const char*> units[] = {{1, "s"}, {1e-3, "ms"}, {1e-6, "us"}, {1e-9, "ns"}};
	const auto* unit = std::begin(units);
	// 0.0025 goes past "s" and stops at "ms" as 2.5. Nanoseconds are the last unit, however small
	// the time.
	while (seconds < unit->first && unit->first > 1e-9)
		++unit;
	char text[32];
	std::snprintf(text, sizeof text, "%.3g %s", seconds / unit->first, unit->second);
	return text;
}

void Print(std::string_view name, const std::string& ours, const std::string& peer, const std::string& ratio)
{
	std::printf("%-64s %10s %10s %8s\n", std::string(name).c_str(), ours.c_str(), peer.c_str(), ratio.c_str());
	std::fflush(stdout);
}

} // namespace

double SecondsOf(const std::function<void()>& work, int times)
{
	auto start = std::chrono::steady_clock::now();
	for (int i = 0; i < times; ++i)
		work();
	return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Compare(std::string_view name, const std::function<void()>& ours, const std::function<void()>& peer)
{
	int ourRuns = RunsARound(ours);
	int peerRuns = RunsARound(peer);
	double best = 1e9;
	double bestOfPeer = 1e9;
	for (int round = 0; round < Rounds; ++round)
	{
		best = std::min(best, SecondsOf(ours, ourRuns) / ourRuns);
		bestOfPeer = std::min(bestOfPeer, SecondsOf(peer, peerRuns) / peerRuns);
	}
	Tell(name, best, bestOfPeer);
}

void Measure(std::string_view name, const std::function<void()>& ours, double units)
{
	int runs = RunsARound(ours);
	double best = 1e9;
	for (int round = 0; round < Rounds; ++round)
		best = std::min(best, SecondsOf(ours, runs) / runs);
	Tell(name, best / units);
}

void Tell(std::string_view name, double seconds)
{
	Print(name, Readable(seconds), "-", "-");
}

void Tell(std::string_view name, double seconds, double peerSeconds)
{
	char ratio[16];
	// Below 1.00 ours is the faster one.
	std::snprintf(ratio, sizeof ratio, "%.2f", seconds / peerSeconds);
	Print(name, Readable(seconds), Readable(peerSeconds), ratio);
}

void TellAllocations(std::string_view name, const std::function<void()>& work)
{
	const int before = allocations;
	work();
	Print(name, std::to_string(allocations - before), "-", "-");
}

BenchEntry::BenchEntry(std::string_view name, void (*run)(), bool isOnRequest)
{
	Entries().push_back({name, run, isOnRequest});
}

} // namespace rooftop

// Arguments name the benches to run; without any, all run.
int main(int count, char** arguments)
{
	using namespace rooftop;
	std::vector<Entry> entries = Entries();
	std::sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) { return a.Name < b.Name; });
	// All names are checked before a bench runs, so a misspelt one doesn't cost a long run.
	for (int i = 1; i < count; ++i)
		if (std::ranges::find(entries, arguments[i], &Entry::Name) == entries.end())
		{
			std::fprintf(stderr, "There is no bench %s, but these:\n", arguments[i]);
			for (const Entry& entry : entries)
				std::fprintf(stderr, "  %s\n", std::string(entry.Name).c_str());
			return 1;
		}
	Print("name", "ours", "peer", "ratio");
	for (const Entry& entry : entries)
	{
		// Compares the letters, as Name is a string_view. Naming a bench runs it even when it is
		// on request.
		const bool isWanted = std::find(arguments + 1, arguments + count, entry.Name) != arguments + count;
		if (isWanted || (count == 1 && !entry.IsOnRequest))
			entry.Run();
	}
}
