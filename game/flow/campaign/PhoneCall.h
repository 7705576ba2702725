#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICutsceneManager;
class IPlayerProvider;
class IUINavigator;
class IViewNavigationTrackingService;
class IWindowProvider;

// Somebody needs the hero: the campaign goes on.
class PhoneCall
{
public:
	PhoneCall(IViewNavigationTrackingService& shown, IUINavigator& navigator, IWindowProvider& windows,
		ICutsceneManager& cutscenes, const IPlayerProvider& players)
		: _shown(shown), _navigator(navigator), _windows(windows), _cutscenes(cutscenes), _players(players) {}

	Flow<> Play(); // once the player is on the battle screen

private:
	IViewNavigationTrackingService& _shown;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	ICutsceneManager& _cutscenes;
	const IPlayerProvider& _players;
};

} // namespace rooftop
