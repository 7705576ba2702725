#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICutsceneManager;
class IFreePlayStatusProvider;
class IPlayerProvider;
class IUINavigator;
class IViewNavigationTrackingService;
class IWindowProvider;

// Somebody needs the hero: the campaign goes on.
class PhoneCall
{
public:
	PhoneCall(IViewNavigationTrackingService& shown, IUINavigator& navigator, IWindowProvider& windows,
		ICutsceneManager& cutscenes, const IPlayerProvider& players, const IFreePlayStatusProvider& freePlay)
		: _shown(shown), _navigator(navigator), _windows(windows), _cutscenes(cutscenes), _players(players),
		  _freePlay(freePlay) {}

	Flow<> WaitUntilFree(); // until the player has roamed the city for some seconds
	Flow<> Play();          // once the player is on the battle screen

private:
	IViewNavigationTrackingService& _shown;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	ICutsceneManager& _cutscenes;
	const IPlayerProvider& _players;
	const IFreePlayStatusProvider& _freePlay;
};

} // namespace rooftop
