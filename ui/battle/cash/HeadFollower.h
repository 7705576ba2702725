#pragma once

#include "base/maths/Vector3.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

// Floats over somebody's head, and follows him a little late.
class HeadFollower : public ViewPart
{
public:
	Vector3 HeadOffset; // in units of the canvas
	Ref<SceneObject> Head;

	void Follow(); // begins right over the head
	void Stay() { _isFollowing = false; }
	bool IsFollowing() const { return _isFollowing; }

	void LateUpdate() override;

	DESCRIBED(HeadFollower)

private:
	Vector3 PlaceOverHead() const;

	bool _isFollowing = false;
};

} // namespace rooftop
