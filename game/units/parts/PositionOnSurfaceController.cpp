/*
 * Moves a unit each frame by as much as the surface under it has moved, within a speed limit. What
 * the limit or the body holds back is carried over to later frames.
 */
#include "game/units/parts/PositionOnSurfaceController.h"

#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

namespace rooftop {

DESCRIBE_DERIVED(PositionOnSurfaceController, UnitComponent, MaxMoveSpeed)

bool PositionOnSurfaceController::CanCarry(const SceneObject& surface) const
{
	return surface.IsActiveInHierarchy()
		&& !Unit().Movement().Settings().NotSyncPositionSurfacesLayer.Has(surface.Layer());
}

void PositionOnSurfaceController::Update()
{
	const Ref<SceneObject>& surface = Unit().State().WalkingSurface();
	if (!surface || !CanCarry(*surface))
	{
		// Forgetting the surface and the debt keeps the unit from being pulled after something it
		// has left.
		_surface = nullptr;
		_missing = Vector3::Zero;
		return;
	}
	if (_surface != surface)
	{
		_surface = surface;
		// Starts from where the new surface is now, so that stepping onto it causes no jump.
		_surfacePosition = surface->Position();
	}
	const Vector3 wanted = _missing + surface->Position() - _surfacePosition;
	_surfacePosition = surface->Position();
	if (wanted == Vector3::Zero)
		return;

	IUnitBody& body = Unit().Body();
	const Vector3 before = body.Position();
	body.Move(MoveTowards(Vector3::Zero, wanted, MaxMoveSpeed * FrameTime()));
	// Measured by the body's real movement: if 0.1 was wanted and 0.04 was made, 0.06 remains.
	_missing = wanted - (body.Position() - before);
}

} // namespace rooftop
