/*
 * Lists the root's members for the record system, which is how generic code such as the walk of
 * `ConfigCheck` gets from the root into its parts.
 */
#include "metagame/config/GameConfig.h"

#include "metagame/config/GameConfigIndexes.h"

namespace rooftop {

// The names keep the order of the struct. A member added there needs its name here too, or code
// that goes by the description won't see it. `Indexes` is marked NotSaved because it is derived
// from other members, not authored.
DESCRIBE(GameConfig, Version, GameSettings, GameFeatures, ANRWatchDog, QualitySettings, Ad,
	StartGameContentPackId, ShopAdsConfig, Analytics, Campaign, DynamicReward, PremiumSubscription,
	CommunityLink, InAppPurchaseSet, CharacterSet, GadgetSet, ContentPackSet, OfferSet, Shop, EnemySet,
	CharactersSkillSet, GadgetsSkillSet, RateUs, CharacterUnlockSequenceSet, PromoCharacterSet,
	PromoPremiumOfferSetConfig, PromoNoAds, SquadConfig, HeroSenseConfig, EncounterMissionConfig,
	DazuCampMission, PortalMission, CharactersSkinSet, CharacterSkinUnlockerSet, TokenTransferConfig,
	CarChaseMissionConfig, CashIconSet, FeatureUnlockSet, ProgressionCounterSet, DistrictSet,
	DistrictProgressionSet, SkillScreenAds, InstantMoney, LanguageSettings, SoundsConfig, SuitcaseConfig,
	LootBoxConfig, HeroBoxSet, EnvironmentByCampaignLevelSet, ArenaSet, ButtonVisibilitySet, EventMissionSet,
	CharacterSkinNotificationSet, DailyRewardSequenceSet, DailyRewardViewSet, BattlePassSequenceSetConfig,
	(Indexes, NotSaved))

} // namespace rooftop
