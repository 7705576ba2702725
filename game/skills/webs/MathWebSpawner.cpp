/*
 * Creates webs from the prefab and remembers them, so that ClearAll can destroy those that are
 * left. A new web has its config but is not shot yet, which is up to the caller.
 */
#include "game/skills/webs/MathWebSpawner.h"

#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/skills/webs/MathWeb.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

DESCRIBE(MathWebSpawnerSettings, WebPrefab, Default)
RULE(MathWebSpawnerSettings, WebPrefab, Needed())

Ref<IWebRenderer> MathWebSpawner::Spawn(const MathWebConfig& config)
{
	// Drops webs that have vanished, or the list would grow with every shot.
	std::erase_if(_webs, [](const Ref<SceneObject>& web) { return !web; });
	SceneObject& object = _objects.Instantiate(_settings->WebPrefab->Object(), true);
	_webs.emplace_back(object);
	auto& web = *object.Find<MathWeb>();
	web.Init(config);
	return web;
}

void MathWebSpawner::ClearAll()
{
	for (const Ref<SceneObject>& web : std::exchange(_webs, {}))
		if (web)
			web->Destroy();
}

} // namespace rooftop
