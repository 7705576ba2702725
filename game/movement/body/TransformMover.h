#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

class SceneObject;

// Moves enemies: cheaper than a character who slides along things. It follows the ground, up any step that isn't above the
// hips, and stops at walls.
class TransformMover
{
public:
	TransformMover();

	// The height is that of its hips.
	void Move(SceneObject& body, const Vector3& offset, float height, float radius);

	// It stood on the ground at its last move, and both are still there.
	bool IsGrounded(const SceneObject& body) const;

private:
	LayerMask _environment;
	bool _isGrounded = false;
	Vector3 _place; // after the last move
	Ref<SceneObject> _ground;
	Vector3 _groundPosition;
};

} // namespace rooftop
