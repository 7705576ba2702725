#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/input/QTEButtonView.h"

namespace rooftop {

namespace {

// Large buttons lie over the play and want to be full: one with a finger above it is tapped, any other one held.
class HitInTime final : public Habit
{
public:
	explicit HitInTime(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		_button = nullptr;
		float least = 1;
		for (PointerEvents* part : _hands.Buttons())
			if (const auto* view = part->Object().Find<QTEButtonView>(); view && view->ViewModel()->Progress.Value() < least)
			{
				_button = part;
				_isTapped = view->ViewModel()->IsActiveTap.Value();
				least = view->ViewModel()->Progress.Value();
			}
		return _button;
	}

	Flow<> Act() override
	{
		_hands.Rest();
		return _isTapped ? _hands.Tap(*_button) : _hands.Hold(*_button, 2);
	}

private:
	PhoneHands& _hands;
	PointerEvents* _button = nullptr;
	bool _isTapped = false;
};

} // namespace

HABIT(HitInTime)

} // namespace rooftop
