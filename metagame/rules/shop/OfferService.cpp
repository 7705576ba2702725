/*
 * Sells offers and answers questions about them. Buy draws the contents, takes the price, marks
 * the offer as accepted and then gives the contents one by one through the content service. The
 * offers are read through an OfferSet made over the stored state at each use, so this class holds
 * none of them itself.
 */
#include "metagame/rules/shop/OfferService.h"

#include "base/random/RandomServiceProvider.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/config/rewards/IContentPackConfiguration.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/contents/ContentDropData.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/ContentPack.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/shop/Offer.h"
#include "metagame/rules/shop/OfferSet.h"
#include "metagame/rules/wallet/IPriceModel.h"
#include "metagame/rules/wallet/Inventory.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

Offer OfferService::Get(OfferId offerId) const { return Offers().Get(offerId); }

// An offer without a condition is never hidden.
bool OfferService::NeedToHide(OfferId offerId) const
{
	const IConditionConfig* condition = Get(offerId).HideCondition();
	return condition && _conditions.Check(*condition);
}

Contents OfferService::Buy(OfferId offerId)
{
	Inventory wallet(_storage.Get().Inventory.Share());
	Offer offer = Get(offerId);
	const IPrice& price = offer.Price();
	Contents contents;
	// When the wallet is short nothing is drawn, and the refusal is left to PayPrice.
	if (_prices.CanPayPrice(wallet, price))
		contents = Draw(offerId);    // before paying, since a draw may fail
	_prices.PayPrice(wallet, price); // or refuses

	if (offer.ForAd())
		_cashFlow.EarnedFromWatchingAd(contents, RewardedPlacementName::StoreCase);
	// Comes before the contents are given, so the saves made by the content service include the
	// payment and the acceptance.
	Offers().Accept(offerId);
	Contents given;
	for (const std::shared_ptr<const IContent>& content : contents)
		if (auto applied = _contents.TryApplyContent(content)) // for any skill, the one that it was
			given.push_back(std::move(applied));
	return given;
}

// A surprise is nothing that the player has already, as far as chance finds something else. For what he has all the same he gets
// something in its place.
Contents OfferService::Draw(OfferId offerId) const
{
	constexpr int Patience = 20;
	const auto isOwned = [this](const std::shared_ptr<const IContent>& content) { return IsOwned(*content); };
	Contents drawn = ContentsOf(GetContent(offerId));
	// One draw and at most 20 more. If each draw has something owned, the pack is drawn 21 times
	// and the last draw stands.
	for (int i = 0; i < Patience && std::ranges::any_of(drawn, isOwned); ++i)
		drawn = ContentsOf(GetContent(offerId));
	// Goes through the whole pack to find the entry that each drawn content came from, since the
	// draw itself doesn't carry the alternate. Owned contents whose entry has no alternate stay as
	// they are.
	for (const auto& [drop, _] : _packs.GetContentDrop(_configuration.GetContentPack(offerId)))
		for (std::shared_ptr<const IContent>& content : drawn)
			if (drop->AlternateContent && drop->Content->IsMatch(*content) && IsOwned(*content))
				content = drop->AlternateContent.Share();
	return drawn;
}

// Contents that aren't unique, such as resources, never count as owned and so cause no new draw.
bool OfferService::IsOwned(const IContent& content) const
{
	const auto* unique = dynamic_cast<const IUniqueContent*>(&content);
	return unique && _contents.HasUniqueContent(*unique);
}

// A plain draw that doesn't look at what the player owns; Draw adds that. Each call draws anew, so
// an example shown earlier doesn't fix what Buy will give.
std::vector<ContentItem> OfferService::GetContent(OfferId offerId) const
{
	ContentPackId pack = _configuration.GetContentPack(offerId);
	return ContentPack(pack, _packs, *RandomServiceProvider::GetDefault()).DropContent();
}

// Saved at once, since no other step follows that would do it.
void OfferService::LogShow(OfferId offerId, OfferShowReason reason)
{
	Offers().LogShow(offerId, reason);
	_storage.Save();
}

bool OfferService::WasShown(OfferId offerId, OfferShowReason reason) const
{
	return Offers().WasShown(offerId, reason);
}

OfferSet OfferService::Offers() const { return OfferSet(_storage.Get().OfferSet.Share(), _configuration, _clock); }

} // namespace rooftop
