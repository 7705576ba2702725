/*
 * Tests the state machine of a button, where Press is called again and again while it is held and
 * Release once it is let go. The tests set the clock themselves, and the listener notes action,
 * state and duration in rounded milliseconds. A short press ends as a tap, while a long one tells
 * Hold repeatedly and no tap.
 */
#include "game/movement/InputStates.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Holds after a quarter of a second; time only passes by `Wait`.
struct InputStatesTest : testing::Test
{
	Context Fresh;
	std::vector<std::string> Told;
	InputStates Buttons{0.25f};
	double Now = 100;
	Subscription Listener;

	InputStatesTest()
	{
		Wait(0);
		Listener = Buttons.OnSetState.Subscribe([this](std::string_view action, ButtonState state, float duration) {
			Told.push_back(std::string(action) + " " + std::string(NameOf(state)) + " "
				+ std::to_string(std::lround(duration * 1000)));
		});
	}

	void Wait(double seconds) { FrameLoop::Current().Time().SetRealTime(Now += seconds); }
	void Press() { Buttons.GetActionState("Jump").Press(Buttons.HoldDelay()); }
	void Release() { Buttons.GetActionState("Jump").Release(); }
	std::vector<std::string> Take() { return std::exchange(Told, {}); }
};

} // namespace

TEST_F(InputStatesTest, AShortPressIsATap)
{
	Press();
	Wait(0.1);
	Press();
	Release();
	Release();
	EXPECT_THAT(Take(), ElementsAre("Jump Press 0", "Jump Tap 100", "Jump Release 100"));
	Press();
	EXPECT_THAT(Take(), ElementsAre("Jump Press 0")) << "also in the frame of the release";
}

TEST_F(InputStatesTest, ALongPressHoldsAgainAndAgain)
{
	Press();
	Wait(0.25);
	Press();
	EXPECT_THAT(Take(), ElementsAre("Jump Press 0"));
	Wait(0.01);
	Press();
	Wait(0.01);
	Press();
	// This call comes 120 ms after the previous one and tells nothing, though the button has been
	// down for 390 ms. The next, 10 ms later, tells Hold again.
	Wait(0.12);
	Press();
	EXPECT_THAT(Take(), ElementsAre("Jump Hold 260", "Jump Hold 270"));
	Wait(0.01);
	Press();
	Release();
	EXPECT_THAT(Take(), ElementsAre("Jump Hold 400", "Jump Release 400"));
}

TEST_F(InputStatesTest, SwitchingOffResetsAllThatAnybodyAskedFor)
{
	EXPECT_EQ(Buttons.GetActionState("Strike").State(), ButtonState::None);
	Press();
	Take();
	Buttons.SetActive(true);
	EXPECT_THAT(Take(), IsEmpty());
	Buttons.SetActive(false);
	// Strike was only asked for and never pressed, so its duration counts from zero to the clock's
	// 100 seconds.
	EXPECT_THAT(Take(), ElementsAre("Strike None 100000", "Jump None 0"));
}
