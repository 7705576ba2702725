/*
 * Declares the root record from which the configuration's parts are reached. Single parts are held
 * by `Owned` and may be null, while repeated records stand in lists whose places may be null as
 * well. Readers therefore go through helpers such as `Need`, `Records` and `FindFirst`. The skill
 * and skin sets are also the source of `Indexes`, which must be built after they are filled.
 */
#pragma once

#include "base/ids/ContentPackId.h"
#include "base/records/Describe.h"

namespace rooftop {

// Declarations are enough here, as the root holds these types only through `Owned`. Code that
// looks inside a part must include that part's own header, and a change to one part doesn't
// recompile everything that includes the root.
struct ANRWatchDogConfig;
struct AdConfig;
struct AnalyticsConfig;
struct ArenaSetConfig;
struct BattlePassSequenceSetConfig;
struct ButtonVisibilityConfig;
struct CampaignConfig;
struct CarChaseMissionConfig;
struct CashIconConfig;
struct CharacterConfig;
struct CharacterSkillSetConfig;
struct CharacterSkinNotificationSetConfig;
struct CharacterSkinSetConfig;
struct CharacterSkinUnlockerSetConfig;
struct CharacterUnlockSequenceSetConfig;
struct CommunityLinkConfig;
struct ContentPackConfig;
struct DailyRewardSequenceConfig;
struct DailyRewardViewSetConfig;
struct DazuCampMissionConfig;
struct DistrictConfig;
struct DistrictProgressionConfig;
struct DynamicRewardConfig;
struct EncounterMissionConfig;
struct EnemySetConfig;
struct EnvironmentByCampaignLevelConfig;
struct EventMissionSetConfig;
struct FeatureUnlockConfig;
struct GadgetConfig;
struct GadgetSkillSetConfig;
struct GameFeaturesConfig;
struct GameSettingsConfig;
struct HeroBoxConfig;
struct HeroSenseConfig;
struct InAppPurchase;
struct InstantMoneyConfig;
struct LanguageSettingsConfig;
struct LootBoxSetConfig;
struct OfferConfig;
struct PortalMissionConfig;
struct PremiumSubscriptionConfig;
struct ProgressionCounterSetConfig;
struct PromoCharacterConfig;
struct PromoNoAdsConfig;
struct PromoPremiumOfferConfig;
struct QualitySettingsConfig;
struct RateUsConfig;
struct ShopAdsConfig;
struct ShopConfig;
struct SkillScreenAdsConfig;
struct SoundsConfig;
struct SquadConfig;
struct SuitcaseConfig;
struct TokenTransferConfig;
// Only declared, because the full type is built from this root and its header in turn declares
// `GameConfig`.
struct GameConfigIndexes;

// All tuning data of the metagame, authored in content/config/. Members are what documents hold, in their order. Each
// domain has its own part, whose header only its facade includes; the rest of the game asks the facades. A running game
// takes the root from `IGameConfigProvider`, with its indexes built.
struct GameConfig
{
	Text Version;
	Owned<GameSettingsConfig> GameSettings;
	Owned<GameFeaturesConfig> GameFeatures;
	Owned<ANRWatchDogConfig> ANRWatchDog;
	Owned<QualitySettingsConfig> QualitySettings;
	// `AdConfiguration` reads this on each call and throws a ConfigurationException if it is null.
	Owned<AdConfig> Ad;
	// Held by value, so it can be empty but never null.
	rooftop::ContentPackId StartGameContentPackId;
	// The member has the same name as its type. Without `rooftop::` the name would change its
	// meaning within the struct, which C++ forbids; the same holds for the other qualified members
	// below.
	Owned<rooftop::ShopAdsConfig> ShopAdsConfig;
	Owned<AnalyticsConfig> Analytics;
	Owned<CampaignConfig> Campaign;
	Owned<DynamicRewardConfig> DynamicReward;
	Owned<PremiumSubscriptionConfig> PremiumSubscription;
	Owned<CommunityLinkConfig> CommunityLink;
	// In this and the other lists of owned records, order matters: `FindFirst` returns the first
	// match when an id stands twice.
	List<Owned<InAppPurchase>> InAppPurchaseSet;
	List<Owned<CharacterConfig>> CharacterSet;
	List<Owned<GadgetConfig>> GadgetSet;
	List<Owned<ContentPackConfig>> ContentPackSet;
	List<Owned<OfferConfig>> OfferSet;
	Owned<ShopConfig> Shop;
	// A single part in spite of `Set` in its name, so it needs a null check instead of a loop over
	// records.
	Owned<EnemySetConfig> EnemySet;
	// Indexed by `CharacterId`. Call `BuildIndexes` again after changing this list, or lookups may
	// lead to former records.
	List<Owned<CharacterSkillSetConfig>> CharactersSkillSet;
	// Indexed by `GadgetId`, under the same rule.
	List<Owned<GadgetSkillSetConfig>> GadgetsSkillSet;
	Owned<RateUsConfig> RateUs;
	Owned<CharacterUnlockSequenceSetConfig> CharacterUnlockSequenceSet;
	List<Owned<PromoCharacterConfig>> PromoCharacterSet;
	List<Owned<PromoPremiumOfferConfig>> PromoPremiumOfferSetConfig;
	Owned<PromoNoAdsConfig> PromoNoAds;
	Owned<rooftop::SquadConfig> SquadConfig;
	Owned<rooftop::HeroSenseConfig> HeroSenseConfig;
	Owned<rooftop::EncounterMissionConfig> EncounterMissionConfig;
	Owned<DazuCampMissionConfig> DazuCampMission;
	Owned<PortalMissionConfig> PortalMission;
	// The only input of the skin index; `CharacterSkinUnlockerSet` takes no part in it.
	List<Owned<CharacterSkinSetConfig>> CharactersSkinSet;
	Owned<CharacterSkinUnlockerSetConfig> CharacterSkinUnlockerSet;
	Owned<rooftop::TokenTransferConfig> TokenTransferConfig;
	Owned<rooftop::CarChaseMissionConfig> CarChaseMissionConfig;
	List<Owned<CashIconConfig>> CashIconSet;
	List<Owned<FeatureUnlockConfig>> FeatureUnlockSet;
	Owned<ProgressionCounterSetConfig> ProgressionCounterSet;
	List<Owned<DistrictConfig>> DistrictSet;
	List<Owned<DistrictProgressionConfig>> DistrictProgressionSet;
	Owned<SkillScreenAdsConfig> SkillScreenAds;
	Owned<InstantMoneyConfig> InstantMoney;
	Owned<LanguageSettingsConfig> LanguageSettings;
	Owned<rooftop::SoundsConfig> SoundsConfig;
	// A list, although the name is singular.
	List<Owned<rooftop::SuitcaseConfig>> SuitcaseConfig;
	// One part for all loot boxes, whereas hero boxes and suitcases are lists in the root itself.
	Owned<LootBoxSetConfig> LootBoxConfig;
	List<Owned<HeroBoxConfig>> HeroBoxSet;
	List<Owned<EnvironmentByCampaignLevelConfig>> EnvironmentByCampaignLevelSet;
	Owned<ArenaSetConfig> ArenaSet;
	List<Owned<ButtonVisibilityConfig>> ButtonVisibilitySet;
	Owned<EventMissionSetConfig> EventMissionSet;
	Owned<CharacterSkinNotificationSetConfig> CharacterSkinNotificationSet;
	List<Owned<DailyRewardSequenceConfig>> DailyRewardSequenceSet;
	Owned<DailyRewardViewSetConfig> DailyRewardViewSet;
	Owned<rooftop::BattlePassSequenceSetConfig> BattlePassSequenceSetConfig;

	// What `BuildIndexes` makes of the skill and skin sets.
	Owned<GameConfigIndexes> Indexes;

	// An id that stands twice is a DuplicateKeyException, and the former indexes stay.
	void BuildIndexes();

	// Belongs to the DESCRIBE list in the source file, which must name the members exactly as they
	// are spelled here.
	DESCRIBED(GameConfig)
};

} // namespace rooftop
