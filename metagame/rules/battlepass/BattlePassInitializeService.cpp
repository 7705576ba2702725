/*
 * Brings the saved battle pass in line with the configuration, tracks and counters by separate
 * calls.
 */
#include "metagame/rules/battlepass/BattlePassInitializeService.h"

#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/game/AddMissing.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void BattlePassInitializeService::RefreshBattlePass()
{
	// Needs BattlePassState to exist already. Without this step GetSequence would throw for a
	// configured track that is new to the saved game.
	AddMissing(_storage.Get().BattlePassState->BattlePassSequences, &BattlePassSequenceState::BattlePassSequenceId,
		_configuration.GetAllSequenceIds());
	_storage.Save();
}

void BattlePassInitializeService::RefreshProgressionCounters()
{
	// The pass is a temporary, but it works on the stored state, so Save has its changes.
	_pass.Get().RefreshCounters();
	_storage.Save();
}

} // namespace rooftop
