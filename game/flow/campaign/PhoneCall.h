#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICutsceneManager;
class IPlayerProvider;
class IUINavigator;
class IViewNavigationTrackingService;
class IWindowProvider;
struct LayersConfig;

// Somebody needs the hero: the campaign goes on.
class PhoneCall
{
public:
	PhoneCall(IViewNavigationTrackingService& shown, IUINavigator& navigator, IWindowProvider& windows,
		ICutsceneManager& cutscenes, const IPlayerProvider& players, const LayersConfig& layers)
		: _shown(shown), _navigator(navigator), _windows(windows), _cutscenes(cutscenes), _players(players),
		  _layers(layers) {}

	Flow<> Play(); // once the player is on the battle screen

private:
	void PutPlayerOnGround();

	IViewNavigationTrackingService& _shown;
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	ICutsceneManager& _cutscenes;
	const IPlayerProvider& _players;
	const LayersConfig& _layers;
};

} // namespace rooftop
