/*
 * Builds a PortalMissionProgress on each call, over the state that the storage holds, so changes
 * through it are there to be saved.
 */
#include "metagame/rules/missions/PortalMissionProgressProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/PortalMissionProgress.h"
#include "metagame/state/GameState.h"

namespace rooftop {

PortalMissionProgress PortalMissionProgressProvider::Get() const
{
	return PortalMissionProgress(_storage.Get().PortalMissionProgress.Share(), _configuration);
}

} // namespace rooftop
