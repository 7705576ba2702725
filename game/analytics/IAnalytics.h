#pragma once

#include "base/text/Text.h"
#include "game/analytics/EventData.h"

namespace rooftop {

enum class AdType;
enum class DynamicQualityStage;
enum class OfferShowReason;
enum class QualityLevel;
struct AdInfo;
struct ArenaId;
struct AttributionEventsConfig;
struct BaseLevelAnalytic;
struct CashFlowAnalyticSignal;
struct CharacterId;
struct CharacterSkinId;
struct DeviceTrackingData;
struct DistrictId;
struct ErrorInfo;
struct GadgetId;
struct MissionChainId;
struct PerformanceTrackingData;
struct SkillId;

// Tells the studio what players do. No report can break what it tells of: one that fails is logged and lost.
//
// This is all that the game reports, an operation each; what an event tells stands in `events/`. Only missions name
// events of their own. Durations are milliseconds; who measured no frame rates gives null.
class IAnalytics
{
public:
	virtual ~IAnalytics() = default;

	// For the studio's own figures, together with the player's situation, which every such event tells.
	virtual void SendProductEvent(std::string_view name, EventData data = {}) = 0;

	// For the app services, with or without the player's statistics.
	virtual void SendAppEvent(std::string_view name, const EventData& data = {}) = 0;
	virtual void AppEvent(std::string_view name, const EventData& data = {}) = 0;

	// For the attribution service, which knows the event by a token and is told nothing else.
	virtual void SendTokenEvent(std::string_view name, Text AttributionEventsConfig::*token) = 0;

	// Ads
	void AdWatchTriggered(std::string_view placement, AdType type, bool isAdReady);
	void AdWatched(std::string_view adUnitId, std::string_view placement, AdType type);
	void AdWatchPaid(std::string_view adUnitId, std::string_view placement, AdType type, double revenue);
	void AdWatchFailed(std::string_view adUnitId, std::string_view placement, AdType type, std::string_view reason);
	void AdLoaded(std::string_view adUnitId, const AdInfo& info);
	void AdLoadFailed(std::string_view adUnitId, const ErrorInfo& error);
	void Watched10RewardedAdsInFirstDay();
	void PlayerHasBeenInactive3TimesIn72Hours();
	void AdsWatchedOptimization();

	// Missions; see `AnalyticUtility` for what they tell of a level
	void LevelStarted(const BaseLevelAnalytic& level, const EventData& heroActiveDuration);
	void LevelCompleted(const BaseLevelAnalytic& level, const EventData& heroActiveDuration, int duration,
		const EventData& equippedGadgets, const EventData& selectedSkins, const EventData& skills,
		const PerformanceTrackingData* performance);
	void LevelFailed(const BaseLevelAnalytic& level, const EventData& heroActiveDuration, int duration,
		const EventData& equippedGadgets, const PerformanceTrackingData* performance, std::string_view reason);
	void LevelAccepted(const BaseLevelAnalytic& level);
	void LevelRestarted(const MissionChainId& levelType, int chainMissionNumber, std::vector<std::string> completedArcs);
	void CutsceneStarted(const BaseLevelAnalytic& level, std::string_view cutsceneId);
	void CutsceneSkipped(const BaseLevelAnalytic& level, std::string_view cutsceneId, double playedTime, double duration);
	void GeneratorDestroyed(const BaseLevelAnalytic& level);
	void BlockingTutorial(bool isStarted, int duration);
	void GoodPerformanceDetected();
	void ArenaTriedToEnter(const ArenaId& arena);
	void ArenaEntered(const ArenaId& arena, int completedMissions);
	void StageStarted(const ArenaId& arena, int stageNumber);
	void StageCompleted(const ArenaId& arena, int stageNumber, int duration, const PerformanceTrackingData* performance);
	void StageFailed(const ArenaId& arena, int stageNumber, int duration, std::string_view reason, float subStage,
		const PerformanceTrackingData* performance);
	void ArenaExited(const ArenaId& arena, int stageNumber, float subStage, std::string_view reason);
	void EncounterPointNotFound(std::string_view action);
	static void AddPerformanceTrackingData(const PerformanceTrackingData* performance, EventData& data);

	// The city
	void SuitcaseDropped(std::string_view levelType, std::string_view levelScheme);
	void SuitcaseVanished(std::string_view levelType, std::string_view levelScheme, std::string_view reason,
		const std::vector<int>* damageDealt = nullptr);
	void HeroBoxDropped();
	void LocationLootBoxOpened(std::string_view eventName, int lootBoxId, const DistrictId& district);
	void LocationLootBoxAction(std::string_view eventName, std::string_view lootBoxId, const DistrictId& district);
	void HeroSenseUsed(bool isPassiveSenseActive);

	// What the player has and buys
	void SkillUnlocked(const CharacterId& hero, const SkillId& skill, int openedSkillsAmount, bool isPaidByAd);
	void HeroUnlocked(const CharacterId& hero);
	void SkinAvailable(const CharacterId& hero, const CharacterSkinId& skin);
	void SkinUnlocked(const CharacterId& hero, const CharacterSkinId& skin);
	void SkinChangedEvent(const CharacterId& hero, const CharacterSkinId& skin);
	void GadgetEquipped(const CharacterId& hero, const GadgetId& gadget);
	void GadgetUpgraded(const CharacterId& hero, const GadgetId& gadget, const SkillId& upgrade, int openedUpgradeAmount);
	void ProgressionLevelAchieved(std::string_view progression, int level);
	void ProgressionRewardClaimed(std::string_view progression, int level, std::string_view reward, bool isPremium);
	void DailyRewardAvailableEvent(int rewardDay);
	void DailyRewardScreenClaimedEvent(int rewardDay, std::string_view reward);
	void CashFlowAnalytic(const CashFlowAnalyticSignal& flow);
	void SupporterGiftReady();
	void SupporterGiftOpened();
	void InstantMoneyStart();

	// Screens and popups
	void HeroesScreenOpened();
	void SkinScreenOpened(const CharacterId& hero);
	void SkinScreenTappedEvent(const CharacterId& hero, const CharacterSkinId& skin);
	void GadgetScreenOpened(const CharacterId& hero);
	void GadgetUpgradeScreenOpened(const CharacterId& hero, const GadgetId& gadget);
	void ProgressionScreenOpened(std::string_view progression);
	void ProgressionUnlockedScreenOpened(std::string_view progression);
	void ProgressionCardPressed(int rewardLevel, bool isPremium); // one that can't be collected yet
	void DailyRewardScreenOpenedEvent(int rewardDay, std::string_view reason);
	void DailyRewardScreenClosedEvent();
	void ShopScreenOpened(std::string_view openedFrom); // the window before it
	void OfferShown(std::string_view offer, OfferShowReason reason);
	void OfferClosed(std::string_view offer, OfferShowReason reason);
	void SocialNetworkBannerClosed();
	void ForceUpdateBannerShown();
	void ForceUpdateButtonPressed();
	void ForceUpdateBannerClosed();

	// The run
	void ControlGroup(); // at every start
	void GameLoaded();
	void SendInGameTrackingEvent(int counter, int activationNumber);
	void DebugPanelVisibilityChanged(bool isVisible);
	void ReportSwitchingSettingsData(const DeviceTrackingData* device, QualityLevel quality,
		DynamicQualityStage previousSettings, DynamicQualityStage newSettings, std::string_view gradeType, int targetSfr,
		int averageFps, int slowFrameRatio, int partQualityIndex);

protected:
	virtual bool TracksTapsOnBlockedRewards() const = 0;
};

} // namespace rooftop
