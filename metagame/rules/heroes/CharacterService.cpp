/*
 * Lets the player choose, unlock and try out heroes. An operation takes the hero set or wallet
 * from the stored game and works on it directly. Unlocking goes from the next hero in line to its
 * price in parts, then to the payment, and ends with the hero given as content. Selecting,
 * boosting and removing temporary heroes ask the storage for a save themselves.
 */
#include "metagame/rules/heroes/CharacterService.h"

#include "base/Errors.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/game/Game.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/CharacterSet.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterSetFactory.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/IPriceModel.h"
#include "metagame/rules/wallet/IResourceModel.h"
#include "metagame/state/GameState.h"

namespace rooftop {

namespace {

// The price is made up of the required parts alone. It is worked out from the unlock at hand, so
// `CanUnlockNext` and `UnlockNext` reckon with the same amount.
ResourcePrice PriceOfNext(const CharacterUnlock& unlock)
{
	List<Owned<IResource>> parts;
	parts.Add(unlock.GetCharacterPartsRequired());
	return ResourcePrice(std::move(parts));
}

} // namespace

bool CharacterService::CanSelect(CharacterId characterId) const
{
	return Heroes().CanSelectCharacter(characterId);
}

void CharacterService::Select(CharacterId characterId)
{
	Heroes().SelectCharacter(characterId);
	_storage.Save();
}

std::shared_ptr<Character> CharacterService::GetSelected() const { return Heroes().SelectedCharacter(); }

bool CharacterService::CanUnlockNext() const
{
	CharacterUnlock unlock = _unlocks.Get();
	// The order of the two checks matters: the price is asked for only if there is a next hero to
	// have one.
	return unlock.HasNextCharacter() && CanUnlock(PriceOfNext(unlock));
}

bool CharacterService::CanUnlock(const IPrice& unlockPrice) const
{
	// The temporary `Game` lives until the end of the full expression, so the reference to its
	// inventory holds for the call. It must not be kept in a variable.
	return _prices.CanPayPrice(Game(_storage.Get()).Inventory(), unlockPrice);
}

void CharacterService::UnlockNext()
{
	CharacterUnlock unlock = _unlocks.Get();
	if (!unlock.HasNextCharacter())
		throw InvalidOperationException("No characters for unlock");
	// Hero and price are both taken from one `unlock`, before the payment changes the wallet.
	Unlock(unlock.NextCharacter(), PriceOfNext(unlock));
}

void CharacterService::Unlock(CharacterId characterId, const IPrice& unlockPrice)
{
	_configuration.GetDefaultSkin(characterId); // there must be such a hero before anything is paid
	// A hero that the player has for good costs nothing here. One that is only temporary is still
	// paid for, since this is what makes it permanent.
	if (!Heroes().HasNotTemporaryCharacter(characterId))
		_prices.PayPrice(Game(_storage.Get()).Inventory(), unlockPrice);
	// Reached with or without a payment. The 1 is the level, so a hero that is new begins as an
	// obtained one.
	_contents.TryApplyContent(std::make_shared<CharacterContent>(characterId, 1));
}

void CharacterService::ApplyUnlockBoost(const CharacterParts& characterParts)
{
	// The parts go into the wallet, from which `UnlockNext` pays; no hero is unlocked by this.
	_resources.AddResource(Game(_storage.Get()).Inventory(), characterParts);
	_storage.Save();
}

bool CharacterService::IsTemporaryCharacter(CharacterId characterId) const
{
	return Heroes().IsTemporaryCharacter(characterId);
}

void CharacterService::RemoveAllTemporary()
{
	Heroes().RemoveAllTemporaryCharacters();
	// Asked for even if there was nothing to remove.
	_storage.Save();
}

CharacterSet CharacterService::Heroes() const
{
	return _characterSets.Create(_storage.Get().CharacterSet.Share());
}

} // namespace rooftop
