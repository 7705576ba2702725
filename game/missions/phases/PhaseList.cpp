#include "game/missions/phases/PhaseList.h"

#include "engine/frame/FrameLoop.h"
#include "game/missions/IPhase.h"
#include "game/missions/IPhaseFactory.h"

#include <algorithm>

namespace rooftop {

// It counts as built before the first phase is: if a later one can't be made, the earlier ones are cleared.
PhaseList::PhaseList(IPhaseFactory& factory, const PhaseConfigs& configs) : PhaseList()
{
	for (const Owned<IPhaseConfig>& config : configs)
		Add(factory.Build(config.Share()));
}

void PhaseList::Clear()
{
	for (std::shared_ptr<IPhase>& phase : std::exchange(_phases, {}))
	{
		phase->Clear();
		FrameLoop::Current().Discard(std::move(phase));
	}
}

Flow<> PhaseList::Prepare()
{
	for (int i = 0; i < Count(); ++i)
		co_await _phases[i]->Prepare();
}

bool PhaseList::AreAll(MissionState state) const
{
	return std::ranges::all_of(_phases, [&](const auto& phase) { return phase->State() == state; });
}

bool PhaseList::IsAny(MissionState state) const
{
	return std::ranges::any_of(_phases, [&](const auto& phase) { return phase->State() == state; });
}

} // namespace rooftop
