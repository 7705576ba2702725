#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

namespace {

// He doesn't leave the calendar without what it has for him today.
class TakeReward final : public Habit
{
public:
	explicit TakeReward(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		_today = nullptr;
		for (PointerEvents* day : _hands.Buttons())
			if (day->Object().Name() == "CollectBtn")
				if (const SceneObject* sign = day->Object().Parent()->FindChild("Ready"); sign && sign->IsActive())
					_today = day;
		return _today;
	}

	Flow<> Act() override
	{
		_hands.Rest();
		co_await _hands.Tap(*_today);
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
	PointerEvents* _today = nullptr;
};

} // namespace

HABIT(TakeReward)

} // namespace rooftop
