/*
 * Declares the hero offer with the campaign level as its key: the same level decides whether to
 * show it, and leads to its offer id and its hero.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/OfferId.h"
#include "metagame/core/OfferShowReason.h"

#include <memory>

namespace rooftop {

class Character;

// The hero that is offered at some campaign levels.
class IPromoCharactersService
{
public:
	virtual ~IPromoCharactersService() = default;

	virtual bool CanShowOffer(int campaignLevel, OfferShowReason reason) const = 0;
	virtual void ShowOffer(int campaignLevel, OfferShowReason reason) = 0;
	virtual OfferId GetOfferId(int campaignLevel) const = 0;
	virtual std::shared_ptr<Character> GetOfferCharacter(int campaignLevel) const = 0;
};

} // namespace rooftop
