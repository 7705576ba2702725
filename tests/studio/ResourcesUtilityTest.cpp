/*
 * Tests that unloading unused assets logs its beginning and its end.
 */
#include "studio/ResourcesUtility.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;

TEST(ResourcesUtility, TellsWhenUnloadingBeginsAndEnds)
{
	Context fresh;
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Flows flows;
	Task<> unloading = flows.Start(ResourcesUtility::UnloadUnusedAssets());
	// The first message is there before any frame has run; a single frame is then enough to finish
	// the task.
	ASSERT_EQ(lines.size(), 1u);
	EXPECT_EQ(lines[0].Message, "Start unloading unused assets");
	FrameLoop::Current().RunFrame(0.1f);
	ASSERT_EQ(lines.size(), 2u);
	EXPECT_EQ(lines[1].Message, "End unloading unused assets");
	EXPECT_FALSE(unloading.IsPending());
}
