#pragma once

namespace rooftop {

// Adds to the saved game, at every start, the tracks and counters that were configured since.
class IBattlePassInitializeService
{
public:
	virtual ~IBattlePassInitializeService() = default;

	virtual void RefreshBattlePass() = 0;
	virtual void RefreshProgressionCounters() = 0;
};

} // namespace rooftop
