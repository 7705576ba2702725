#include "app/windows/RespawnViewMediator.h"

#include "base/container/TypeKey.h"
#include "game/flow/IPauseService.h"
#include "game/missions/MissionProviders.h"

namespace rooftop {

void RespawnViewMediator::OnShow()
{
	// A stage of the arena can't be played again.
	if (Window.OptionButtonType.Value() == RespawnButtonOption::Restart && _arena.CurrentMissionInfo())
		Window.OptionButtonType.Set(RespawnButtonOption::LeaveArena);
	_pause.RequestPause(KeyOf<RespawnViewMediator>);
}

void RespawnViewMediator::OnHide() { _pause.ReleasePauseRequest(KeyOf<RespawnViewMediator>); }

} // namespace rooftop
