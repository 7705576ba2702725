#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class CampaignRest;
class IArenaConfiguration;
class ICameraManager;
class ICampaignMissionService;
class IHeroesSquadService;
class IPlayerFactory;
class IPlayerRepositioningService;
class ISceneLoadService;
class ISceneService;
class IUINavigator;
class IViewNavigationTrackingService;
class SignalBus;

// Brings the player into the mission that comes next: that of his campaign level or, while the campaign rests, one that he
// chooses.
class NextMission
{
public:
	NextMission(IPlayerFactory& players, IHeroesSquadService& squad, SignalBus& signals, IUINavigator& navigator,
		IViewNavigationTrackingService& shown, CampaignRest& rest, ICampaignMissionService& campaign,
		IPlayerRepositioningService& places, const ISceneService& scenes, ISceneLoadService& loads,
		const IArenaConfiguration& arenas, ICameraManager& cameras)
		: _players(players), _squad(squad), _signals(signals), _navigator(navigator), _shown(shown),
		  _rest(rest), _campaign(campaign), _places(places), _scenes(scenes), _loads(loads), _arenas(arenas),
		  _cameras(cameras) {}

	// Whether the player is in the scene of that mission, or in an arena. While a scene loads he is still in the last one.
	bool IsHere() const;
	bool IsInArena() const;

	// Starts the mission with a fresh hero. In the end the battle screen shows.
	Flow<> PreparePlayerAndMission();

	// Starts the mission with the hero as he is. If it begins far away, the screen is dark until he is there. If it is played in
	// another scene, that loads, and the mission begins there.
	Flow<> GoOn();

	// Between two missions it may be time for an arena, whose scene loads then.
	bool TryEnterArena();

private:
	Flow<> StartMission();
	Flow<> StartHere();

	IPlayerFactory& _players;
	IHeroesSquadService& _squad;
	SignalBus& _signals;
	IUINavigator& _navigator;
	IViewNavigationTrackingService& _shown;
	CampaignRest& _rest;
	ICampaignMissionService& _campaign;
	IPlayerRepositioningService& _places;
	const ISceneService& _scenes;
	ISceneLoadService& _loads;
	const IArenaConfiguration& _arenas;
	ICameraManager& _cameras;
};

} // namespace rooftop
