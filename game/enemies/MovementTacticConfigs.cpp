/*
 * Describes the settings of movement for the records and finds the set that a kind of enemy uses.
 * `GetConfigSet` prefers the enemy's own set and otherwise asks the preset by id.
 */
#include "game/enemies/MovementTacticConfigs.h"

#include "base/AssertUtils.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(AbstractBaseTacticConfig, ExecuteDuration, MoveSpeed, LookAtTarget, AngleToStartRotate, AngleToStopRotate,
	RotateStep, AnimationRotateAngle, RotateToTargetDelay)
RULE(AbstractBaseTacticConfig, RotateStep, AtLeast(0.1))
DESCRIBE_DERIVED(KeepDistanceTacticConfig, AbstractBaseTacticConfig, AllowedDistance)
DESCRIBE_DERIVED(LostTargetMovementTacticConfig, AbstractBaseTacticConfig, DistanceRange)
DESCRIBE_DERIVED(
	RandomMoveTacticConfig, AbstractBaseTacticConfig, TargetAreasRadius, UnitAreasRadius, StayInPointDuration)
DESCRIBE_DERIVED(RetreatMovementTacticConfig, AbstractBaseTacticConfig, DistanceRange, AngleRange)
DESCRIBE(MovementTacticConfigSet, Key, IdleConfig, KeepDistance, RandomMoveInAttackReady, RandomMoveInAttackRecovery, Retreat,
	LostTarget, RunAway)
DESCRIBE(MovementTacticConfigsPreset, ConfigSet)
RULE(MovementTacticConfigsPreset, ConfigSet, Needed())
DESCRIBE_DERIVED(EnemyWalkList, Splitter, Values)
DESCRIBE(EnemyMovementTacticSettings, ConfigId, CustomConfigSet, WaitTacticList, ReadyForAttackList)

const MovementTacticConfigSet* MovementTacticConfigsPreset::GetSettings(MovementTacticConfigId id) const
{
	// The first set with this key counts, so a second one with the same key is never reached. The
	// result points into `ConfigSet` and is valid only as long as that list stays unchanged.
	for (const MovementTacticConfigSet& set : ConfigSet)
		if (set.Key == id.View())
			return &set;
	return nullptr;
}

const MovementTacticConfigSet& EnemyMovementTacticSettings::GetConfigSet(const MovementTacticConfigsPreset* preset) const
{
	// With a custom set, neither the preset nor the id is looked at, so the preset may then be
	// null. Without both, the result is null and the assertion below stops it before it is
	// dereferenced.
	const MovementTacticConfigSet* set =
		CustomConfigSet ? CustomConfigSet.Get() : preset ? preset->GetSettings(ConfigId) : nullptr;
	AssertUtils::NotNull(set, "Movement tactic config set");
	return *set;
}

} // namespace rooftop
