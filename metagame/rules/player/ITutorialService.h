#pragma once

#include "base/ids/TutorialEventId.h"
#include "base/ids/TutorialSequenceId.h"
#include "base/records/List.h"

namespace rooftop {

// Which tutorials are done and what has happened once.
class ITutorialService
{
public:
	virtual ~ITutorialService() = default;

	virtual const List<TutorialSequenceId>& GetCompletedSequences() const = 0; // in the order of completion
	virtual void CompleteSequence(TutorialSequenceId tutorialSequenceId) = 0;
	virtual bool IsSequenceCompleted(TutorialSequenceId tutorialSequenceId) const = 0;
	virtual bool HasEvent(TutorialEventId tutorialEventId) const = 0;
	virtual void AddEvent(TutorialEventId tutorialEventId) = 0;
};

} // namespace rooftop
