/*
 * Builds a new BattlePass on each call around the state in the storage, so passes from separate
 * calls share progress while the storage holds the same state object.
 */
#include "metagame/rules/battlepass/BattlePassProvider.h"

#include "base/Errors.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

BattlePass BattlePassProvider::Get() const
{
	std::shared_ptr<BattlePassState> state = _storage.Get().BattlePassState.Share();
	if (!state)
		throw InvalidOperationException("Can't get battle pass");
	return BattlePass(std::move(state), _configuration, _campaign, _counters, _signals);
}

} // namespace rooftop
