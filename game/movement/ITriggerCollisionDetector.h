#pragma once

#include "base/events/Event.h"
#include "engine/scene/LayerMask.h"

#include <string>

namespace rooftop {

class IUnit;
class IUnitBody;
class SceneObject;

// A sphere around a unit that tells what comes into it and what leaves.
class ITriggerCollisionDetector
{
public:
	virtual ~ITriggerCollisionDetector() = default;

	// With the other object.
	virtual const Event<SceneObject&>& Entered() const = 0;
	virtual const Event<SceneObject&>& Left() const = 0;

	// For somebody who has just appeared, of whom nothing was told yet.
	virtual bool Contains(const IUnitBody& body) const = 0;

	virtual bool IsActive() const = 0;
	virtual void SetActive(bool isActive) = 0;

	virtual ITriggerCollisionDetector& SetRadius(float radius) = 0;
	virtual ITriggerCollisionDetector& SetLayer(Layer layer) = 0;
};

// A new one on the unit's body, with which it goes. It stands on the layer "EnvironmentDecor".
ITriggerCollisionDetector& AddTriggerDetector(const IUnit& unit, std::string name);

} // namespace rooftop
