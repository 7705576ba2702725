#pragma once

namespace rooftop {

// What acts on a hero who swings, besides his weight, and where he was. One for the whole game.
struct SwingDebugSettings
{
	bool DrawPathTrail = false;
	float PathTrailDuration = 0; // how many seconds each piece of the trail is seen
	bool ApplyFloorForce = true;
	bool ApplyBuildingForce = true;
	bool ApplyTensionForce = true;
	bool UpdateRopeLength = true;
};

} // namespace rooftop
