/*
 * Lets the player select and buy skins. Both actions repeat their own check and throw before
 * anything is changed. A selection is saved and then announced, while a purchase is reported, paid
 * and handed to the content service as content. Sets and unlockers are fetched from their
 * providers for each use.
 */
#include "metagame/rules/skins/CharacterSkinService.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/Game.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlocker.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IPriceModel.h"

namespace rooftop {

bool CharacterSkinService::CanSelectSkin(CharacterSkinId characterSkinId) const
{
	// Owning the skin isn't enough: a hero must also be found for it.
	return _heroes.Find(characterSkinId) && _skinSet.Get().HasSkin(characterSkinId);
}

void CharacterSkinService::SelectSkin(CharacterSkinId characterSkinId)
{
	if (!CanSelectSkin(characterSkinId))
		throw InvalidOperationException(Format("Can't get character for skin {0}", characterSkinId));
	_heroes.Find(characterSkinId)->SelectSkin(characterSkinId);
	// Saved before the signal, so listeners run when the choice is already stored.
	_storage.Save();
	_signals.Fire(CharacterSkinSelectedSignal{characterSkinId});
}

bool CharacterSkinService::CanObtainSkin(CharacterSkinId characterSkinId) const
{
	CharacterSkinSet skins = _skinSet.Get();
	const CharacterSkin& skin = skins.GetSkin(characterSkinId);
	if (skins.HasSkin(characterSkinId))
		return false;
	const ICharacterSkinUnlocker* unlocker = _unlockers.Get().FindUnlocker(characterSkinId);
	// A skin without an unlocker is for sale from the start. With one, its condition must be met
	// first, even if the player could pay.
	bool isForSale = !unlocker || unlocker->CanUnlock();
	return isForSale && _prices.CanPayPrice(Game(_storage.Get()).Inventory(), *skin.Price);
}

void CharacterSkinService::ObtainSkin(CharacterSkinId characterSkinId)
{
	if (!CanObtainSkin(characterSkinId))
		throw InvalidOperationException(
			Format("The character's skin {0} can't be obtained.", characterSkinId));
	// The set is a temporary, but GetSkin passes on a reference from the configuration, so the
	// record outlives it.
	const CharacterSkin& skin = _skinSet.Get().GetSkin(characterSkinId);
	_cashFlow.SpentOnSkin(skin);
	// The check above has made sure that the inventory covers this price.
	_prices.PayPrice(Game(_storage.Get()).Inventory(), *skin.Price);
	_contents.TryApplyContent(std::make_shared<CharacterSkinContent>(characterSkinId));
}

// Relies on a side effect: if the unlockers aren't cached yet, building them adds saved entries
// for skins that lack one. With a filled cache nothing is added, but the save still happens.
void CharacterSkinService::RefreshSkinUnlockers()
{
	_unlockers.Get().Unlockers(); // adds what is missing
	_storage.Save();
}

} // namespace rooftop
