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

	// These tell the object that came or left.
	virtual const Event<SceneObject&>& Entered() const = 0;
	virtual const Event<SceneObject&>& Left() const = 0;

	// Whether the body is inside. Ask this for units that have just appeared: `Entered` hasn't told of them yet.
	virtual bool Contains(const IUnitBody& body) const = 0;

	virtual bool IsActive() const = 0;
	virtual void SetActive(bool isActive) = 0;

	virtual ITriggerCollisionDetector& SetRadius(float radius) = 0;
	virtual ITriggerCollisionDetector& SetLayer(Layer layer) = 0;
};

// Adds a detector that moves with the unit's body. Its layer is "EnvironmentDecor".
ITriggerCollisionDetector& AddTriggerDetector(const IUnit& unit, std::string name);

} // namespace rooftop
