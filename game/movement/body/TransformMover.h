#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

class SceneObject;

// Moves enemies, which is cheaper than a character that slides along things. It follows the ground, up any step that isn't
// above the hips, and stops at walls.
class TransformMover
{
public:
	TransformMover();

	// `height` is how high the hips are above the feet.
	void Move(SceneObject& body, const Vector3& offset, float height, float radius);

	// Whether the body stood on the ground after its last move, and neither of them has moved since.
	bool IsGrounded(const SceneObject& body) const;

private:
	LayerMask _environment;
	bool _isGrounded = false;
	Vector3 _place; // where the body was after its last move
	Ref<SceneObject> _ground;
	Vector3 _groundPosition;
};

} // namespace rooftop
