/*
 * Gathers the callbacks of all who wait for the fade and calls them together once the window
 * reports back.
 */
#include "app/windows/popups/FadePopupViewMediator.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

void FadePopupViewMediator::Initialize()
{
	Window.IsLoadingSpriteEnabled.Set(_features.Get().IsLoadingSpriteEnabled);
}

void FadePopupViewMediator::Answer(const CompleteAction& done)
{
	if (done)
		_waiting.push_back(done);
	Window.Show.Execute([this] {
		// The list is emptied before the calls, so a callback may ask again and none runs twice.
		for (const CompleteAction& next : std::exchange(_waiting, {}))
			next();
	});
}

} // namespace rooftop
