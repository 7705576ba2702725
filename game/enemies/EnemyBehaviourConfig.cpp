/*
 * Describes for the records how a kind of enemy perceives, searches, dodges and fights, and
 * includes the full types of the skills, stages, tactics and animations that the header only
 * declares.
 */
#include "game/enemies/EnemyBehaviourConfig.h"

#include "game/enemies/MovementTacticConfigs.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/skills/SkillModel.h"
#include "game/skills/UnitStage.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// Both lists name all fields of their struct, in the order of the header. Keep them in step when a
// field is added or renamed.
DESCRIBE(EnemyBehaviourConfiguration, DetectionDistance, FieldOfView, IgnoreLayersToDetectPlayerBones, DetectionBones,
	DetectPlayerDelay, MinDetectRadius, MaxDetectRadius, NotifyAlliesDistance, LastTargetPositionRandomOffsetRange,
	EnemyLooseTime, EnemyStandTime, WanderMinPauseDuration, WanderMaxPauseDuration, WanderMinDistance, WanderMaxDistance,
	WanderRate, WanderTargetRetries, DoNotWaitForSkillCompletions, UseCustomAttackSeriesCooldown, UseThreatMaxValue,
	CanUseEvasion, EvadeSkillModel, EvasionChance, MaxEvasionsInARow, HasSpawningAnimation, SpawningAnimation)
DESCRIBE(EnemyBehaviourConfig, GroupId, AttackSeriesCooldown, Series, MovementTactics, EnemyBehaviourConfiguration,
	Stages)

} // namespace rooftop
