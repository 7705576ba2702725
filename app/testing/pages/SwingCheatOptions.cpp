#include "app/testing/pages/SwingCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "game/skills/SwingDebugSettings.h"

namespace rooftop {

void SwingCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Web swing", 10);
	options.Value("Floor Force", _swings.ApplyFloorForce);
	options.Value("Building Force", _swings.ApplyBuildingForce);
	options.Value("Tension Force", _swings.ApplyTensionForce);
	options.Value("Update Rope Length", _swings.UpdateRopeLength);
}

} // namespace rooftop
