#pragma once

#include "base/Ref.h"

#include <span>
#include <string>
#include <string_view>

namespace rooftop {

class SceneObject;

// Finds things in the scene by a tag, under which they have announced themselves.
class IGameObjectRegistry
{
public:
	virtual ~IGameObjectRegistry() = default;

	virtual void RegisterGameObject(const std::string& tag, SceneObject& object) = 0;
	virtual void UnregisterGameObject(const std::string& tag, const SceneObject& object) = 0;

	// In the order in which they announced themselves. The list is live and may hold references to things that are gone.
	virtual std::span<const Ref<SceneObject>> FindGameObjects(std::string_view tag) const = 0;
};

} // namespace rooftop
