/*
 * Tells how many units a point has, which group a unit belongs to, and where he stands and is
 * born. Standing places come from the spawn variants, so Construct has to run before they are
 * asked for.
 */
#include "game/missions/places/ActionPoint.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(WaveUnitGroupConfig, Count, Preset, SpawnBehaviours)
DESCRIBE_DERIVED(ActionPoint, Component, UnitGroupConfigs, SpawnVariantType, InstancePoint)

int ActionPoint::GetTotalUnitsCount() const
{
	int count = 0;
	for (const WaveUnitGroupConfig& group : UnitGroupConfigs)
		count += group.Count;
	return count;
}

const WaveUnitGroupConfig& ActionPoint::GetUnitGroup(int unitIndex) const
{
	int count = 0;
	// With counts of 2 and 3, index 1 is below 2 and gives the first group, index 4 is below 5 and
	// gives the second, and 5 throws.
	for (const WaveUnitGroupConfig& group : UnitGroupConfigs)
		if (unitIndex < (count += group.Count))
			return group;
	throw InvalidOperationException(Format("unitIndex({0}) is greater than the number of units", unitIndex));
}

SpawnPlace ActionPoint::GetActionPointInfo(int unitIndex) const
{
	return _spawnVariants->GetSpawnPosition(
		SpawnVariantType, {Object().Position(), Object().Rotation()}, unitIndex, GetTotalUnitsCount());
}

SpawnPlace ActionPoint::GetInstancePointInfo(int unitIndex) const
{
	if (InstancePoint)
		return {InstancePoint->Position(), InstancePoint->Rotation()};
	return GetActionPointInfo(unitIndex);
}

} // namespace rooftop
