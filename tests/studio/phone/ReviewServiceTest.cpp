#include "studio/phone/GPSReviewService.h"

#include "engine/phone/DeviceStandIn.h"
#include "engine/phone/InAppReviewStandIn.h"
#include "studio/phone/MockReviewService.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;

namespace rooftop {

class ReviewServiceTest : public RunsFixture
{
protected:
	// What the caller hears, and what was asked of the store.
	std::string Request()
	{
		std::string story;
		Run->Services().Resolve<IReviewService>().Request([&](bool isReady) {
			story += isReady ? "ready" : "failed";
		});
		Pass(2);
		for (const std::string& asked : std::exchange(InAppReviewStandIn::Current().Asked, {}))
			story += " " + asked;
		return story;
	}
};

TEST_F(ReviewServiceTest, AsksTheStoreForItsDialog)
{
	Run->Services().Bind<GPSReviewService>().As<IReviewService>().Single();
	EXPECT_EQ(Request(), "ready Request Launch");
	// Only Request() empties the store's record, so whatever this request without a callback asks
	// for shows up in the next story.
	Run->Services().Resolve<IReviewService>().Request({});
	InAppReviewStandIn::Current().Fails = true;
	EXPECT_EQ(Request(), "failed Request Request");
	DeviceStandIn::Current().Told.IsOnline = false;
	EXPECT_EQ(Request(), "");
}

} // namespace rooftop
