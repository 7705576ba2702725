#pragma once

#include "game/interactions/IGameObjectRegistry.h"

#include <map>
#include <vector>

namespace rooftop {

class GameObjectRegistry final : public IGameObjectRegistry
{
public:
	void RegisterGameObject(const std::string& tag, SceneObject& object) override;
	void UnregisterGameObject(const std::string& tag, const SceneObject& object) override;
	std::span<const Ref<SceneObject>> FindGameObjects(std::string_view tag) const override;

private:
	std::map<std::string, std::vector<Ref<SceneObject>>, std::less<>> _objects;
};

} // namespace rooftop
