/*
 * Plays the phase as a flow and completes it afterwards.
 */
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

void FunctionPhase::OnEnter() { Run(PlayToTheEnd()); }

Flow<> FunctionPhase::PlayToTheEnd()
{
	co_await Play();
	CompletePhase();
}

} // namespace rooftop
