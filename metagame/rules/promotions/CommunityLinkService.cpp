/*
 * Decides when to offer a reward for visiting the social pages, and notes visits and showings in
 * the community state. CanShowOffer only reads; ShowOffer must be called for a showing to count
 * towards the limit. ClickLink and IsLinkVisited both go through IsVisited, which maps a network
 * to its flag.
 */
#include "metagame/rules/promotions/CommunityLinkService.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "base/text/Format.h"
#include "metagame/config/promotions/ICommunityLinkConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/ILoginService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/CommunityState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

Cash CommunityLinkService::CashReward() const
{
	// The cast gives null for a resource that isn't cash, and the reward then shows as 0 cash.
	auto* cash = dynamic_cast<const Cash*>(_configuration.Reward().Resource.Get());
	return cash ? *cash : Cash(0);
}

bool CommunityLinkService::IsAllLinkVisited() const
{
	return IsLinkVisited(CommunityType::Facebook) && IsLinkVisited(CommunityType::Instagram);
}

bool CommunityLinkService::CanShowOffer(OfferShowReason reason) const
{
	if (IsAllLinkVisited() || _storage.Get().Community->TotalShowCount >= _configuration.ShowLimit())
		return false;
	// With activation level 5, completing a mission offers it at exactly level 5. A startup offers
	// it from level 6 on, and only while today's login count equals the configured one.
	int levelsAhead = _campaign.CurrentCampaignPlusSideLevel() - _configuration.ActivationLevel();
	if (reason == OfferShowReason::MissionComplete)
		return levelsAhead == 0;
	return reason == OfferShowReason::Startup && levelsAhead > 0
		&& _logins.GetTodayLoginCount() == _configuration.DailyLoginToShow();
}

void CommunityLinkService::ShowOffer()
{
	CountUp(_storage.Get().Community->TotalShowCount);
	_storage.Save();
}

void CommunityLinkService::ClickLink(CommunityType type)
{
	IsVisited(type) = true;
	_storage.Save();
}

bool CommunityLinkService::IsLinkVisited(CommunityType type) const { return IsVisited(type); }

void CommunityLinkService::ApplyReward()
{
	// A copy of the configured reward is shared, so the configuration keeps its own.
	std::shared_ptr<const IContent> reward = _configuration.Reward().Clone().Share();
	_cashFlow.EarnedFromCommunityLink(reward.get());
	_contents.TryApplyContent(reward);
}

bool& CommunityLinkService::IsVisited(CommunityType type) const
{
	CommunityState& community = *_storage.Get().Community;
	if (type == CommunityType::Facebook)
		return community.IsFacebookLinkVisited;
	if (type == CommunityType::Instagram)
		return community.IsInstagramLinkVisited;
	// Telegram ends up here, so asking for its link or clicking it throws.
	throw NotImplementedException(Format("The community link of type {0} is not supported", type));
}

} // namespace rooftop
