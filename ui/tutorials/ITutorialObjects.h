#pragma once

#include "base/events/Event.h"

#include <string>
#include <string_view>

namespace rooftop {

class SceneObject;

// What the tutorials of the menus can point at.
class ITutorialObjects
{
public:
	virtual ~ITutorialObjects() = default;

	mutable Event<> OnChange; // an object has come or gone

	// The object takes the place of the one that had the tag before.
	virtual void RegisterTutorialObject(const std::string& tag, SceneObject& object) = 0;

	virtual SceneObject* GetObjectByTag(std::string_view tag) const = 0; // null if there is none, or none any more
};

} // namespace rooftop
