#pragma once

namespace rooftop {

class IInteractableObject;

// The bubbles over what the player can use.
class IInteractableObjectIndicatorsService
{
public:
	virtual ~IInteractableObjectIndicatorsService() = default;

	virtual void SpawnBubbleIndicator(IInteractableObject& object) = 0;
	virtual void DestroyBubbleIndicator(IInteractableObject& object) = 0;
	virtual void SetActiveBubbleIndicator(IInteractableObject& object, bool isInteractable) = 0;
	virtual void DestroyAll() = 0; // called before another scene comes
};

} // namespace rooftop
