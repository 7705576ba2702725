#pragma once

#include "base/ids/LocalizationId.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"

namespace rooftop {

class SceneObject;
struct Quaternion;

// Somebody to talk to, or something to use.
class IInteractableObject
{
public:
	virtual ~IInteractableObject() = default;

	virtual const std::string& Name() const = 0; // for analytics
	virtual void SetName(std::string name) = 0;

	virtual LocalizationId InteractionLabel() const = 0;
	virtual bool IsInteractable() const = 0;
	virtual Vector3 Position() const = 0;
	virtual SceneObject& IndicatorAnchor() const = 0;
	virtual bool CanAutoStart() const = 0; // whether it begins as soon as the player comes, without a button
	virtual bool CanInteract() const = 0;  // whether the player can begin it now, in either way

	virtual void SetInteractionState(bool isInteractable) = 0;
	virtual Flow<> StartInteraction() = 0;
	virtual Flow<> StartIdle() = 0;        // until somebody interacts
	virtual void SetPositionAndRotation(const Vector3& position, const Quaternion& rotation) = 0;
};

} // namespace rooftop
