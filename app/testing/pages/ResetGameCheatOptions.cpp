#include "app/testing/pages/ResetGameCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "engine/phone/AppLife.h"
#include "engine/preferences/Preferences.h"
#include "studio/online/IRemoteDataService.h"

namespace rooftop {

void ResetGameCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Reset Game", 8);
	options.Action("Reset", &ResetGame);
	options.Action("Fetch Remote Config", [this] { _flows.Start(_remote.LoadData({})); });
}

// The running game keeps its state until it has ended, since its services save to the last moment.
void ResetGameCheatOptions::ResetGame()
{
	Preferences::Current().DeleteAllAtEnd();
	AppLife::Current().Quit();
}

} // namespace rooftop
