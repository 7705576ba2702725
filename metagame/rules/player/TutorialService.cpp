/*
 * Records completed tutorials and one-time events in the saved tutorial progress. Both are lists
 * kept free of duplicates by a check before each addition, and the check also asserts that the id
 * is not empty. A new event is announced by a signal too, a completed sequence is not.
 */
#include "metagame/rules/player/TutorialService.h"

#include "base/AssertUtils.h"
#include "base/events/SignalBus.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/state/GameState.h"
#include "metagame/state/TutorialProgressState.h"

#include <algorithm>

namespace rooftop {

const List<TutorialSequenceId>& TutorialService::GetCompletedSequences() const
{
	return Progress().CompletedSequences;
}

void TutorialService::CompleteSequence(TutorialSequenceId tutorialSequenceId)
{
	// A repeated completion adds nothing, so the sequence keeps its first place in the order.
	if (!IsSequenceCompleted(tutorialSequenceId))
		Progress().CompletedSequences.Add(tutorialSequenceId);
	_storage.Save();
}

bool TutorialService::IsSequenceCompleted(TutorialSequenceId tutorialSequenceId) const
{
	AssertUtils::NotEmpty(tutorialSequenceId, "tutorialSequenceId");
	return std::ranges::count(Progress().CompletedSequences, tutorialSequenceId) > 0;
}

bool TutorialService::HasEvent(TutorialEventId tutorialEventId) const
{
	AssertUtils::NotEmpty(tutorialEventId, "tutorialEventId");
	return std::ranges::count(Progress().CompletedEvents, tutorialEventId) > 0;
}

void TutorialService::AddEvent(TutorialEventId tutorialEventId)
{
	// An event that is already known ends here, with neither a signal nor a save.
	if (HasEvent(tutorialEventId))
		return;
	Progress().CompletedEvents.Add(tutorialEventId);
	// Fired once the event is in the list, so that a listener which asks HasEvent gets true.
	_signals.Fire(TutorialForceUpdateSignal());
	_storage.Save();
}

TutorialProgressState& TutorialService::Progress() const
{
	return *_storage.Get().TutorialProgress;
}

} // namespace rooftop
