/*
 * Gives two registry interfaces one implementation: the template derives from the interface it is
 * given, and each registry has a map of its own.
 */
#pragma once

#include "game/interactions/ITutorialTargetObjectRegistry.h"

#include <map>
#include <vector>

namespace rooftop {

template<class Registry>
class ObjectsByTag final : public Registry
{
public:
	void RegisterGameObject(const std::string& tag, SceneObject& object) override;
	void UnregisterGameObject(const std::string& tag, const SceneObject& object) override;
	std::span<const Ref<SceneObject>> FindGameObjects(std::string_view tag) const override;

private:
	// The transparent `std::less<>` lets a string_view find a tag without a temporary string.
	std::map<std::string, std::vector<Ref<SceneObject>>, std::less<>> _objects;
};

using GameObjectRegistry = ObjectsByTag<IGameObjectRegistry>;
using TutorialTargetObjectRegistry = ObjectsByTag<ITutorialTargetObjectRegistry>;

} // namespace rooftop
