#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/marks/InteractionsPopupView.h"

namespace rooftop {

namespace {

// A gate in the town has a button. While he explores he wants to know what is behind it.
class EnterArena final : public Habit
{
public:
	explicit EnterArena(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		_button = nullptr;
		if (_hands.Mood.IsExploring && FrameLoop::Current().Time().Time() > _nextTry)
			for (PointerEvents* part : _hands.Buttons())
				if (part->Object().FindInParents<InteractionsPopupView>())
					_button = part;
		return _button;
	}

	Flow<> Act() override
	{
		constexpr double Patience = 20; // it may be locked
		_nextTry = FrameLoop::Current().Time().Time() + Patience;
		_hands.Rest();
		co_await _hands.Tap(*_button);
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
	PointerEvents* _button = nullptr;
	double _nextTry = 0;
};

} // namespace

HABIT(EnterArena)

} // namespace rooftop
