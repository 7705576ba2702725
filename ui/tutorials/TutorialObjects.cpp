/*
 * Keeps tagged objects in a map and looks them up by tag.
 */
#include "ui/tutorials/TutorialObjects.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

void TutorialObjects::RegisterTutorialObject(const std::string& tag, SceneObject& object) { _objects[tag] = object; }

SceneObject* TutorialObjects::GetObjectByTag(std::string_view tag) const
{
	const auto found = _objects.find(tag);
	// A tag whose object is gone counts as not found.
	return found != _objects.end() && found->second ? found->second.Get() : nullptr;
}

} // namespace rooftop
