#pragma once

namespace rooftop {

// For testers: what acts on a hero who swings, besides his weight. One for the whole game.
struct SwingDebugSettings
{
	bool ApplyFloorForce = true;
	bool ApplyBuildingForce = true;
	bool ApplyTensionForce = true;
	bool UpdateRopeLength = true;
};

} // namespace rooftop
