#pragma once

#include "base/events/Event.h"
#include "engine/scene/LayerMask.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

struct ObstaclesDetectorSettings
{
	LayerMask WallsLayer;               // what counts as a wall or as ground
	float WallMinimalHeight = 0;        // metres above the feet at which walls are looked for
	float WallRayLength = 0;            // how far away walls are looked for, in radii of the body
	float HandsOnWallAttachOffset = 0;  // metres from the wall to a hand that rests on it
	float FootsOnWallAttachOffset = 0;
	float DetectEgdeDistance = 0;       // how far ahead edges are looked for

	DESCRIBED(ObstaclesDetectorSettings)
};

// It also tells an `IUnitDetectorArea` when the body touches it.
class ObstaclesDetector final : public UnitComponent, public IObstaclesDetector
{
public:
	ObstaclesDetectorSettings Settings;

	Found HasWallForward() const override;
	Found HasWallForwardForHanging() const override;
	Found IsAvailableWallRunning() const override;
	bool HasCeiling(const Vector3& bodyCenter, float height) const override;
	Found HasWallUnderBody(float forwardOffset) const override;
	Found HasWallForwardClimbing() const override;
	Vector3 ClimbBonePosition(IkGoal goal) const override;
	Found HasEdgeForwardWhileClimbing(std::optional<float> edgeDistance) const override;
	Found HasSurfaceUnderEdge(const Vector3& currentWall, std::optional<float> edgeDistance) const override;
	Found HasSurface(const Vector3& offset, const Vector3& directionToSurface, float rayLength) const override;
	Found IsSurfaceOnWallDetected(const Vector3& moveDirection, const Vector3& normalToSurface,
		const Vector3& rayStartOffset) const override;

	void WhenEnabled() override;
	void WhenDisabled() override { _contacts = {}; }

	DESCRIBED(ObstaclesDetector)

private:
	Found HasWallOnDirection(const Vector3& direction) const;
	Found FindHit(const Vector3& origin, const Vector3& direction, float length) const;

	Subscription _contacts;
};

} // namespace rooftop
