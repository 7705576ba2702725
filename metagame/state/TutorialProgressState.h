/*
 * Remembers which tutorial events and which whole sequences were completed, as two separate lists
 * of ids.
 */
#pragma once

#include "base/ids/TutorialEventId.h"
#include "base/ids/TutorialSequenceId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct TutorialProgressState
{
	List<TutorialEventId> CompletedEvents = Empty;
	List<TutorialSequenceId> CompletedSequences = Empty;

	DESCRIBED(TutorialProgressState)
};

} // namespace rooftop
