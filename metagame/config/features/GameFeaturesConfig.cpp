/*
 * Describes the feature switches and finds one by name. Find works from the described members, so
 * a switch must stand in the list below as well as in the struct, or conditions can't reach it.
 */
#include "metagame/config/features/GameFeaturesConfig.h"

namespace rooftop {

DESCRIBE(PortalMissionsActivation, IsEnabledOnMissionComplete, IsEnabledOnTimer)
DESCRIBE(GameFeaturesConfig, IsPremiumSubscriptionEnabled, IsNoAdsPromoEnabled, IsInAppPurchaseEnabled,
	IsNeedScrollOnProgressionFirstOpen, IsEnemyAnimatorCullingEnabled, PortalMissions,
	IsAirComboTutorialDisabled, IsDistrictProgressionLevelUpNotifierDisabled,
	IsOnlyOneEnemySpawnOnFrameEnabled, IsOnlyOneEnemyActiveOnFrameEnabled, IsAppLovinSelectiveInitEnabled,
	IsInactiveDependsOnFreeplayDisabled, IsQualitySettingsEnabled, UseCustomInputDisableDelayForWinAnimation,
	IsHighlightRenderFeatureDisabled, IgnoreMissionConflictSkipReasonForAds, IsLoadingSpriteEnabled,
	IsInteractionHintEnabled, IsCollectRewardsInAnyOrderEnabled,
	IsDistrictProgressionCollectExitButtonAlwaysEnabled, IsWeeklyDailyRewardsEnabled, IsPopupsAtStartDisabled,
	IsAdaptiveResolutionScaleEnabled, IsBattlePassEnabled, TrackTapsOnBlockedBattlePassReward,
	IsIndicatorsUpdateEnabled, IsAlternativeIndicatorsEnabled, IsMRECEnabled)

std::optional<bool> GameFeaturesConfig::Find(const FeatureId& feature) const
{
	for (const Member& member : AllMembers(RecordOf<GameFeaturesConfig>::Info))
		if (member.Name == feature.View() && member.Type->Shape == Shape::Bool)
			return *static_cast<const bool*>(member.In(this));
	// Keeps an unknown name apart from a switch that is off, which gives false.
	return std::nullopt;
}

} // namespace rooftop
