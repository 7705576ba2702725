#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class IGameStateStorage;
class ISideMissionProgressProvider;
class ISideMissionProvider;
class ISideMissionService;
class IWindowProvider;

// While the campaign rests, the player picks what he does.
class SideMissionChoice
{
public:
	SideMissionChoice(IGameStateStorage& game, ISideMissionProgressProvider& progress, const ISideMissionProvider& available,
		ISideMissionService& missions, IWindowProvider& windows)
		: _game(game), _progress(progress), _available(available), _missions(missions), _windows(windows) {}

	bool IsOn() const;
	void End();    // the campaign goes on
	void Forget(); // what he has picked

	// Shows him what there is. If that is nothing, this ends, and the answer is false.
	bool TryOffer();
	void Withdraw();

	// With what he has picked; if that can't be played here, he picks anew. False if it is the campaign's turn.
	Flow<bool> TryStartMission();

private:
	IGameStateStorage& _game;
	ISideMissionProgressProvider& _progress;
	const ISideMissionProvider& _available;
	ISideMissionService& _missions;
	IWindowProvider& _windows;
};

} // namespace rooftop
