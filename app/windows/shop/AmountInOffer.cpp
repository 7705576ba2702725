/*
 * Searches an offer's content for the first resource item and returns its amount. Further resource
 * items aren't added to it.
 */
#include "app/windows/shop/AmountInOffer.h"

#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/rules/shop/IOfferService.h"

namespace rooftop {

int AmountInOffer(const IOfferService& offers, const OfferId& offer)
{
	for (const ContentItem& item : offers.GetContent(offer))
		if (const auto* content = dynamic_cast<const ResourceContent*>(item.Content.Get()))
			return content->Resource->Amount.Value();
	return 0;
}

} // namespace rooftop
