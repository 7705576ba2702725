/*
 * Plays quick time events built from short JSON step lists, checking the popup's buttons and the
 * reported outcome. Begin parses the steps, has the factory build an event, subscribes to its two
 * outcomes and starts it. After that the tests press buttons through the popup's view models, or
 * with a finger on the screen, and let time pass in frames of 0.1 seconds. Outcomes gather in
 * Heard, which Begin empties for the new event.
 */
#include "base/records/ContentReader.h"
#include "engine/frame/FrameLoop.h"
#include "engine/input/Input.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/interactions/quicktime/QuickTimeEventFactory.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/input/QTEButtonView.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct QuickTimeEventTest : PopupFixture
{
	QuickTimeEventTest() { Popup->TryShow.Execute(); }
	// Members are destroyed in reverse order, so without this the event would outlive Heard and
	// the subscriptions that write to it.
	~QuickTimeEventTest() override { Event = nullptr; }

	void Begin(const std::string& steps)
	{
		auto config = std::make_shared<QuickTimeEventConfiguration>();
		ContentReader reader;
		reader.Read("Event.json", R"({ "Steps": [)" + steps + "] }", *config);
		reader.ThrowErrors();
		Event = QuickTimeEventFactory(Run.Services()).Create(config);
		// The assignment above has just destroyed the event of an earlier Begin, so whatever that
		// one still reported is dropped here.
		Heard.clear();
		_listening.clear();
		_listening.push_back(Event->OnComplete.Subscribe([this] { Heard.push_back("complete"); }));
		_listening.push_back(Event->OnFailed.Subscribe([this] { Heard.push_back("failed"); }));
		// Subscribing must come first, because a step with a MaxDuration of 0 fails inside Start
		// and its outcome would be missed.
		Event->Start();
	}

	QTEButtonViewModel& Button(int index = 0) { return *Popup->Buttons[index]; }

	std::shared_ptr<QuickTimeEventsPopupViewModel> Popup = Make<QuickTimeEventsPopupViewModel>();
	std::unique_ptr<IQuickTimeEvent> Event;
	std::vector<std::string> Heard;

private:
	std::vector<Subscription> _listening;
};

const std::string Tapped = R"({ "$type": "QteButtonStepConfiguration", "MaxDuration": 2, "DecaySpeed": 0.1, "OneTapFillAmount": 0.5, "HideDelay": 0.5, "HideDuration": 0.5 })";
const std::string Held = R"({ "$type": "QteHoldButtonStepConfiguration", "MaxDuration": 4, "DecaySpeed": 0.1, "IncreaseSpeed": 1 })";
const std::string TooLate = R"({ "$type": "QteButtonStepConfiguration", "MaxDuration": 0 })";
const std::string Wait = R"({ "$type": "QteWaitStepConfiguration", "Duration": 0.5 })";

std::string Together(const std::string& steps) { return R"({ "$type": "QteParallelStepsConfiguration", "ParallelSteps": [)" + steps + "] }"; }

} // namespace

TEST_F(QuickTimeEventTest, OneStepAfterAnotherUntilTheLastIsDone)
{
	Begin(Tapped + "," + Wait + "," + Tapped);
	ASSERT_EQ(Popup->Buttons.Count(), 1);
	Button().Click.Execute();
	// Two frames at a decay of 0.1 a second take 0.02 from the fill of 0.5. The remaining 0.48
	// counts for one of two buttons, which makes a total of 0.24.
	Run.Frames(2, 0.1f);
	EXPECT_NEAR(Event->Progress().Value(), 0.25f, 0.02f) << "half of one of two; waits weigh nothing";
	EXPECT_LT(Button().Progress.Value(), 0.5f) << "it loses its fill";
	// One more tap would reach 0.98, so it takes two, and the value stops at exactly 1.
	Button().Click.Execute();
	Button().Click.Execute();
	EXPECT_EQ(Button().Progress.Value(), 1);
	EXPECT_FALSE(Button().IsActiveTap.Value());
	// These 0.7 seconds outlast the wait of 0.5, so the second button appears, and end inside the
	// fade of the first, which begins after 0.5 and takes another 0.5.
	Run.Frames(7, 0.1f);
	ASSERT_EQ(Popup->Buttons.Count(), 2) << "the first one fades while the next is there";
	EXPECT_LT(Button().Visibility.Value(), 1);
	// No frame runs between these two taps, so nothing decays and 0.5 + 0.5 is enough.
	Button(1).Click.Execute();
	EXPECT_THAT(Heard, IsEmpty());
	Button(1).Click.Execute();
	EXPECT_THAT(Heard, ElementsAre("complete"));
	Run.Frames(15, 0.1f);
	EXPECT_EQ(Popup->Buttons.Count(), 0);
	EXPECT_EQ(Event->Progress().Value(), 1);
}

TEST_F(QuickTimeEventTest, WhoIsTooLateFailsAndNothingFollows)
{
	const std::pair<std::string, std::vector<std::string>> cases[] = {
		{"", {"complete"}},
		{TooLate + "," + Tapped, {"failed"}},
		{Together(Tapped + "," + TooLate + "," + Held), {"failed"}},
		{Together("") + "," + TooLate, {"failed"}},
	};
	for (const auto& [steps, heard] : cases)
	{
		Begin(steps);
		EXPECT_EQ(Heard, heard) << steps << ": at once";
		EXPECT_LE(Popup->Buttons.Count(), 2) << "none came behind the one that failed";
		Run.Frames(20, 0.1f);
		EXPECT_EQ(Popup->Buttons.Count(), 0) << steps;
	}
	Begin(Together(Tapped + "," + Held));
	EXPECT_EQ(Popup->Buttons.Count(), 2);
	// With game time at a standstill the tapped step still runs out after its 2 seconds, within
	// the 25 frames. The frame loop's time scale has to be set back to 1 afterwards.
	FrameLoop::Current().Time().SetTimeScale(0);
	Run.Frames(25, 0.1f);
	EXPECT_THAT(Heard, ElementsAre("failed")) << "also in a pause";
	FrameLoop::Current().Time().SetTimeScale(1);

	Begin(Tapped);
	Event = nullptr;
	EXPECT_EQ(Popup->Buttons.Count(), 0) << "a mission that goes takes its buttons along";
}

TEST_F(QuickTimeEventTest, AFingerMustStayDownOnAButtonThatIsHeld)
{
	Begin(Held);
	std::vector<QTEButtonState> states;
	Listening.push_back(Button().SetButtonState.Subscribe([&](QTEButtonState state) { states.push_back(state); }));
	Run.Frames(1, 0.1f);
	const Vector2 place = Find<QTEButtonView>().Object().Find<Rectangle>()->ToScreen({0, 0});
	const auto touch = [&](float seconds) {
		Input::Current().Touch(1, place);
		// Adding 0.5 rounds to the nearest frame, since the cast cuts off and a product just below
		// 8 would give 7. The frame after the lift lets the release be noticed.
		Run.Frames(static_cast<int>(seconds * 10 + 0.5f), 0.1f);
		Input::Current().Lift(1);
		Run.Frames(1, 0.1f);
	};
	touch(0.1f);
	EXPECT_EQ(states.front(), QTEButtonState::Press);
	EXPECT_THAT(states, testing::Not(testing::Contains(QTEButtonState::Hold)));
	EXPECT_EQ(states.back(), QTEButtonState::Release);
	EXPECT_EQ(Event->Progress().Value(), 0);
	touch(0.8f);
	EXPECT_THAT(states, testing::Contains(QTEButtonState::Hold));
	EXPECT_GT(Event->Progress().Value(), 0.3f);
	// One and a half seconds fill the button at a speed of 1, even from empty. The touches add up
	// to 2.8 seconds with the frames between them, inside the MaxDuration of 4.
	touch(1.5f);
	EXPECT_THAT(Heard, ElementsAre("complete"));
}
