/*
 * Fills the page of web swing options by binding each one to a field of the swing debug settings
 * or of the web interaction config. No setter stands between them, so a change here is seen by
 * whoever else reads the same two objects.
 */
#include "app/testing/pages/SwingCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "game/skills/SwingDebugSettings.h"
#include "game/skills/WebInteractionConfig.h"

namespace rooftop {

// The options refer to the fields themselves, so both structures must live as long as the list.
void SwingCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Web swing", 10);
	options.Value("Floor Force", _swings.ApplyFloorForce);
	options.Value("Building Force", _swings.ApplyBuildingForce);
	options.Value("Tension Force", _swings.ApplyTensionForce);
	options.Value("Update Rope Length", _swings.UpdateRopeLength);
	options.Value("Draw Path Trail", _swings.DrawPathTrail);
	options.Value("Path Trail Duration", _swings.PathTrailDuration, 0);
	options.Value("Use Movement Joystick Direction", _webs.UseMovementJoystickDirection);
	options.Value("Joystick Direction Max Angle", _webs.JoystickDirectionMaxAngle, 0);
	options.Value("Always Find Wall Closest Point", _webs.AlwaysFindWallClosestPoint);
	options.Value("Ideal Swinging Point Fallback", _webs.IsIdealSwingingPointFallbackEnabled);
	options.Value("Always Use Ideal Swinging Point", _webs.AlwaysUseIdealSwingingPoint);
}

} // namespace rooftop
