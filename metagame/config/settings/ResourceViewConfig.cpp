/*
 * Lists the fields of ResourceViewConfig for its record description.
 */
#include "metagame/config/settings/ResourceViewConfig.h"

namespace rooftop {

DESCRIBE(ResourceViewConfig, Resource, SpriteAssetId)

} // namespace rooftop
