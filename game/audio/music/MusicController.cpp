/*
 * Wires two events at the start: a scene load stops all sounds, and a change of the current window
 * sets the mix authored for it.
 */
#include "game/audio/music/MusicController.h"

#include "base/events/SignalBus.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/ISoundsManager.h"
#include "game/audio/MainThemesSettings.h"
#include "game/signals/GameFlowSignals.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

void MusicController::Initialize()
{
	_sceneLoadStarted = _game.Subscribe<SceneLoadStartedSignal>([this] { _sounds.StopAll(); });
	// A window without a mix of its own keeps the one that was set before it.
	_viewChanged = _windows.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string&) {
		if (const auto mix = _settings.FindMixerSnapshotForScreen(now))
			_music.SetMixerSnapshot(*mix);
	});
}

} // namespace rooftop
