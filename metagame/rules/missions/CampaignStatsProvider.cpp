/*
 * Reads and raises the session's level counter, which lives in the game state and not in this
 * class.
 */
#include "metagame/rules/missions/CampaignStatsProvider.h"

#include "base/maths/Saturate.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CampaignStatsState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

int CampaignStatsProvider::GetLevelInSession() const { return _storage.Get().CampaignStats->LevelInSession; }

void CampaignStatsProvider::IncrementLevelInSession()
{
	CountUp(_storage.Get().CampaignStats->LevelInSession);
	// Follows the count, so that what is saved includes the new value.
	_storage.Save();
}

} // namespace rooftop
