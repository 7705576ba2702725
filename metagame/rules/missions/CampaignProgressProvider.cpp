/*
 * Makes a `CampaignProgress` over the game's own state, so changes made through it reach the game.
 */
#include "metagame/rules/missions/CampaignProgressProvider.h"

#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/state/GameState.h"

namespace rooftop {

CampaignProgress CampaignProgressProvider::Get() const
{
	return CampaignProgress(_storage.Get().CampaignProgress.Share());
}

} // namespace rooftop
