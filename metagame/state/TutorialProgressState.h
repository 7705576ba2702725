#pragma once

#include "base/Describe.h"
#include "base/ids/TutorialEventId.h"
#include "base/ids/TutorialSequenceId.h"

namespace rooftop {

struct TutorialProgressState
{
	List<TutorialEventId> CompletedEvents = Empty;
	List<TutorialSequenceId> CompletedSequences = Empty;

	DESCRIBED(TutorialProgressState)
};

} // namespace rooftop
