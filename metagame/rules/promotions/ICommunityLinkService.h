#pragma once

#include "metagame/core/OfferShowReason.h"
#include "metagame/rules/promotions/CommunityType.h"

namespace rooftop {

struct Cash;

// The offer to visit the game's pages on social networks for a reward.
class ICommunityLinkService
{
public:
	virtual ~ICommunityLinkService() = default;

	virtual Cash CashReward() const = 0;
	virtual bool IsAllLinkVisited() const = 0;
	virtual bool CanShowOffer(OfferShowReason reason) const = 0;
	virtual void ShowOffer() = 0;
	virtual void ClickLink(CommunityType type) = 0;
	virtual bool IsLinkVisited(CommunityType type) const = 0;
	virtual void ApplyReward() = 0;
};

} // namespace rooftop
