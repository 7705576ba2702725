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
	void Offer();
	void Forget(); // what he has picked

	// With what he has picked; if that can't be played here, he picks anew.
	Flow<> StartMission();

private:
	IGameStateStorage& _game;
	ISideMissionProgressProvider& _progress;
	const ISideMissionProvider& _available;
	ISideMissionService& _missions;
	IWindowProvider& _windows;
};

} // namespace rooftop
