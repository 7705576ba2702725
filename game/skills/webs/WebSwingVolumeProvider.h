#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Collider;

// Where heroes may swing although there is nothing that a web could hang on: in the boxes around these colliders and around
// those of its object's children. The object's tag is "WebSwingVolume".
class WebSwingVolumeProvider final : public Component
{
public:
	List<Ref<Collider>> Colliders = Empty;

	bool Contains(const Vector3& point) const;

	// The top of the highest box that contains the point; 0 if none does.
	float GetMaxHeight(const Vector3& point) const;

	void WhenCreated() override;

	DESCRIBED(WebSwingVolumeProvider)
};

} // namespace rooftop
