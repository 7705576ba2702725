/*
 * Runs a short flow through `UntilItEnds` and checks what the callback hears when the flow
 * finishes, throws or is stopped from outside.
 */
#include "game/core/UntilItEnds.h"

#include "engine/flow/Waits.h"
#include "tests/FlowFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct UntilItEndsTest : FlowFixture
{
	Flow<> Jump(std::string error)
	{
		co_await NextFrame();
		if (!error.empty())
			throw InvalidOperationException(error);
	}

	void Use(Flow<> steps)
	{
		// The callback stops the very owner that runs this flow, so it has to get through its own
		// stop and still write to `Told`.
		Owner.Start(UntilItEnds(std::move(steps), "JumpSkill", [this](bool isDone) {
			Owner.Stop(); // as a skill does that ends
			Told.push_back(isDone ? "done" : "interrupted");
		}));
	}
};

} // namespace

TEST_F(UntilItEndsTest, TellsItsOwnerHoweverItEnds)
{
	Use(Jump(""));
	EXPECT_THAT(Take(), IsEmpty());
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("done"));

	Use(Jump("the web is gone"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("interrupted"));
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "the web is gone");
	EXPECT_EQ(Logged[0].About, "JumpSkill");

	Use(Jump(""));
	Owner.Stop();
	// Jump needs one frame, so a late call would show within two.
	RunFrames(2);
	EXPECT_THAT(Take(), IsEmpty()) << "who stops it knows that it has ended";
}
