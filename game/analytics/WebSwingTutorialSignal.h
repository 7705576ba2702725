/*
 * Pairs a tutorial state with a signal type; a fresh signal says Start.
 */
#pragma once

namespace rooftop {

enum class TutorialState
{
	Start = 0,
	Complete = 1,
	ShowHold = 2,
	CompleteHold = 3,
	ShowRelease = 4,
	CompleteRelease = 5,
};

struct WebSwingTutorialSignal
{
	TutorialState State = TutorialState::Start;
};

} // namespace rooftop
