#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService;
class IGameStateStorage;
class IHeroesSquadService;
class IPlayerFactory;
class IPlayerRepositioningService;
class ISceneLoadService;
class ISceneService;
class ISideMissionDatabase;
class ISideMissionProgressProvider;
class ISideMissionService;
class IUINavigator;
class IViewNavigationTrackingService;
class IWindowProvider;
class SignalBus;

// Brings the player into the mission that comes next: that of his campaign level or, while the campaign rests, one that he
// chooses.
class NextMission
{
public:
	NextMission(IPlayerFactory& players, IHeroesSquadService& squad, SignalBus& signals, IUINavigator& navigator,
		IWindowProvider& windows, IViewNavigationTrackingService& shown, IGameStateStorage& game,
		ISideMissionProgressProvider& sideProgress, const ISideMissionDatabase& sideDatabase, ISideMissionService& sideMissions,
		ICampaignMissionService& campaign, IPlayerRepositioningService& places, const ISceneService& scenes,
		ISceneLoadService& loads)
		: _players(players), _squad(squad), _signals(signals), _navigator(navigator), _windows(windows), _shown(shown),
		  _game(game), _sideProgress(sideProgress), _sideDatabase(sideDatabase), _sideMissions(sideMissions),
		  _campaign(campaign), _places(places), _scenes(scenes), _loads(loads) {}

	// With a fresh hero. In the end the battle screen shows.
	Flow<> PreparePlayerAndMission();

	// With the hero as he is, unless it is played in another scene: then that one loads, and the mission begins there.
	Flow<> GoOn();

	// The player picks one, which begins it.
	void OfferSideMissions();

private:
	Flow<> StartMission(bool moveToClosestMissionPoint);

	IPlayerFactory& _players;
	IHeroesSquadService& _squad;
	SignalBus& _signals;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	IViewNavigationTrackingService& _shown;
	IGameStateStorage& _game;
	ISideMissionProgressProvider& _sideProgress;
	const ISideMissionDatabase& _sideDatabase;
	ISideMissionService& _sideMissions;
	ICampaignMissionService& _campaign;
	IPlayerRepositioningService& _places;
	const ISceneService& _scenes;
	ISceneLoadService& _loads;
};

} // namespace rooftop
