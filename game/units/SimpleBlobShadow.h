#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

// The dark spot on the ground below a unit. Its object stands on its own in the scene.
class SimpleBlobShadow : public Component
{
public:
	Ref<SceneObject> FollowBone;
	float BlobShadowSize = 1;
	float DistanceScale = 2;
	float Offset = 0.1f; // above the ground; it never lies lower than this in the world
	LayerMask GroundLayerMask;
	float RayDist = 5;   // how deep the ground is looked for, from a metre above the bone

	void ChangeVisibility(bool isVisible);

	// The higher the unit is above the floor, the larger the spot.
	void SetScale(float floorDistance);

	void LateUpdate() override;

	DESCRIBED(SimpleBlobShadow)

private:
	void ShowSpot(bool isShown);

	bool _isVisible = true;
	Vector3 _lastBone; // where the bone and the spot were when one of them last moved
	Vector3 _lastPosition;
};

} // namespace rooftop
