/*
 * Lists the fields that the description of `Skin` covers.
 */
#include "game/units/Skin.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(Skin, Prefab, SkinIndex, HasSkinnedVfx)

} // namespace rooftop
