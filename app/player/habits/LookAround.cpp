#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"

namespace rooftop {

namespace {

// What he does when he knows nothing better.
class LookAround final : public Habit
{
public:
	explicit LookAround(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override { return true; }

	Flow<> Act() override
	{
		_hands.Rest();
		return _hands.TurnCamera();
	}

private:
	PhoneHands& _hands;
};

} // namespace

HABIT(LookAround)

} // namespace rooftop
