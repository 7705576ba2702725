/*
 * Finds a scene's attributes by going through the list in order.
 */
#include "game/units/SceneAttributeConfigs.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SceneAttributeConfig, SceneId, Player, Enemy)
DESCRIBE(SceneAttributeConfigs, SceneAttributes)

const SceneAttributeConfig* SceneAttributeConfigs::GetSceneAttributeConfigBySceneId(const SceneId& sceneId) const
{
	const auto found = std::ranges::find(SceneAttributes, sceneId, &SceneAttributeConfig::SceneId);
	// Points into `SceneAttributes`, so don't keep it longer than that list.
	return found == SceneAttributes.end() ? nullptr : found;
}

} // namespace rooftop
