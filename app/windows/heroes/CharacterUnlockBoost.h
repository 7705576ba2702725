#pragma once

#include "base/time/Duration.h"

namespace rooftop {

class ICharacterService;
class ICharacterUnlockProvider;
class IContentClaimController;
class IGameStateStorage;
class IInventoryService;
class ISkillScreenAdsConfiguration;
struct CharacterId;
struct CharacterUnlockTimerState;
struct ICharacterUnlockItemInfo;

// Watched ads bring parts of a hero whom the player is collecting. Between two of them he waits, also while the game is
// closed.
class CharacterUnlockBoost
{
public:
	CharacterUnlockBoost(IGameStateStorage& storage, const ISkillScreenAdsConfiguration& ads,
		const ICharacterUnlockProvider& unlocks, ICharacterService& heroes, const IInventoryService& inventory,
		IContentClaimController& claims)
		: _storage(storage), _ads(ads), _unlocks(unlocks), _heroes(heroes), _inventory(inventory), _claims(claims) {}

	const ICharacterUnlockItemInfo& InfoOf(const CharacterId& hero) const;

	int PartsOf(const CharacterId& hero) const;
	Duration TimeToNextAd(const CharacterId& hero); // nothing or less: there may be one now

	void Apply(const CharacterId& hero);     // for a watched ad
	bool CanUnlock(const CharacterId& hero) const;
	void Unlock(const CharacterId& hero);    // for his parts, and shows him

private:
	CharacterUnlockTimerState& TimerOf(const CharacterId& hero);

	IGameStateStorage& _storage;
	const ISkillScreenAdsConfiguration& _ads;
	const ICharacterUnlockProvider& _unlocks;
	ICharacterService& _heroes;
	const IInventoryService& _inventory;
	IContentClaimController& _claims;
};

} // namespace rooftop
