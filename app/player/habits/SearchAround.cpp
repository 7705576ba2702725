#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

namespace {

// The button of the hero's sense calls when there is something to find. While he explores he doesn't wait for that.
class SearchAround final : public Habit
{
public:
	explicit SearchAround(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		if (FrameLoop::Current().Time().Time() < _nextTry)
			return false;
		PointerEvents* button = _hands.FindButton("HeroSense");
		const auto* call = button ? button->Object().Find<AnimationPlayer>() : nullptr;
		return call && (call->IsPlaying() || _hands.Mood.IsExploring);
	}

	Flow<> Act() override
	{
		constexpr double Patience = 60; // he has seen by then what there is
		_nextTry = FrameLoop::Current().Time().Time() + Patience;
		_hands.Rest();
		co_await _hands.Tap(*_hands.FindButton("HeroSense"));
		co_await Frames(30);
	}

private:
	PhoneHands& _hands;
	double _nextTry = 0;
};

} // namespace

HABIT(SearchAround)

} // namespace rooftop
