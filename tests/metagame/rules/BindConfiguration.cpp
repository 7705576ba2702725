/*
 * Fills a test container with the configuration classes from metagame/config, each one registered
 * under its own interface as a Single binding. Code under test then asks for the interface and
 * gets the metagame's own configuration class, not a fake written for the tests. The function only
 * adds to the container it is handed and keeps no state of its own. BindHeroes and BindTracks
 * extend a container in the same way with the rule classes.
 */
#include "base/container/Container.h"
#include "metagame/config/GameConfiguration.h"
#include "metagame/config/battlepass/BattlePassSequenceConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfiguration.h"
#include "metagame/config/features/GameFeaturesConfiguration.h"
#include "metagame/config/gadgets/GadgetConfiguration.h"
#include "metagame/config/heroes/CharacterConfiguration.h"
#include "metagame/config/heroes/CharacterUnlockConfiguration.h"
#include "metagame/config/heroes/HeroSquadConfiguration.h"
#include "metagame/config/missions/ArenaConfiguration.h"
#include "metagame/config/missions/EventMissionConfiguration.h"
#include "metagame/config/missions/PortalMissionConfiguration.h"
#include "metagame/config/progress/DistrictProgressionConfigProvider.h"
#include "metagame/config/progress/DistrictProgressionConfiguration.h"
#include "metagame/config/promotions/CommunityLinkConfiguration.h"
#include "metagame/config/promotions/PremiumSubscriptionConfiguration.h"
#include "metagame/config/promotions/PromoCharactersConfiguration.h"
#include "metagame/config/promotions/PromoNoAdsConfiguration.h"
#include "metagame/config/promotions/PromoPremiumOfferConfiguration.h"
#include "metagame/config/quality/QualitySettingsConfiguration.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "metagame/config/settings/ForceUpdateConfiguration.h"
#include "metagame/config/settings/GameSettingsConfiguration.h"
#include "metagame/config/shop/InAppPurchaseConfiguration.h"
#include "metagame/config/shop/OfferConfiguration.h"
#include "metagame/config/shop/ShopProductConfiguration.h"
#include "metagame/config/skills/CharacterSkillConfiguration.h"
#include "metagame/config/skills/GadgetSkillConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfiguration.h"
#include "metagame/config/world/DistrictConfiguration.h"
#include "tests/metagame/rules/TestServices.h"

namespace rooftop {

// The container comes in by reference and is changed in place, so the caller keeps ownership and
// sees the bindings as soon as this returns. Both types of a binding are template arguments, so a
// new configuration needs its header included above as well as a line here.
void BindConfiguration(Container& services)
{
	// The lines run alphabetically by class name and not by dependency, so a place in the list
	// says nothing about which configuration relies on another.
	services.Bind<ArenaConfiguration>().As<IArenaConfiguration>().Single();
	services.Bind<BattlePassSequenceConfiguration>().As<IBattlePassSequenceConfiguration>().Single();
	// Character settings are split over separate interfaces for the character itself, its skills,
	// its skins and its unlocking. Binding this one does not provide the other three, so each
	// keeps its own line.
	services.Bind<CharacterConfiguration>().As<ICharacterConfiguration>().Single();
	services.Bind<CharacterSkillConfiguration>().As<ICharacterSkillConfiguration>().Single();
	services.Bind<CharacterSkinConfiguration>().As<ICharacterSkinConfiguration>().Single();
	services.Bind<CharacterUnlockConfiguration>().As<ICharacterUnlockConfiguration>().Single();
	services.Bind<CommunityLinkConfiguration>().As<ICommunityLinkConfiguration>().Single();
	// ContentPackTest doesn't go through this binding: it constructs the class directly over its
	// own fixture to control the crate. A change to the constructor has to suit both uses.
	services.Bind<ContentPackConfiguration>().As<IContentPackConfiguration>().Single();
	services.Bind<DailyRewardSequenceConfiguration>().As<IDailyRewardSequenceConfiguration>().Single();
	services.Bind<DistrictConfiguration>().As<IDistrictConfiguration>().Single();
	// The provider and the configuration on the next line are two classes behind two interfaces.
	// Their names differ only at the end, so take care which of them a consumer asks for.
	services.Bind<DistrictProgressionConfigProvider>().As<IDistrictProgressionConfigProvider>().Single();
	services.Bind<DistrictProgressionConfiguration>().As<IDistrictProgressionConfiguration>().Single();
	services.Bind<EventMissionConfiguration>().As<IEventMissionConfiguration>().Single();
	services.Bind<ForceUpdateConfiguration>().As<IForceUpdateConfiguration>().Single();
	services.Bind<GadgetConfiguration>().As<IGadgetConfiguration>().Single();
	services.Bind<GadgetSkillConfiguration>().As<IGadgetSkillConfiguration>().Single();
	services.Bind<GameConfiguration>().As<IGameConfiguration>().Single();
	services.Bind<GameFeaturesConfiguration>().As<IGameFeaturesConfiguration>().Single();
	services.Bind<GameSettingsConfiguration>().As<IGameSettingsConfiguration>().Single();
	services.Bind<HeroSquadConfiguration>().As<IHeroSquadConfiguration>().Single();
	services.Bind<InAppPurchaseConfiguration>().As<IInAppPurchaseConfiguration>().Single();
	services.Bind<OfferConfiguration>().As<IOfferConfiguration>().Single();
	services.Bind<PortalMissionConfiguration>().As<IPortalMissionConfiguration>().Single();
	services.Bind<PremiumSubscriptionConfiguration>().As<IPremiumSubscriptionConfiguration>().Single();
	services.Bind<PromoCharactersConfiguration>().As<IPromoCharactersConfiguration>().Single();
	services.Bind<PromoNoAdsConfiguration>().As<IPromoNoAdsConfiguration>().Single();
	services.Bind<PromoPremiumOfferConfiguration>().As<IPromoPremiumOfferConfiguration>().Single();
	services.Bind<QualitySettingsConfiguration>().As<IQualitySettingsConfiguration>().Single();
	services.Bind<ShopProductConfiguration>().As<IShopProductConfiguration>().Single();
}

} // namespace rooftop
