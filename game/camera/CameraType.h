#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the camera is wanted for. Which rig serves a type is the manager's business.
enum class CameraType
{
	Lobby = 0,
	Game = 1,                 // on foot out of battle
	GameClimb = 2,            // running on walls
	LevelComplete = 3,
	None = 4,                 // a skill's own camera has the picture
	Air = 5,                  // falling
	WebSwing = 6,
	Static = 7,               // stays where it is placed
	Battle = 8,
	Camera2D = 9,             // from the side; see `EnableCamera2D`
	CutsceneCamera = 10,
	WallHanging = 11,
	GroundedAccelerated = 12, // sprinting
	CarChaseLock = 13,        // looks at the chased car
	Gliding = 14,
};
ENUM(CameraType, Lobby, Game, GameClimb, LevelComplete, None, Air, WebSwing, Static, Battle, Camera2D,
	CutsceneCamera, WallHanging, GroundedAccelerated, CarChaseLock, Gliding)

} // namespace rooftop
