/*
 * Names the template fields, one for each team, for their description.
 */
#include "game/units/UnitTemplatesSettings.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(UnitTemplatesSettings, EnemyTemplate, PlayerTemplate, NpcTemplate)

} // namespace rooftop
