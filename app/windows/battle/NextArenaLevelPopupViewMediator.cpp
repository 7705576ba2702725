/*
 * Colours the arena's notice and counts down to its next mission.
 */
#include "app/windows/battle/NextArenaLevelPopupViewMediator.h"

#include "engine/flow/Waits.h"
#include "metagame/info/IArenaViewInfo.h"

namespace rooftop {

Flow<> NextArenaLevelPopupViewMediator::Run(ArenaSet arena)
{
	Window.ArenaColor.Set(arena.ViewInfo().MainColor);
	Window.BackgroundColor.Set(arena.ViewInfo().BackgroundColor);
	// Zero is shown too: from 3, the numbers 3, 2 and 1 stay a second each and 0 a tenth.
	for (int seconds = arena.NextMissionCooldown().Seconds(); seconds >= 0; --seconds) // never minutes
	{
		Window.NextLevelCountText.Set(seconds);
		const float duration = seconds > 0 ? 1.0f : 0.1f;
		co_await Seconds(duration);
	}
	Window.HideTimer.Execute();
}

} // namespace rooftop
