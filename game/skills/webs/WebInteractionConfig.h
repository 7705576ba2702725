#pragma once

#include "base/ids/UnitId.h"
#include "base/records/Describe.h"
#include "engine/scene/LayerMask.h"
#include "game/skills/IWebHandle.h"

namespace rooftop {

// What a hero's webs stick to.
struct UnitWebInteractionConfig
{
	rooftop::UnitId UnitId{""};
	List<WebHandleType> AvailableHandleTypes = Empty;

	DESCRIBED(UnitWebInteractionConfig)
};

// The resource "WebInteraction": how places for webs are found. A capsule is cast from beside the hero to where the camera
// looks; what lies nearest to the middle of the picture wins. Metres.
struct WebInteractionConfig
{
	float MinCastDistance = 0; // ahead of the hero
	float MaxCastDistance = 0; // cars of missions can be reached from farther away
	float IgnoreZipPointsDistance = 0; // what isn't an enemy must be farther away
	float CastSphereRadius = 0;
	float CastCapsuleHeight = 0;
	float CastCapsuleVerticalOffset = 0;

	// How far off the aim a place counts, and by how much another must be better to take its place.
	float FixedPointCompensation = 0; // fixed ones count as nearer
	float Tolerance = 0;
	float LockedDistance = 0; // the current one stays up to there, though the cast misses it

	LayerMask CastLayerMask;        // where handles are
	LayerMask EnvironmentLayerMask; // what no web gets through, and what swings hang on

	// Swings look around an ideal place: so far ahead of the hero, that many degrees above him.
	float SwingIdealWebLength = 0;
	float SwingMinimalWebLength = 0;
	float SwingIdealWebHorizontalAngle = 0;
	float SwingIdealWebVerticalAngle = 0; // how far aside the rays go on from there; degrees
	float SwingTolerantHandDistance = 0;  // the wanted hand's place may be worse by this
	int SwingRaysCount = 1;               // on each side
	bool UseMovementJoystickDirection = false; // the stick leads the swing aside, by so many degrees at most
	float JoystickDirectionMaxAngle = 0;

	// Where rays find nothing: a wall beside him. In the scene's swing volume the ideal place itself will do.
	bool AlwaysFindWallClosestPoint = false;
	float WallDetectionSphereCastRadius = 0;
	float WallDetectionSphereCastDistance = 0;
	bool IsIdealSwingingPointFallbackEnabled = false;
	bool AlwaysUseIdealSwingingPoint = false;

	UnitWebInteractionConfig DefaultUnitConfig;
	List<UnitWebInteractionConfig> UnitConfigSet = Empty;

	const UnitWebInteractionConfig& GetUnitConfig(UnitId unitId) const;

	DESCRIBED(WebInteractionConfig)
};

} // namespace rooftop
