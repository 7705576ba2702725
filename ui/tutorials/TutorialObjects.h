/*
 * Holds the objects that tutorials point at in a map from tag to reference.
 */
#pragma once

#include "base/Ref.h"
#include "ui/tutorials/ITutorialObjects.h"

#include <map>

namespace rooftop {

class TutorialObjects final : public ITutorialObjects
{
public:
	void RegisterTutorialObject(const std::string& tag, SceneObject& object) override;
	SceneObject* GetObjectByTag(std::string_view tag) const override;

private:
	// std::less<> lets find take a string_view without making a string of it.
	std::map<std::string, Ref<SceneObject>, std::less<>> _objects;
};

} // namespace rooftop
