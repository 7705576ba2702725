/*
 * Reports which screens, offers and banners the player opens, taps or closes, one product event at
 * a time. Openings and closings are separate calls that share no state, so nothing here pairs them
 * or measures the time between them. Taps on progression cards are the exception to plain
 * forwarding, as they are sent only while a switch is on.
 */
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/GadgetId.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/core/OfferShowReason.h"

namespace rooftop {

void IAnalytics::HeroesScreenOpened() { SendProductEvent("HeroesScreenOpened"); }
void IAnalytics::SkinScreenOpened(const CharacterId& hero) { SendProductEvent("SkinScreenOpened", {{"HeroName", hero}}); }

void IAnalytics::SkinScreenTappedEvent(const CharacterId& hero, const CharacterSkinId& skin)
{
	SendProductEvent("SkinScreenTapped", {{"HeroName", hero}, {"SkinId", skin}});
}

void IAnalytics::GadgetScreenOpened(const CharacterId& hero)
{
	SendProductEvent("GadgetScreenOpened", {{"HeroName", hero}});
}

void IAnalytics::GadgetUpgradeScreenOpened(const CharacterId& hero, const GadgetId& gadget)
{
	SendProductEvent("GadgetUpgradeScreenOpened", {{"HeroName", hero}, {"GadgetName", gadget}});
}

void IAnalytics::ProgressionScreenOpened(std::string_view progression)
{
	SendProductEvent("ProgressionScreenOpened", {{"ProgressionName", progression}});
}

void IAnalytics::ProgressionUnlockedScreenOpened(std::string_view progression)
{
	SendProductEvent("ProgressionUnlockedScreenOpened", {{"ProgressionName", progression}});
}

// TracksTapsOnBlockedRewards is asked anew on each tap. While it says no, the tap is dropped and
// not kept for later.
void IAnalytics::ProgressionCardPressed(int rewardLevel, bool isPremium)
{
	if (TracksTapsOnBlockedRewards())
		SendProductEvent("ProgressionCardPressed", {{"RewardLevel", rewardLevel}, {"IsPremium", isPremium}});
}

void IAnalytics::DailyRewardScreenOpenedEvent(int rewardDay, std::string_view reason)
{
	SendProductEvent("DailyRewardScreenOpened", {{"RewardDay", rewardDay}, {"Reason", reason}});
}

void IAnalytics::DailyRewardScreenClosedEvent() { SendProductEvent("DailyRewardScreenClosed"); }

void IAnalytics::ShopScreenOpened(std::string_view openedFrom)
{
	SendProductEvent("ShopScreenOpened", {{"OpenedFrom", openedFrom}});
}

void IAnalytics::OfferShown(std::string_view offer, OfferShowReason reason)
{
	SendProductEvent("OfferShown", {{"OfferId", offer}, {"Reason", reason}});
}

// Offer and reason use the same keys as in OfferShown, so the two events can be matched as long as
// the caller passes the same values to both.
void IAnalytics::OfferClosed(std::string_view offer, OfferShowReason reason)
{
	SendProductEvent("OfferClosed", {{"OfferId", offer}, {"Reason", reason}});
}

void IAnalytics::SocialNetworkBannerClosed() { SendProductEvent("SocialNetworkBannerClosed"); }
// The names of the next three events differ from their methods: the banner shown is
// ForceUpdateShown, the button pressed is ForceUpdateAccepted, and the banner closed is
// ForceUpdateClosed.
void IAnalytics::ForceUpdateBannerShown() { SendProductEvent("ForceUpdateShown"); }
void IAnalytics::ForceUpdateButtonPressed() { SendProductEvent("ForceUpdateAccepted"); }
void IAnalytics::ForceUpdateBannerClosed() { SendProductEvent("ForceUpdateClosed"); }

} // namespace rooftop
