/*
 * Binds the drone's debug switch on the cheat panel straight to the field that ShowAttackSphere()
 * reads.
 */
#include "app/testing/pages/FireflyDroneCheatOptions.h"

#include "app/testing/DebugOptions.h"

namespace rooftop {

void FireflyDroneCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Riderid Drone");
	options.Value("ShowAttackSphere", _showAttackSphere);
}

} // namespace rooftop
