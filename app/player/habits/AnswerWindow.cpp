#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"

namespace rooftop {

namespace {

// Something lies over the stick, so the game waits for an answer. He has no patience to read, and presses anything.
class AnswerWindow final : public Habit
{
public:
	explicit AnswerWindow(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override { return !_hands.FindButton("Joystick"); }

	Flow<> Act() override
	{
		_hands.Rest();
		const std::vector<PointerEvents*>& shown = _hands.Buttons();
		if (!shown.empty())
			co_await _hands.Tap(*shown[_hands.Chance.Next(0, static_cast<int>(shown.size()))]);
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
};

} // namespace

HABIT(AnswerWindow)

} // namespace rooftop
