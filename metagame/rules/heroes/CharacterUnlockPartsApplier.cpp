/*
 * Gives the player the parts that the current campaign progress earns for the next hero, by asking
 * the unlock rules for the amount and wrapping it as content.
 */
#include "metagame/rules/heroes/CharacterUnlockPartsApplier.h"

#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

void CharacterUnlockPartsApplier::ApplyUnlockParts()
{
	// Null means that no hero is left to unlock. An amount of 0 isn't null and is still passed on.
	if (Owned<CharacterParts> parts = GetCurrentCharacterParts())
		_contents.TryApplyContent(std::make_shared<ResourceContent>(std::move(parts)));
}

Owned<CharacterParts> CharacterUnlockPartsApplier::GetCurrentCharacterParts() const
{
	return _unlocks.Get().GetCampaignReward(_campaign.Get().LevelsCompleted());
}

} // namespace rooftop
