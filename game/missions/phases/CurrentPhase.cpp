/*
 * Holds one entered phase with a subscription to its end, and cuts that subscription before the
 * phase exits.
 */
#include "game/missions/phases/CurrentPhase.h"

#include "game/missions/IPhase.h"

namespace rooftop {

void CurrentPhase::Enter(IPhase& phase, std::function<void()> whenItEnded)
{
	Leave();
	_phase = &phase;
	_end = phase.OnComplete.Subscribe([this, whenItEnded = std::move(whenItEnded)] {
		Leave();
		whenItEnded();
	});
	// Comes last, since the phase may end inside this call.
	phase.Enter();
}

void CurrentPhase::Leave()
{
	_end.End();
	if (IPhase* phase = std::exchange(_phase, nullptr))
		phase->Exit();
}

void CurrentPhase::Forget()
{
	_end.End();
	_phase = nullptr;
}

} // namespace rooftop
