/*
 * Loads scenes one after another in a single flow. A request made during a load only replaces the
 * wanted scene, so the latest one wins.
 */
#include "game/flow/scenes/SceneLoadService.h"

#include "base/events/SignalBus.h"
#include "game/flow/IEnvironmentCleanupService.h"
#include "game/flow/SceneLoader.h"
#include "game/flow/scenes/CoverScreen.h"
#include "game/signals/NotificationSignals.h"

namespace rooftop {

void SceneLoadService::Load(const SceneId& sceneId)
{
	_wanted = sceneId;
	_signals.Tell(HideNotificationsSignal{});
	if (!IsSceneLoading())
		_loading = _flows.Start(LoadWhatIsWanted());
}

Flow<> SceneLoadService::LoadWhatIsWanted()
{
	co_await CoverScreen(_navigator);
	while (!_wanted.IsMissing())
	{
		co_await _cleanup.PrepareForNewScene();
		// Emptied before the load starts, so a request made meanwhile survives and brings another
		// round.
		co_await _loader.Load(std::exchange(_wanted, SceneId()), true);
	}
}

} // namespace rooftop
