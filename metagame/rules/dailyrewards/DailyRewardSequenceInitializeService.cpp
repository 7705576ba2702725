/*
 * Brings the saved calendars up to the configuration, matching them by id.
 */
#include "metagame/rules/dailyrewards/DailyRewardSequenceInitializeService.h"

#include "metagame/config/dailyrewards/IDailyRewardSequenceConfiguration.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DailyRewardSequenceSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void DailyRewardSequenceInitializeService::RefreshDailyRewards()
{
	AddMissing(_storage.Get().DailyRewardSequenceSet->DailyRewardSequences,
		&DailyRewardSequenceState::DailyRewardSequenceId, _configuration.GetAllDailyRewardIds());
	// Saved on every call, whether or not a calendar was added, so the method needn't know what
	// AddMissing did.
	_storage.Save();
}

} // namespace rooftop
