#include "app/windows/popups/FadePopupViewMediator.h"

#include "game/flow/IPauseService.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/routines/WatchEachFrame.h"

namespace rooftop {

void FadePopupViewMediator::Initialize()
{
	Window.IsLoadingSpriteEnabled.Set(_features.Get().IsLoadingSpriteEnabled);
}

// Missions end and scenes load in the game's time: no window below may stop that, whenever it comes.
void FadePopupViewMediator::OnShow()
{
	_pause.ReleaseAll();
	WhileShown(EachFrame().Subscribe([this] { _pause.ReleaseAll(); }));
}

void FadePopupViewMediator::Answer(const CompleteAction& done)
{
	if (done)
		_waiting.push_back(done);
	Window.Show.Execute([this] {
		for (const CompleteAction& next : std::exchange(_waiting, {}))
			next();
	});
}

} // namespace rooftop
