/*
 * Implements a registry of scene objects by tag on top of whichever interface it is given.
 * Registering, unregistering and finding share one map from a tag to its references, in order of
 * registration.
 */
#pragma once

#include "engine/scene/SceneObject.h"
#include "studio/scene/IGameObjectRegistry.h"

#include <algorithm>
#include <map>
#include <vector>

namespace rooftop {

// Registry must declare the three methods below as virtual with these signatures, or the overrides
// don't compile.
template<class Registry>
class ObjectsByTag final : public Registry
{
public:
	void RegisterGameObject(const std::string& tag, SceneObject& object) override
	{
		std::vector<Ref<SceneObject>>& known = _objects[tag];
		// Drops references to objects that are gone, so the list doesn't keep growing. Duplicates
		// aren't looked for: an object registered twice is listed twice.
		std::erase_if(known, [](const auto& other) { return !other; });
		known.push_back(object);
	}

	void UnregisterGameObject(const std::string& tag, const SceneObject& object) override
	{
		std::vector<Ref<SceneObject>>& known = _objects[tag];
		// Objects are compared by key. Only the first match is removed, so one that was registered
		// twice needs two calls.
		const auto found =
			std::ranges::find_if(known, [&](const auto& other) { return other.Key() == AnyRef::KeyOf(object); });
		if (found != known.end())
			known.erase(found);
	}

	std::span<const Ref<SceneObject>> FindGameObjects(std::string_view tag) const override
	{
		const auto found = _objects.find(tag);
		// An unknown tag gives an empty span and adds nothing to the map. Otherwise the span
		// points into the stored vector, so registering or unregistering under the same tag can
		// invalidate it.
		return found == _objects.end() ? std::span<const Ref<SceneObject>>() : found->second;
	}

private:
	// The transparent std::less<> lets find take a string_view without building a string.
	std::map<std::string, std::vector<Ref<SceneObject>>, std::less<>> _objects;
};

} // namespace rooftop
