#include "game/audio/music/MusicController.h"

#include "base/events/SignalBus.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/ISoundsManager.h"
#include "game/audio/MainThemesSettings.h"
#include "game/signals/GameFlowSignals.h"
#include "studio/time/TimeScaleService.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

void MusicController::Initialize()
{
	_sceneLoadStarted = _game.Subscribe<SceneLoadStartedSignal>([this] { _sounds.StopAll(); });
	_viewChanged = _windows.CurrentViewChanged.Subscribe([this] { Mix(); });
	_pauseChanged = TimeScaleService::Current().IsPaused().Subscribe([this] { Mix(); });
}

// Windows without a mix of their own leave it as it is, unless the game stands still for them.
void MusicController::Mix()
{
	const bool isPaused = TimeScaleService::Current().IsPaused().Value();
	const bool wasPaused = std::exchange(_wasPaused, isPaused);
	std::optional<MixerSnapshotType> mix = _settings.FindMixerSnapshotForScreen(_windows.CurrentViewName());
	if (isPaused && mix.value_or(MixerSnapshotType::Default) == MixerSnapshotType::Default)
		mix = MixerSnapshotType::Pause;
	else if (wasPaused && !isPaused && !mix)
		mix = MixerSnapshotType::Default;
	if (mix)
		_music.SetMixerSnapshot(*mix);
}

} // namespace rooftop
