#include "game/interactions/registry/GameObjectRegistry.h"

#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

void GameObjectRegistry::RegisterGameObject(const std::string& tag, SceneObject& object)
{
	std::vector<Ref<SceneObject>>& known = _objects[tag];
	std::erase_if(known, [](const auto& other) { return !other; });
	known.push_back(object);
}

void GameObjectRegistry::UnregisterGameObject(const std::string& tag, const SceneObject& object)
{
	std::vector<Ref<SceneObject>>& known = _objects[tag];
	const auto found =
		std::ranges::find_if(known, [&](const auto& other) { return other.Key() == AnyRef::KeyOf(object); });
	if (found != known.end())
		known.erase(found);
}

std::span<const Ref<SceneObject>> GameObjectRegistry::FindGameObjects(std::string_view tag) const
{
	const auto found = _objects.find(tag);
	return found == _objects.end() ? std::span<const Ref<SceneObject>>() : found->second;
}

} // namespace rooftop
