/*
 * Describes the suitcase record. The listed fields are inherited from ISuitcaseInfo, as the record
 * declares none itself.
 */
#include "metagame/config/world/SuitcaseConfig.h"

namespace rooftop {

DESCRIBE(SuitcaseConfig, SuitcaseRarity, IsBlowEnabled, DropChance, KilledEnemiesForChanceDrop,
	KilledEnemiesForGuaranteedDrop, BlowTimerSeconds, BlowRange, DisappearDistance, BlowDamage,
	BlowEffectName, ExcludeDropOnMissionEnvironments, IsNeedWaitForSuitcasesCollect, IsSuitcaseTimerEnabled,
	IsAdsEnabled)

} // namespace rooftop
