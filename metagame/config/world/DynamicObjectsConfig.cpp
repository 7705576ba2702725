/*
 * Describes the settings of the dynamic object groups, the list that holds them, and the records
 * for group names and traffic.
 */
#include "metagame/config/world/DynamicObjectsConfig.h"

namespace rooftop {

DESCRIBE(DynamicObjectGroupConfig, Id, DelayBeforeRemove, MaxObjectsAmount, PreferredObjectsAmount,
	MaxObjectsOnCell, SpawnTickRate, DisableTick, DisableShuffle)
DESCRIBE(DynamicObjectsConfig, Groups)
DESCRIBE(DynamicGroupNamesConfig, GroupNames)
DESCRIBE(TrafficConfig, UnitsCount, CarsCount)

} // namespace rooftop
