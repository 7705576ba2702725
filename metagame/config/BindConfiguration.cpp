/*
 * Registers the configuration classes in the container, so that other code can ask for an
 * interface without knowing the class behind it. The bindings form two groups: a long one bound
 * PerInjection, and a short one at the end bound Single. In the last few, the class itself is
 * listed beside its interface and can be asked for as well. The function only fills the container
 * it is given and hands nothing back.
 */
#include "metagame/config/BindConfiguration.h"

#include "base/container/Container.h"
#include "metagame/config/GameConfiguration.h"
#include "metagame/config/ads/AdConfiguration.h"
#include "metagame/config/ads/AppLovinAdConfiguration.h"
#include "metagame/config/ads/InstantMoneyConfiguration.h"
#include "metagame/config/ads/ShopAdsConfiguration.h"
#include "metagame/config/ads/SkillScreenAdsConfiguration.h"
#include "metagame/config/battlepass/BattlePassSequenceConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardViewConfiguration.h"
#include "metagame/config/enemies/EnemyConfiguration.h"
#include "metagame/config/enemies/TokenTransferConfiguration.h"
#include "metagame/config/features/ButtonVisibilityConfiguration.h"
#include "metagame/config/features/FeatureUnlockConfiguration.h"
#include "metagame/config/features/GameFeaturesConfiguration.h"
#include "metagame/config/gadgets/GadgetConfiguration.h"
#include "metagame/config/heroes/CharacterConfiguration.h"
#include "metagame/config/heroes/CharacterUnlockConfiguration.h"
#include "metagame/config/heroes/HeroBoxConfiguration.h"
#include "metagame/config/heroes/HeroSenseConfiguration.h"
#include "metagame/config/heroes/HeroSquadConfiguration.h"
#include "metagame/config/missions/ArenaConfiguration.h"
#include "metagame/config/missions/CampaignConfiguration.h"
#include "metagame/config/missions/CarChaseMissionConfiguration.h"
#include "metagame/config/missions/DazuCampMissionConfiguration.h"
#include "metagame/config/missions/EncounterMissionConfiguration.h"
#include "metagame/config/missions/EventMissionConfiguration.h"
#include "metagame/config/missions/PortalMissionConfiguration.h"
#include "metagame/config/progress/CashIconConfiguration.h"
#include "metagame/config/progress/DistrictProgressionConfigProvider.h"
#include "metagame/config/progress/DistrictProgressionConfiguration.h"
#include "metagame/config/promotions/CommunityLinkConfiguration.h"
#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"
#include "metagame/config/promotions/PromoCharactersConfiguration.h"
#include "metagame/config/promotions/PromoNoAdsConfiguration.h"
#include "metagame/config/promotions/PromoPremiumOfferConfiguration.h"
#include "metagame/config/promotions/RateUsConfiguration.h"
#include "metagame/config/quality/QualitySettingsConfiguration.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "metagame/config/settings/ANRWatchDogConfiguration.h"
#include "metagame/config/settings/ForceUpdateConfiguration.h"
#include "metagame/config/settings/GameSettingsConfiguration.h"
#include "metagame/config/settings/GoodPerformanceDetectedEventConfiguration.h"
#include "metagame/config/settings/LanguageSettingsConfiguration.h"
#include "metagame/config/settings/SoundsConfiguration.h"
#include "metagame/config/shop/InAppPurchaseConfiguration.h"
#include "metagame/config/shop/OfferConfiguration.h"
#include "metagame/config/shop/ShopProductConfiguration.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/GadgetSkillConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfiguration.h"
#include "metagame/config/skins/CharacterSkinNotificationConfiguration.h"
#include "metagame/config/world/DistrictConfiguration.h"
#include "metagame/config/world/EnvironmentByCampaignLevelSetConfiguration.h"
#include "metagame/config/world/LootBoxConfiguration.h"
#include "metagame/config/world/SuitcaseConfiguration.h"

namespace rooftop {

// A new configuration needs its include above and a binding here. The bindings don't follow the
// folders of the includes, so look for the name in the whole list before adding one, or it may end
// up bound twice.
void BindConfiguration(Container& container)
{
	// From here on each binding is PerInjection, so users mustn't count on sharing one object:
	// what one of them changed in its own wouldn't reach another. State that has to be shared
	// belongs in the Single group.
	container.Bind<GameConfiguration>().As<IGameConfiguration>().PerInjection();
	container.Bind<InAppPurchaseConfiguration>().As<IInAppPurchaseConfiguration>().PerInjection();
	container.Bind<ContentPackConfiguration>().As<IContentPackConfiguration>().PerInjection();
	container.Bind<CharacterConfiguration>().As<ICharacterConfiguration>().PerInjection();
	// Skills of characters and skills of gadgets have an interface each, so this line doesn't
	// serve those who ask for the gadget ones.
	container.Bind<CharacterSkillConfiguration>().As<ICharacterSkillConfiguration>().PerInjection();
	container.Bind<GadgetConfiguration>().As<IGadgetConfiguration>().PerInjection();
	container.Bind<GadgetSkillConfiguration>().As<IGadgetSkillConfiguration>().PerInjection();
	// Only the skins themselves are bound here. Their notifications are bound at the end, with
	// another lifetime and under two types.
	container.Bind<CharacterSkinConfiguration>().As<ICharacterSkinConfiguration>().PerInjection();
	container.Bind<EnemyConfiguration>().As<IEnemyConfiguration>().PerInjection();
	container.Bind<OfferConfiguration>().As<IOfferConfiguration>().PerInjection();
	container.Bind<ShopProductConfiguration>().As<IShopProductConfiguration>().PerInjection();
	// The configurations of ads are spread over the list: this one for the shop, the general one
	// and AppLovin's further down, then those of the skill screen and of instant money. Each has
	// its own interface, so removing one line leaves requests for that interface without a
	// binding, whatever the others offer.
	container.Bind<ShopAdsConfiguration>().As<IShopAdsConfiguration>().PerInjection();
	container.Bind<GameSettingsConfiguration>().As<IGameSettingsConfiguration>().PerInjection();
	container.Bind<GameFeaturesConfiguration>().As<IGameFeaturesConfiguration>().PerInjection();
	container.Bind<CampaignConfiguration>().As<ICampaignConfiguration>().PerInjection();
	container.Bind<RateUsConfiguration>().As<IRateUsConfiguration>().PerInjection();
	container.Bind<CharacterUnlockConfiguration>().As<ICharacterUnlockConfiguration>().PerInjection();
	container.Bind<PremiumSubscriptionConfiguration>().As<IPremiumSubscriptionConfiguration>().PerInjection();
	container.Bind<CommunityLinkConfiguration>().As<ICommunityLinkConfiguration>().PerInjection();
	container.Bind<PromoCharactersConfiguration>().As<IPromoCharactersConfiguration>().PerInjection();
	container.Bind<PromoPremiumOfferConfiguration>().As<IPromoPremiumOfferConfiguration>().PerInjection();
	container.Bind<PromoNoAdsConfiguration>().As<IPromoNoAdsConfiguration>().PerInjection();
	container.Bind<AdConfiguration>().As<IAdConfiguration>().PerInjection();
	// Separate from IAdConfiguration, so code that asks for the general settings doesn't depend on
	// this network.
	container.Bind<AppLovinAdConfiguration>().As<IAppLovinAdConfiguration>().PerInjection();
	container.Bind<QualitySettingsConfiguration>().As<IQualitySettingsConfiguration>().PerInjection();
	container.Bind<ANRWatchDogConfiguration>().As<IANRWatchDogConfiguration>().PerInjection();
	container.Bind<HeroSquadConfiguration>().As<IHeroSquadConfiguration>().PerInjection();
	// Car chase, encounter, Dazu camp and portal missions are bound PerInjection, whereas the
	// arena and the event missions are Single. Check the lifetime before copying a line from one
	// mission to another.
	container.Bind<CarChaseMissionConfiguration>().As<ICarChaseMissionConfiguration>().PerInjection();
	container.Bind<SkillScreenAdsConfiguration>().As<ISkillScreenAdsConfiguration>().PerInjection();
	container.Bind<GoodPerformanceDetectedEventConfiguration>()
		.As<IGoodPerformanceDetectedEventConfiguration>().PerInjection();
	container.Bind<EncounterMissionConfiguration>().As<IEncounterMissionConfiguration>().PerInjection();
	container.Bind<FeatureUnlockConfiguration>().As<IFeatureUnlockConfiguration>().PerInjection();
	container.Bind<InstantMoneyConfiguration>().As<IInstantMoneyConfiguration>().PerInjection();
	container.Bind<LanguageSettingsConfiguration>().As<ILanguageSettingsConfiguration>().PerInjection();
	container.Bind<SoundsConfiguration>().As<ISoundsConfiguration>().PerInjection();
	container.Bind<SuitcaseConfiguration>().As<ISuitcaseConfiguration>().PerInjection();
	container.Bind<HeroBoxConfiguration>().As<IHeroBoxConfiguration>().PerInjection();
	container.Bind<LootBoxConfiguration>().As<ILootBoxConfiguration>().PerInjection();
	container.Bind<DazuCampMissionConfiguration>().As<IDazuCampMissionConfiguration>().PerInjection();
	container.Bind<PortalMissionConfiguration>().As<IPortalMissionConfiguration>().PerInjection();
	container.Bind<ButtonVisibilityConfiguration>().As<IButtonVisibilityConfiguration>().PerInjection();
	container.Bind<DistrictConfiguration>().As<IDistrictConfiguration>().PerInjection();
	// This name and the next are easily confused. They are two classes with two interfaces, and a
	// request for the provider isn't met by this line.
	container.Bind<DistrictProgressionConfiguration>().As<IDistrictProgressionConfiguration>().PerInjection();
	container.Bind<DistrictProgressionConfigProvider>()
		.As<IDistrictProgressionConfigProvider>().PerInjection();
	container.Bind<ForceUpdateConfiguration>().As<IForceUpdateConfiguration>().PerInjection();
	container.Bind<TokenTransferConfiguration>().As<ITokenTransferConfiguration>().PerInjection();
	container.Bind<HeroSenseConfiguration>().As<IHeroSenseConfiguration>().PerInjection();
	container.Bind<CashIconConfiguration>().As<ICashIconConfiguration>().PerInjection();
	// The last binding of the PerInjection group.
	container.Bind<EnvironmentByCampaignLevelSetConfiguration>()
		.As<IEnvironmentByCampaignLevelSetConfiguration>().PerInjection();
	// From here on the bindings are Single, so those who ask share one object. Turning one into
	// PerInjection would still compile, but each user would then have its own, and changes made
	// through one would no longer show in another.
	container.Bind<DailyRewardSequenceConfiguration>().As<IDailyRewardSequenceConfiguration>().Single();
	container.Bind<DailyRewardViewConfiguration>().As<IDailyRewardViewConfiguration>().Single();
	// Like the two daily reward bindings above, this one names only the interface, so the class
	// can't be asked for directly.
	container.Bind<BattlePassSequenceConfiguration>().As<IBattlePassSequenceConfiguration>().Single();
	// Both types stand in one binding so that they lead to the same object: whoever asks for
	// ArenaConfiguration works on what others read through IArenaConfiguration. Two separate
	// bindings wouldn't express that.
	container.Bind<ArenaConfiguration>().As<IArenaConfiguration, ArenaConfiguration>().Single();
	// Bound under both types for the same effect as the arena above; dropping the second would
	// break requests for the class.
	container.Bind<EventMissionConfiguration>()
		.As<IEventMissionConfiguration, EventMissionConfiguration>().Single();
	// Here, too, the interface and the class share one object, unlike the skin configuration
	// above, which is offered by its interface alone.
	container.Bind<CharacterSkinNotificationConfiguration>()
		.As<ICharacterSkinNotificationConfiguration, CharacterSkinNotificationConfiguration>().Single();
}

} // namespace rooftop
