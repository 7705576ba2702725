/*
 * Finds a calendar's saved state by id and wraps it, with configuration and clock, in a
 * DailyRewardSequence.
 */
#include "metagame/rules/dailyrewards/DailyRewardSequenceProvider.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DailyRewardSequenceSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

DailyRewardSequence DailyRewardSequenceProvider::Get(DailyRewardSequenceId dailyRewardSequenceId) const
{
	AssertUtils::NotEmpty(dailyRewardSequenceId, "dailyRewardSequenceId");
	// The state is shared, not copied, so a claim made through the returned object changes the
	// saved game's own record. A calendar without saved state throws below, even if it is
	// configured.
	for (const Owned<DailyRewardSequenceState>& sequence : _storage.Get().DailyRewardSequenceSet->DailyRewardSequences)
		if (sequence->DailyRewardSequenceId == dailyRewardSequenceId)
			return DailyRewardSequence(sequence.Share(), _configuration, _clock);
	throw InvalidOperationException(Format("Can't get daily rewards for {0}", dailyRewardSequenceId));
}

} // namespace rooftop
