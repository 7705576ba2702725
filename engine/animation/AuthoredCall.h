#pragma once

#include "base/records/Describe.h"
#include "engine/scene/As.h"

namespace rooftop {

class SceneObject;

// A call that content attaches to an event, such as a click. It calls a method of the components on an object, which
// offer the same methods as to animation clips.
//
//     { "$type": "Button", "Calls": [{ "Target": "Hud/Star", "Method": "PlaySound", "Argument": "Chime" }] }
struct AuthoredCall
{
	Ref<SceneObject> Target;
	std::string Method;
	std::string Argument; // a text, or the name of an asset

	void Run() const;

	DESCRIBED(AuthoredCall)
};

} // namespace rooftop
