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
	float MinCastDistance = 0; // metres ahead of the hero
	float MaxCastDistance = 0; // cars of missions can be reached from farther away
	float IgnoreZipPointsDistance = 0; // only enemies may be nearer than this
	float CastSphereRadius = 0;
	float CastCapsuleHeight = 0;
	float CastCapsuleVerticalOffset = 0;

	// A place's distance from the aim decides. Another place must be nearer to it by `Tolerance` to replace the current one.
	float FixedPointCompensation = 0; // fixed places count as nearer by this
	float Tolerance = 0;
	float LockedDistance = 0; // up to here the current place stays, even if the cast misses it

	LayerMask CastLayerMask;        // the layers of web handles
	LayerMask EnvironmentLayerMask; // what stops webs, and what swings hang on

	// Swings look around an ideal place, which lies so far ahead of the hero and so many degrees above him.
	float SwingIdealWebLength = 0;
	float SwingMinimalWebLength = 0;
	float SwingIdealWebHorizontalAngle = 0;
	float SwingIdealWebVerticalAngle = 0; // how far aside the rays go on from there; degrees
	float SwingTolerantHandDistance = 0;  // the wanted hand's place may be worse than the other's by this
	int SwingRaysCount = 1;               // rays on each side
	bool UseMovementJoystickDirection = false; // the stick leads the swing aside, by so many degrees at most
	float JoystickDirectionMaxAngle = 0;

	// If the rays find nothing, a wall beside the hero will do, or in the scene's swing volume the ideal place itself.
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
