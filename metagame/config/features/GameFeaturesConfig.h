#pragma once

#include "base/ids/FeatureId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct PortalMissionsActivation
{
	bool IsEnabledOnMissionComplete = false;
	bool IsEnabledOnTimer = false;

	bool IsAnyEnabled() const { return IsEnabledOnMissionComplete || IsEnabledOnTimer; }

	DESCRIBED(PortalMissionsActivation)
};

// What can be switched on or off without a new build. Conditions know the switches by these names.
struct GameFeaturesConfig
{
	bool IsPremiumSubscriptionEnabled = false;
	bool IsNoAdsPromoEnabled = false;
	bool IsInAppPurchaseEnabled = false;                 // anything is sold for real money
	bool IsNeedScrollOnProgressionFirstOpen = false;     // a district's progression opens at the current reward
	bool IsEnemyAnimatorCullingEnabled = false;          // enemies out of sight aren't animated
	PortalMissionsActivation PortalMissions;
	bool IsAirComboTutorialDisabled = false;
	bool IsDistrictProgressionLevelUpNotifierDisabled = false; // and that of the battle pass
	bool IsOnlyOneEnemySpawnOnFrameEnabled = false;
	bool IsOnlyOneEnemyActiveOnFrameEnabled = false;
	bool IsAppLovinSelectiveInitEnabled = false;         // devices with little memory get ad units of their own
	bool IsInactiveDependsOnFreeplayDisabled = false;    // who does nothing is inactive, also in a mission
	bool IsQualitySettingsEnabled = false;               // the player can choose the quality
	bool UseCustomInputDisableDelayForWinAnimation = false;
	bool IsHighlightRenderFeatureDisabled = false;       // hero sense outlines nothing
	bool IgnoreMissionConflictSkipReasonForAds = false;  // nothing reads it
	bool IsLoadingSpriteEnabled = false;
	bool IsInteractionHintEnabled = false;
	bool IsCollectRewardsInAnyOrderEnabled = false;      // of a district's progression
	bool IsDistrictProgressionCollectExitButtonAlwaysEnabled = false; // else only where the next one costs an ad
	bool IsWeeklyDailyRewardsEnabled = false;
	bool IsPopupsAtStartDisabled = false;                // promotions come after a mission instead
	bool IsAdaptiveResolutionScaleEnabled = false;       // dense screens are drawn at the target density
	bool IsBattlePassEnabled = false;                    // else progress counts for the districts
	bool TrackTapsOnBlockedBattlePassReward = false;     // in analytics
	bool IsIndicatorsUpdateEnabled = false;              // all the time, by distance
	bool IsAlternativeIndicatorsEnabled = false;         // of campaign missions
	bool IsMRECEnabled = false;                          // rectangle ads, also where no interstitial is ready

	// Whether the switch of this name is on; none where there is no such switch.
	std::optional<bool> Find(const FeatureId& feature) const;

	DESCRIBED(GameFeaturesConfig)
};

} // namespace rooftop
