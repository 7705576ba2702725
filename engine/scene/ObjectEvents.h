#pragma once

#include "base/events/Event.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Tells outsiders what becomes of an object. The first who asks for it adds it to the object.
class ObjectEvents : public Component
{
public:
	static ObjectEvents& Of(SceneObject& object);

	Event<> Disabled;
	Event<> Destroyed;

	void WhenDisabled() override { Disabled.Raise(); }
	void WhenDestroyed() override { Destroyed.Raise(); }

	DESCRIBED(ObjectEvents)
};

} // namespace rooftop
