/*
 * Turns watched ads into hero parts, and enough parts into the hero. Apply grants a share of the
 * parts needed and sets the hero's timer, which TimeToNextAd reads. CanUnlock and Unlock build
 * their price in the same way, so the check and the payment agree. The timers live in the saved
 * game state, and TimerOf adds one when it is first asked for, so even TimeToNextAd may change and
 * save the state.
 */
#include "app/windows/heroes/CharacterUnlockBoost.h"

#include "base/maths/Maths.h"
#include "base/time/DateTime.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/ads/ISkillScreenAdsConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/info/ICharacterUnlockItemInfo.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/TimerSetState.h"

#include <algorithm>

namespace rooftop {

namespace {

// The price is a single resource: the full number of parts that this hero needs, whatever the
// player has already.
ResourcePrice PriceOf(const ICharacterUnlockItemInfo& unlock)
{
	List<Owned<IResource>> parts = Empty;
	parts.Add(Make<CharacterParts>(unlock.CharacterId, unlock.CharacterPartsRequired));
	return ResourcePrice(std::move(parts));
}

} // namespace

const ICharacterUnlockItemInfo& CharacterUnlockBoost::InfoOf(const CharacterId& hero) const { return _unlocks.Get(hero); }

int CharacterUnlockBoost::PartsOf(const CharacterId& hero) const
{
	return _inventory.GetCharacterParts(hero).Amount.Value();
}

Duration CharacterUnlockBoost::TimeToNextAd(const CharacterId& hero)
{
	// Drops below zero once the time has passed, and isn't cut off there.
	return TimerOf(hero).AdRefreshTime - DateTime::Now();
}

void CharacterUnlockBoost::Apply(const CharacterId& hero)
{
	const ICharacterUnlockItemInfo& unlock = _unlocks.Get(hero);
	// BoostPercent is used as a fraction: 0.2 of 40 parts gives 8. The result is rounded, so a
	// very small share can come to 0.
	const int parts = RoundToInt(unlock.BoostPercent * unlock.CharacterPartsRequired);
	// Stored as a point in time, not as a countdown, so nothing has to tick for the wait to pass.
	TimerOf(hero).AdRefreshTime = DateTime::Now() + Duration::FromMinutes(_ads.CooldownMinutes());
	_heroes.ApplyUnlockBoost(CharacterParts(hero, parts));
	// Saved after both changes, so that the new wait and the parts are stored together.
	_storage.Save();
}

bool CharacterUnlockBoost::CanUnlock(const CharacterId& hero) const
{
	return _heroes.CanUnlock(PriceOf(_unlocks.Get(hero)));
}

void CharacterUnlockBoost::Unlock(const CharacterId& hero)
{
	// The hero is paid for and unlocked before he is handed to the claim controller, which gets
	// him as content.
	_heroes.Unlock(hero, PriceOf(_unlocks.Get(hero)));
	_claims.ClaimContent({std::make_shared<CharacterContent>(hero, 1)});
}

CharacterUnlockTimerState& CharacterUnlockBoost::TimerOf(const CharacterId& hero)
{
	// A reference into the game state, so a timer added below becomes part of what is saved.
	List<Owned<CharacterUnlockTimerState>>& timers = _storage.Get().TimerSetState->CharacterUnlockTimers;
	const auto found =
		std::ranges::find_if(timers, [&](const auto& timer) { return timer->CharacterId == hero; });
	if (found != timers.end())
		return **found;
	// Refers to the timer object itself, so Apply can write the new time straight into the state.
	CharacterUnlockTimerState& added = *timers.Add(Make<CharacterUnlockTimerState>(hero));
	_storage.Save();
	return added;
}

} // namespace rooftop
