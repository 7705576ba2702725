/*
 * Runs the Windows scene for a few frames and expects nothing on standard error.
 */
#include "base/container/Container.h"
#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "ui/UIInstaller.h"

using namespace rooftop;

TEST(Game, StartsItsWindowsWithoutAWord)
{
	testing::internal::CaptureStderr();
	{
		// The block ends the engine before the capture is read, so its shutdown must be silent
		// too.
		Engine engine;
		Scenes::Current().Load("Windows");
		engine.Frames(1);
		Scenes::Current().Find<UIInstaller>()->InstallBindings(engine.Services());
		engine.Start();
		engine.Frames(2);
	}
	EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
}
