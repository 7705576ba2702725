/*
 * Declares the tutorial service over the saved progress. The storage holds the lists, and the
 * signals tell others that a new event was added.
 */
#pragma once

#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/player/ITutorialService.h"

namespace rooftop {

class IGameStateStorage;
struct TutorialProgressState;

class TutorialService final : public ITutorialService
{
public:
	TutorialService(IGameStateStorage& storage, ISignalObserver& signals) : _storage(storage), _signals(signals) {}

	const List<TutorialSequenceId>& GetCompletedSequences() const override;
	void CompleteSequence(TutorialSequenceId tutorialSequenceId) override;
	bool IsSequenceCompleted(TutorialSequenceId tutorialSequenceId) const override;
	bool HasEvent(TutorialEventId tutorialEventId) const override;
	void AddEvent(TutorialEventId tutorialEventId) override;

private:
	// Fetches the record anew on each call. It can be changed through this const method, which the
	// queries and the changes share.
	TutorialProgressState& Progress() const;

	IGameStateStorage& _storage;
	ISignalObserver& _signals;
};

} // namespace rooftop
