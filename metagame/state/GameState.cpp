/*
 * Lists the fields of the saved game in the order of the header, first the plain values, then the
 * parts. A field added to GameState has to be named here too, or its description lacks it. The
 * obsolete ArenaMissionProgress stays listed beside ArenaSet.
 */
#include "metagame/state/GameState.h"

namespace rooftop {

DESCRIBE(GameState, DeviceId, ApplicationStore, ClientVersion, InGameTrackingActivationNumber,
	IsNoAdsPurchased, IsNewFeatureScreenShown, IsNeedShowProgressionPopup, IsPlayOfflinePurchased,
	QualityLevel, CreatedAt, Inventory, Player, CampaignProgress, EncounterProgress,
	DazuCampProgress, PortalMissionProgress, SideMissionProgress, ArenaMissionProgress, ArenaSet, EventMissionSet, CharacterSet,
	SkillSet, SkinSet, CharacterSkinUnlockerSet, HeroesSquad, OfferSet, AnalyticEventLog, InAppPurchaseStats,
	CampaignStats, TutorialProgress, InternalStats, CharacterUnlock, PremiumSubscription, PromoCharacters,
	PromoNoAds, LootBoxProgressState, ShopState, DistrictSet, DistrictProgressionSet, DailyRewardSequenceSet,
	BattlePassState, TimerSetState, MissionChainState, Community, LoginLog, SupporterGift, ForceUpdate,
	SuitCases, Environment)

} // namespace rooftop
