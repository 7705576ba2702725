/*
 * Declares the service that unlocks whichever hero comes next, so the caller names none and learns
 * the result from the OnNextCharacterUnlocked event.
 */
#pragma once

#include "game/interactions/ICharacterUpgradeService.h"

namespace rooftop {

class ICharacterService;
class ICharacterUnlockProvider;
class IContentClaimController;

class CharacterUpgradeService final : public ICharacterUpgradeService
{
public:
	// Only stores the references, which must outlive the service.
	CharacterUpgradeService(const ICharacterUnlockProvider& unlocks, ICharacterService& heroes,
		IContentClaimController& claims)
		: _unlocks(unlocks), _heroes(heroes), _claims(claims) {}

	void UnlockNextCharacter() override;

private:
	const ICharacterUnlockProvider& _unlocks;
	ICharacterService& _heroes;
	IContentClaimController& _claims;
};

} // namespace rooftop
