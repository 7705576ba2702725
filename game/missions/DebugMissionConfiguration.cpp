/*
 * Lists the record's fields; `SceneObject` is included since the header only declares it.
 */
#include "game/missions/DebugMissionConfiguration.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(DebugMissionConfiguration, MissionEnvironmentPrefab, SpawnPointPrefab)

} // namespace rooftop
