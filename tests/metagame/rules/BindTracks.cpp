/*
 * Adds the progress tracks, missions, promotions, settings and shop services to a test container.
 * Almost all of them are the metagame's own classes; two small fakes defined here replace the
 * parts that answer offer conditions and describe the current campaign mission. The condition fake
 * still consults the content service and the campaign level it is given, so a test steers its
 * answers by changing the game's state. The mission fake returns fixed values, which makes
 * campaign rewards predictable.
 */
#include "base/container/Container.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/battlepass/BattlePassInitializeService.h"
#include "metagame/rules/battlepass/BattlePassMetricConsumer.h"
#include "metagame/rules/battlepass/BattlePassProvider.h"
#include "metagame/rules/battlepass/BattlePassSequenceService.h"
#include "metagame/rules/dailyrewards/DailyRewardSequenceInitializeService.h"
#include "metagame/rules/dailyrewards/DailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/DailyRewardSequenceService.h"
#include "metagame/rules/districts/DistrictProgressionMetricConsumer.h"
#include "metagame/rules/districts/DistrictProgressionProvider.h"
#include "metagame/rules/districts/DistrictProgressionService.h"
#include "metagame/rules/districts/DistrictService.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/missions/ArenaProgressService.h"
#include "metagame/rules/missions/ArenaService.h"
#include "metagame/rules/missions/ArenaSetProvider.h"
#include "metagame/rules/missions/CampaignService.h"
#include "metagame/rules/missions/DazuCampMissionProgressService.h"
#include "metagame/rules/missions/EncounterProgressProvider.h"
#include "metagame/rules/missions/EncounterProgressService.h"
#include "metagame/rules/missions/EventMissionInitializeService.h"
#include "metagame/rules/missions/EventMissionProgressService.h"
#include "metagame/rules/missions/EventMissionSetProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignMissionDataProvider.h"
#include "metagame/rules/missions/PortalMissionProgressProvider.h"
#include "metagame/rules/missions/PortalMissionProgressService.h"
#include "metagame/rules/missions/SideMissionProgressService.h"
#include "metagame/rules/promotions/CommunityLinkService.h"
#include "metagame/rules/promotions/PremiumSubscriptionProvider.h"
#include "metagame/rules/promotions/PremiumSubscriptionService.h"
#include "metagame/rules/promotions/PromoCharactersService.h"
#include "metagame/rules/promotions/PromoNoAdsService.h"
#include "metagame/rules/promotions/PromoPremiumOfferService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/settings/ForceUpdateService.h"
#include "metagame/rules/settings/QualitySettingsService.h"
#include "metagame/rules/shop/OfferService.h"
#include "metagame/rules/shop/ShopService.h"
#include "tests/metagame/rules/TestServices.h"

namespace rooftop {

namespace {

// The conditions of the default offers. What the game itself answers doesn't hold here.
struct TestConditions final : IConditionService
{
	// Both services are kept as references, so they must outlive this object. Nothing is read from
	// them here; each Check asks them anew and so sees the level and contents of that moment.
	TestConditions(const IContentService& contents, const ICampaignLevelProvider& campaign)
		: Contents(contents), Campaign(campaign) {}

	// Tries the known kinds of condition one after the other by their dynamic type. A kind that
	// none of the casts recognizes counts as not met and raises no error, so an offer using a new
	// kind would quietly stay hidden in tests until a branch is added here.
	bool Check(const IConditionConfig& condition) override
	{
		// The cast yields null for any other kind of condition, which sends control on to the next
		// test.
		if (auto* owned = dynamic_cast<const HasUniqueContentObtainedConditionConfig*>(&condition))
			return Contents.HasUniqueContent(*owned->Content);
		// This pointer lives only within the if statement, which is why the same name can be
		// declared again just below with another type.
		if (auto* level = dynamic_cast<const CampaignLevelEqualsConditionConfig*>(&condition))
			return Campaign.CurrentLevel() == level->Level;
		// The last kind needs no if of its own, because a failed cast and an unmet level both end
		// in false.
		auto* level = dynamic_cast<const CampaignLevelGreaterConditionConfig*>(&condition);
		// The null check has to come first, as it keeps the right side from reading through a null
		// pointer. The comparison is strict: with a required level of 7, level 7 is still refused
		// and level 8 is the first to pass.
		return level && Campaign.CurrentLevel() > level->RequiredCampaignLevel;
	}

	const IContentService& Contents;
	const ICampaignLevelProvider& Campaign;
};

// Describes the same ordinary mission whatever the campaign level is, so tests that complete
// missions don't depend on level data.
struct Mission final : ICampaignMissionDataProvider
{
	bool IsBoss() const override { return false; }
	bool HasCompleteScreen() const override { return true; }
	MissionChainId ChainId() const override { return MissionChainId("FirstSteps"); }
	// A win pays 150 cash and a loss 15. The two amounts differ so that a test can tell from the
	// wallet alone which result was paid.
	Contents GetReward(bool isMissionSuccess) const override
	{
		// The content is created anew on each call, so callers don't share one reward object.
		return {std::make_shared<ResourceContent>(Make<Cash>(isMissionSuccess ? 150 : 15))};
	}
};

} // namespace

void BindTracks(Container& services)
{
	// TestConditions is constructed from a content service and a campaign level provider. Neither
	// interface is bound in this function, so the container has to get both from elsewhere before
	// the conditions can be resolved.
	services.Bind<TestConditions>().As<IConditionService>().Single();
	services.Bind<Mission>().As<ICampaignMissionDataProvider>().Single();

	// Registered under the general metric interface, like the battle pass consumer below, and not
	// under one of its own. Neither can be asked for individually through that interface.
	services.Bind<DistrictProgressionMetricConsumer>().As<IGameMetricConsumer>().Single();
	services.Bind<BattlePassInitializeService>().As<IBattlePassInitializeService>().Single();
	services.Bind<BattlePassMetricConsumer>().As<IGameMetricConsumer>().Single();
	services.Bind<BattlePassProvider>().As<IBattlePassProvider>().Single();
	services.Bind<BattlePassSequenceService>().As<IBattlePassSequenceService>().Single();
	services.Bind<DailyRewardSequenceInitializeService>().As<IDailyRewardSequenceInitializeService>().Single();
	services.Bind<DailyRewardSequenceProvider>().As<IDailyRewardSequenceProvider>().Single();
	services.Bind<DailyRewardSequenceService>().As<IDailyRewardSequenceService>().Single();
	services.Bind<DistrictProgressionProvider>().As<IDistrictProgressionProvider>().Single();
	services.Bind<DistrictProgressionService>().As<IDistrictProgressionService>().Single();
	services.Bind<DistrictService>().As<IDistrictService>().Single();
	services.Bind<ArenaProgressService>().As<IArenaProgressService>().Single();
	services.Bind<ArenaService>().As<IArenaService>().Single();
	services.Bind<ArenaSetProvider>().As<IArenaSetProvider>().Single();
	services.Bind<CampaignService>().As<ICampaignService>().Single();
	services.Bind<DazuCampMissionProgressService>().As<IDazuCampMissionProgressService>().Single();
	services.Bind<EncounterProgressProvider>().As<IEncounterProgressProvider>().Single();
	services.Bind<EncounterProgressService>().As<IEncounterProgressService>().Single();
	services.Bind<EventMissionInitializeService>().As<IEventMissionInitializeService>().Single();
	services.Bind<EventMissionProgressService>().As<IEventMissionProgressService>().Single();
	services.Bind<EventMissionSetProvider>().As<IEventMissionSetProvider>().Single();
	services.Bind<PortalMissionProgressProvider>().As<IPortalMissionProgressProvider>().Single();
	services.Bind<PortalMissionProgressService>().As<IPortalMissionProgressService>().Single();
	services.Bind<SideMissionProgressService>().As<ISideMissionProgressService>().Single();
	services.Bind<CommunityLinkService>().As<ICommunityLinkService>().Single();
	services.Bind<PremiumSubscriptionProvider>().As<IPremiumSubscriptionProvider>().Single();
	services.Bind<PremiumSubscriptionService>().As<IPremiumSubscriptionService>().Single();
	services.Bind<PromoCharactersService>().As<IPromoCharactersService>().Single();
	services.Bind<PromoNoAdsService>().As<IPromoNoAdsService>().Single();
	services.Bind<PromoPremiumOfferService>().As<IPromoPremiumOfferService>().Single();
	services.Bind<ForceUpdateService>().As<IForceUpdateService>().Single();
	services.Bind<QualitySettingsService>().As<IQualitySettingsService>().Single();
	services.Bind<OfferService>().As<IOfferService>().Single();
	services.Bind<ShopService>().As<IShopService>().Single();
}

} // namespace rooftop
