#pragma once

#include "engine/physics/CastHit.h"

#include <optional>

namespace rooftop {

enum class IkGoal;

// What a unit finds around its body: walls to run along, edges to climb over. Nothing is kept between calls; what was
// met is for use at once. The body's up points away from the wall that it climbs. For other searches ask `Physics`.
class IObstaclesDetector
{
public:
	using Found = std::optional<CastHit>;

	virtual ~IObstaclesDetector() = default;

	virtual Found HasWallForward() const = 0;
	virtual Found HasWallForwardForHanging() const = 0; // a wall that goes on above the unit's head
	virtual Found IsAvailableWallRunning() const = 0;   // a wall ahead, to the left or to the right
	virtual bool HasCeiling(const Vector3& bodyCenter, float height) const = 0;

	// These are for a unit that climbs on a wall.
	virtual Found HasWallUnderBody(float forwardOffset = 0) const = 0;
	virtual Found HasWallForwardClimbing() const = 0;
	virtual Vector3 ClimbBonePosition(IkGoal goal) const = 0; // where a hand or foot rests on the wall

	// Finds the ground or wall a bit further ahead on the unit's way, and nothing at an edge. By default the authored distance
	// counts.
	virtual Found HasEdgeForwardWhileClimbing(std::optional<float> edgeDistance = {}) const = 0;
	virtual Found HasSurfaceUnderEdge(const Vector3& currentWall, std::optional<float> edgeDistance = {}) const = 0;

	virtual Found HasSurface(const Vector3& offset, const Vector3& directionToSurface, float rayLength) const = 0;
	virtual Found IsSurfaceOnWallDetected(
		const Vector3& moveDirection, const Vector3& normalToSurface, const Vector3& rayStartOffset) const = 0;
};

} // namespace rooftop
