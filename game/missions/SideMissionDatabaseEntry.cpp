/*
 * Lists by name the described fields of a side mission and its points.
 */
#include "game/missions/SideMissionDatabaseEntry.h"

namespace rooftop {

DESCRIBE(SideMissionPoint, PrefabRotation, PointId)
DESCRIBE(SideMissionDatabaseEntry, Scene, Name, Reward, MetaGameType, MissionPrefabs, MissionPoints, IndicatorType)

} // namespace rooftop
