/*
 * Adds up frame times and falls back to zero on a frame that isn't free, so two halves with a
 * window between them don't count together.
 */
#include "game/flow/UntilFree.h"

#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

Flow<> UntilFree(IFreePlayStatusProvider& freePlay, IViewNavigationTrackingService& shown, float seconds)
{
	for (float free = 0; free < seconds; free += FrameTime())
	{
		co_await NextUpdate();
		if (!freePlay.IsFreePlay().Value() || !shown.IsCurrentViewBattleScreen())
			free = 0;
	}
}

} // namespace rooftop
