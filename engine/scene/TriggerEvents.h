#pragma once

#include "base/events/Event.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Tells outsiders what enters and leaves an object's triggers, or the triggers that it enters and leaves itself:
//
//     _arrival = TriggerEvents::Of(zone).Entered.Subscribe([this](Collider& visitor) { ... });
//
// The first who asks for it adds it to the object.
class TriggerEvents : public Component
{
public:
	static TriggerEvents& Of(SceneObject& object);

	Event<Collider&> Entered;
	Event<Collider&> Left; // not told of what is disabled or destroyed inside

	void WhenTriggerEntered(Collider& other) override { Entered.Tell(other); }
	void WhenTriggerLeft(Collider& other) override { Left.Tell(other); }

	DESCRIBED(TriggerEvents)
};

} // namespace rooftop
