/*
 * Connects scene loads and window changes with the sounds and the music. It does nothing until
 * Initialize has subscribed to both.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class IMusicManager;
class ISoundsManager;
class IViewNavigationTrackingService;
class SignalBus;
struct MainThemesSettings;

// Each window may sound different, and no sound outlives its scene.
class MusicController final : public IInitialize
{
public:
	MusicController(SignalBus& game, const MainThemesSettings& settings, IViewNavigationTrackingService& windows,
		IMusicManager& music, ISoundsManager& sounds)
		: _game(game), _settings(settings), _windows(windows), _music(music), _sounds(sounds) {}

	void Initialize() override;

private:
	// These are references, so what they refer to must live longer than the controller.
	SignalBus& _game;
	const MainThemesSettings& _settings;
	IViewNavigationTrackingService& _windows;
	IMusicManager& _music;
	ISoundsManager& _sounds;
	// The callbacks use this controller, so their subscriptions are kept here with it.
	Subscription _sceneLoadStarted;
	Subscription _viewChanged;
};

} // namespace rooftop
