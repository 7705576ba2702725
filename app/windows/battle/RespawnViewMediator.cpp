#include "app/windows/battle/RespawnViewMediator.h"

#include "game/missions/MissionProviders.h"

namespace rooftop {

void RespawnViewMediator::OnShow()
{
	// A stage of the arena can't be played again.
	if (Window.OptionButtonType.Value() == RespawnButtonOption::Restart && _arena.CurrentMissionInfo())
		Window.OptionButtonType.Set(RespawnButtonOption::LeaveArena);
}

} // namespace rooftop
