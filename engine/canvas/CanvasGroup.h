#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Fades its object with all below it, and says whether they hear the player.
class CanvasGroup : public Component
{
public:
	float Opacity = 1;
	bool IsInteractable = true; // buttons and sliders answer
	bool BlocksHits = true;     // touches end here; else they go through to what lies below

	// The result of all groups at the object and above it.
	static float OpacityOf(const SceneObject& object);
	static bool IsInteractableAt(const SceneObject& object);
	static bool IsHitAt(const SceneObject& object);

	DESCRIBED(CanvasGroup)
};

} // namespace rooftop
