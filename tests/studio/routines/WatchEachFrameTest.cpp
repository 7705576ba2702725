/*
 * Tests a watch that compares a value once a frame and tells its listener about changes until the
 * subscription ends.
 */
#include "studio/routines/WatchEachFrame.h"

#include "tests/FlowFixture.h"

using namespace rooftop;
using testing::ElementsAre;

struct WatchEachFrameTest : FlowFixture
{
	int Health = 100;
	std::vector<int> Seen;
};

TEST_F(WatchEachFrameTest, TellsEachChangeOnceUntilItEnds)
{
	Subscription watch = WatchEachFrame([this] { return Health; }, [this](int health) { Seen.push_back(health); });
	EXPECT_THAT(Seen, ElementsAre(100)) << "at once";
	RunFrames(1);
	// Two changes between frames: only the last is ever seen.
	Health = 50;
	Health = 20;
	RunFrames(2);
	EXPECT_THAT(Seen, ElementsAre(100, 20));
	watch.End();
	Health = 0;
	RunFrames(1);
	EXPECT_THAT(Seen, ElementsAre(100, 20));
}

TEST_F(WatchEachFrameTest, AnErrorEndsNobodyElsesWatch)
{
	auto look = [this] { return Health; };
	int looks = 0;
	Subscription failing = WatchEachFrame(look, [](int health) {
		if (health < 100)
			throw std::runtime_error("no bar to show it");
	});
	// The first look, at once, gives 1; the second throws and ends this watch, so later frames add
	// no look. The failing listener stays and throws at 50, 20 and 0, which makes 3 + 1 errors.
	Subscription blind = WatchEachFrame([&] { return ++looks < 2 ? 1 : throw std::runtime_error("he is gone"); }, [](int) {});
	Subscription watch = WatchEachFrame(look, [this](int health) { Seen.push_back(health); });
	for (int health : {50, 20, 0})
	{
		Health = health;
		RunFrames(1);
	}
	EXPECT_THAT(Seen, ElementsAre(100, 50, 20, 0));
	EXPECT_EQ(looks, 2);
	EXPECT_EQ(Logged.size(), 4u) << "the bar each time, the one who is gone once";
}
