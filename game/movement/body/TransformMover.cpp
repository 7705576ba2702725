/*
 * Moves a body by setting its position after two rays from the hips: one down for the ground, one
 * along the step for walls. It remembers the place and the ground, from which `IsGrounded` answers
 * without another cast.
 */
#include "game/movement/body/TransformMover.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"

#include <limits>

namespace rooftop {

static constexpr float GroundTolerance = 0.01f;

TransformMover::TransformMover()
	: _environment(Layers::Current().Mask(
		  {LayerName::Environment, LayerName::Stage, LayerName::Area, LayerName::Car}))
{
}

void TransformMover::Move(SceneObject& body, const Vector3& offset, float height, float radius)
{
	Physics& physics = Physics::Current();
	const SearchFilter solid(_environment, false);
	const Vector3 feet = body.Position();
	const Vector3 hips = feet + Vector3::Up * height;

	// So low that without a hit the body neither counts as grounded nor is lifted.
	float ground = std::numeric_limits<float>::lowest();
	if (auto hit = physics.CastRay({hips, -Vector3::Up}, std::abs(offset.y) + height, solid))
	{
		ground = hit->Point.y;
		_ground = hit->Collider->Object();
		_groundPosition = _ground->Position();
	}
	_isGrounded = std::abs(ground - feet.y) <= GroundTolerance && offset.y <= GroundTolerance; // not while it is lifted

	Vector3 step = Vector2Utility::SetYAxis(offset, 0);
	// With a step of 0.4, a radius of 0.5 and a wall at 0.7, only 0.2 is left, so the step is
	// halved.
	if (step != Vector3::Zero)
		if (auto wall = physics.CastRay({hips, step}, step.Length() + radius, solid))
			step *= std::max(wall->Distance - radius, 0.0f) / step.Length(); // or else a long step would end inside the wall

	// Ground 0.3 above the feet lifts the body by 0.3, even if `offset.y` is negative.
	step.y = ground > feet.y + offset.y ? ground - feet.y : offset.y;
	_place = feet + step;
	body.SetPosition(_place);
}

bool TransformMover::IsGrounded(const SceneObject& body) const
{
	return _isGrounded && body.Position() == _place && _ground && _ground->IsActiveInHierarchy()
		&& _ground->Position() == _groundPosition;
}

} // namespace rooftop
