/*
 * Checks that the build number and the commit hash come from a living Engine, and that both read
 * "null" without one.
 */
#include "app/settings/AppBuildInfoProvider.h"
#include "base/Context.h"
#include "engine/Engine.h"

using namespace rooftop;

TEST(AppBuildInfoProvider, KnowsBothTextsOrNone)
{
	{
		Engine engine;
		AppBuildInfoProvider build;
		EXPECT_EQ(build.GetBuildNumber(), "1");
		EXPECT_EQ(build.GetCommitHash(), "development");
	}
	Context empty;
	AppBuildInfoProvider build;
	EXPECT_EQ(build.GetBuildNumber(), "null");
	EXPECT_EQ(build.GetCommitHash(), "null");
}
