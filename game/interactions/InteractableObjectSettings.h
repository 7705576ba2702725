#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;

// The bubble over something that the player can use.
struct InteractableObjectSettings
{
	std::shared_ptr<const SceneObject> BubbleIndicator; // a template with a `BubbleWorldSpaceIndicator`
	Vector3 BubbleIndicatorOffset;
	float BubbleShowDistance = 0;                       // it is seen from nearer than this
	SpriteAssetId BubbleIcon;

	DESCRIBED(InteractableObjectSettings)
};

} // namespace rooftop
