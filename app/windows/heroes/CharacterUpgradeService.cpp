/*
 * Unlocks the next hero and tells listeners how it went: success is raised before the hero is
 * claimed as content, and an attempt that TryTo reports as failed is told with the code
 * Unexpected.
 */
#include "app/windows/heroes/CharacterUpgradeService.h"

#include "game/core/TryTo.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"

namespace rooftop {

void CharacterUpgradeService::UnlockNextCharacter()
{
	// Declared outside the attempt so that the failure message can name the hero. It stays a
	// default id if finding him is what failed.
	CharacterId hero;
	const bool isUnlocked = TryTo("unlock the next hero", [&] {
		// Read before the unlock, after which the next hero may be another one.
		hero = _unlocks.Get().NextCharacter();
		_heroes.UnlockNext();
		OnNextCharacterUnlocked.Raise({hero, UpgradeState::Success});
		_claims.ClaimContent({std::make_shared<CharacterContent>(hero, 1)});
	});
	if (!isUnlocked)
		OnNextCharacterUnlocked.Tell({hero, UpgradeState::Failed, UpgradeFailCode::Unexpected});
}

} // namespace rooftop
