#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

namespace {

// He takes what he passes, and watches the ad for it.
class OpenBoxes final : public Habit
{
public:
	explicit OpenBoxes(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		return FrameLoop::Current().Time().Time() > _nextTry && _hands.FindButton("OpenLootBoxButton");
	}

	Flow<> Act() override
	{
		constexpr double Patience = 20; // there may be no ad
		_nextTry = FrameLoop::Current().Time().Time() + Patience;
		_hands.Rest();
		co_await _hands.Tap(*_hands.FindButton("OpenLootBoxButton"));
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
	double _nextTry = 0;
};

} // namespace

HABIT(OpenBoxes)

} // namespace rooftop
