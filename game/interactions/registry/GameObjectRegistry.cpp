/*
 * Keeps lists of objects by tag, in the order of registration, so one tag may stand for several
 * objects. Dead references leave a list only when its tag is registered again, so callers must
 * test each reference they get.
 */
#include "game/interactions/registry/GameObjectRegistry.h"

#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

template<class Registry>
void ObjectsByTag<Registry>::RegisterGameObject(const std::string& tag, SceneObject& object)
{
	std::vector<Ref<SceneObject>>& known = _objects[tag];
	std::erase_if(known, [](const auto& other) { return !other; });
	known.push_back(object);
}

template<class Registry>
void ObjectsByTag<Registry>::UnregisterGameObject(const std::string& tag, const SceneObject& object)
{
	std::vector<Ref<SceneObject>>& known = _objects[tag];
	const auto found =
		std::ranges::find_if(known, [&](const auto& other) { return other.Key() == AnyRef::KeyOf(object); });
	if (found != known.end())
		known.erase(found);
}

template<class Registry>
std::span<const Ref<SceneObject>> ObjectsByTag<Registry>::FindGameObjects(std::string_view tag) const
{
	const auto found = _objects.find(tag);
	// The span views the stored list, so a later change under the same tag may invalidate it.
	return found == _objects.end() ? std::span<const Ref<SceneObject>>() : found->second;
}

// The methods are defined here and not in the header, so both kinds must be instantiated here.
template class ObjectsByTag<IGameObjectRegistry>;
template class ObjectsByTag<ITutorialTargetObjectRegistry>;

} // namespace rooftop
