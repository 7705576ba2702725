#pragma once

#include "base/records/Describe.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

// How a kind of unit walks. Speeds are metres a second, before the scale that all units share.
struct MovementStats
{
	bool EnableWallClimbing = false;
	bool EnableWallRunning = false;
	bool RunByDefault = true;
	bool RunByDefaultAtSkill = false; // whether enemies run when they attack
	float WalkSpeed = 3;
	float RunSpeed = 6;
	float RotateAcceleration = 0;      // degrees a second
	float RotateClimbAcceleration = 0; // degrees a second, on a wall
	float MovementSpeedFading = 0.2f;  // lost each second by a unit that slows down
	float MovementSpeedAcceleration = 0.2f;

	DESCRIBED(MovementStats)
};

// What the layers of the world mean to those who move.
struct LayersConfig
{
	LayerMask CollisionLayer;
	LayerMask WalkableLayer;
	LayerMask NotFlyableLayer;              // what ends a flight or a swing
	LayerMask NotSyncPositionSurfacesLayer; // surfaces that carry nobody along

	DESCRIBED(LayersConfig)
};

// All settings of a unit's movement.
struct UnitMovementSettings : LayersConfig
{
	MovementStats Stats;
};

} // namespace rooftop
