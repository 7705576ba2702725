/*
 * Gathers what is saved of a player in one record: some plain values and flags, then one owned
 * part for each area of the game. The parts are only declared here and defined in headers of their
 * own. In a new GameState they start as new objects with their own defaults. After reading, a part
 * may be absent until the migration has run, so code that runs earlier can't rely on it. The
 * matching list in the source file names the fields for the description.
 */
#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"
#include "metagame/core/ApplicationStoreName.h"
#include "metagame/core/QualityLevel.h"

namespace rooftop {

// Declarations are enough here because the parts are held through Owned, and they spare those who
// include this header the headers of all parts.
struct AnalyticEventLogState;
struct ArenaMissionProgressState;
struct ArenaSetState;
struct BattlePassState;
struct CampaignProgressState;
struct CampaignStatsState;
struct CharacterSetState;
struct CharacterSkinSetState;
struct CharacterSkinUnlockerSetState;
struct CharacterUnlockState;
struct CommunityState;
struct DailyRewardSequenceSetState;
struct DazuCampProgressState;
struct DistrictProgressionSetState;
struct DistrictSetState;
struct EncounterProgressState;
struct EnvironmentState;
struct EventMissionSetState;
struct ForceUpdateState;
struct HeroSquadState;
struct InAppPurchaseStatsState;
struct InternalStatsState;
struct InventoryState;
struct LoginLogState;
struct LootBoxProgressState;
struct MissionChainState;
struct OfferSetState;
struct PlayerState;
struct PortalMissionProgressState;
struct PremiumSubscriptionState;
struct PromoCharactersState;
struct PromoNoAdsState;
struct ShopState;
struct SideMissionProgressState;
struct SkillSetState;
struct SuitCaseState;
struct SupporterGiftState;
struct TimerSetState;
struct TutorialProgressState;

// The player's whole progress on this device, saved as one document. Who uses a part includes its header. A game
// that was read has the parts of its document, until the migration adds those that an older client didn't know.
struct GameState
{
	Text DeviceId;                                     // names the saved document
	ApplicationStoreName ApplicationStore = ApplicationStoreName::Apple;
	Text ClientVersion;                                // that created the state or migrated it last
	int InGameTrackingActivationNumber = 0;
	bool IsNoAdsPurchased = false;
	bool IsNewFeatureScreenShown = false;
	bool IsNeedShowProgressionPopup = false;
	bool IsPlayOfflinePurchased = false;
	// The type is qualified because the field bears its name; the same goes for ShopState,
	// TimerSetState and their like below.
	std::optional<rooftop::QualityLevel> QualityLevel; // none leaves it to the game
	DateTime CreatedAt;                                // universal; kept when the progress is reset

	// From here on, New gives each part an object, so a fresh game starts with none missing.
	Owned<InventoryState> Inventory = New;
	Owned<PlayerState> Player = New;
	Owned<CampaignProgressState> CampaignProgress = New;
	Owned<EncounterProgressState> EncounterProgress = New;
	Owned<DazuCampProgressState> DazuCampProgress = New;
	Owned<PortalMissionProgressState> PortalMissionProgress = New;
	Owned<SideMissionProgressState> SideMissionProgress = New;
	Owned<ArenaMissionProgressState> ArenaMissionProgress = New; // obsolete; see ArenaSet
	Owned<ArenaSetState> ArenaSet = New;
	Owned<EventMissionSetState> EventMissionSet = New;
	Owned<CharacterSetState> CharacterSet = New;
	// Takes the place of the skill lists that CharacterState and GadgetState still carry.
	Owned<SkillSetState> SkillSet = New;
	// Replaces the SkinSet inside each CharacterState, though the type is the same.
	Owned<CharacterSkinSetState> SkinSet = New;
	Owned<CharacterSkinUnlockerSetState> CharacterSkinUnlockerSet = New;
	Owned<HeroSquadState> HeroesSquad = New;
	Owned<OfferSetState> OfferSet = New;
	Owned<AnalyticEventLogState> AnalyticEventLog = New;
	Owned<InAppPurchaseStatsState> InAppPurchaseStats = New;
	Owned<CampaignStatsState> CampaignStats = New;
	Owned<TutorialProgressState> TutorialProgress = New;
	Owned<InternalStatsState> InternalStats = New;
	Owned<CharacterUnlockState> CharacterUnlock = New;
	Owned<PremiumSubscriptionState> PremiumSubscription = New;
	Owned<PromoCharactersState> PromoCharacters = New;
	Owned<PromoNoAdsState> PromoNoAds = New;
	Owned<rooftop::LootBoxProgressState> LootBoxProgressState = New;
	Owned<rooftop::ShopState> ShopState = New;
	Owned<DistrictSetState> DistrictSet = New;
	// Experience, counters and collected rewards by district, while DistrictSet holds only ids.
	Owned<DistrictProgressionSetState> DistrictProgressionSet = New;
	Owned<DailyRewardSequenceSetState> DailyRewardSequenceSet = New;
	Owned<rooftop::BattlePassState> BattlePassState = New;
	// Only the ad times of hero unlocks; offers, daily rewards and the subscription each own a
	// TimerState instead.
	Owned<rooftop::TimerSetState> TimerSetState = New;
	Owned<rooftop::MissionChainState> MissionChainState = New;
	Owned<CommunityState> Community = New;
	Owned<LoginLogState> LoginLog = New;
	Owned<SupporterGiftState> SupporterGift = New;
	Owned<ForceUpdateState> ForceUpdate = New;
	Owned<SuitCaseState> SuitCases = New;
	Owned<EnvironmentState> Environment = New;

	DESCRIBED(GameState)
};

} // namespace rooftop
