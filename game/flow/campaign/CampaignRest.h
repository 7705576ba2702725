#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionDatabase;
class IGameStateStorage;
class ISideMissionProgressProvider;
class ISideMissionProvider;
class ISideMissionService;
class IWindowProvider;

// After some chapters the campaign rests: the player picks what he does, until he has earned enough experience. All of that is
// saved.
class CampaignRest
{
public:
	CampaignRest(IGameStateStorage& game, const ICampaignMissionDatabase& campaign, ISideMissionProgressProvider& progress,
		const ISideMissionProvider& available, ISideMissionService& missions, IWindowProvider& windows)
		: _game(game), _campaign(campaign), _progress(progress), _available(available), _missions(missions),
		  _windows(windows) {}

	bool IsOn() const;
	bool IsOver() const; // the player has earned enough, and the phone will ring

	void TryBegin(int completedLevel);
	void Earn(int experience); // counts only while it is on
	void End();                // the campaign goes on

	void Forget(); // forgets the mission that he has picked
	void Lose();   // after a lost mission he picks anew, though another login brings the same one again

	// Starts the mission that he has picked, or lets him pick anew if it can't be played here. False if the campaign goes on.
	Flow<bool> TryStartMission();

private:
	bool TryOffer();
	void Withdraw();

	IGameStateStorage& _game;
	const ICampaignMissionDatabase& _campaign;
	ISideMissionProgressProvider& _progress;
	const ISideMissionProvider& _available;
	ISideMissionService& _missions;
	IWindowProvider& _windows;
	bool _hasLost = false;
};

} // namespace rooftop
