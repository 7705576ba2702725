#pragma once

#include "base/Ref.h"

#include <vector>

namespace rooftop {

class TimelinePlayer;

// Moves on the timelines that play, in the order in which they began.
class Timelines
{
public:
	static Timelines& Current();

	Timelines();
	Timelines(const Timelines&) = delete;

	void Add(TimelinePlayer& player);

private:
	void Run();

	std::vector<Ref<TimelinePlayer>> _players;
};

} // namespace rooftop
