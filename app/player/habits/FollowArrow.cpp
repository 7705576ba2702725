/*
 * Finds the object that the tutorial's arrow points at, checks that a button there can be touched,
 * and taps its middle. Act searches for the target again, so it relies on an IsTime that has just
 * been true.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "ui/battle/marks/TutorialPopupView.h"

#include <algorithm>

namespace rooftop {

namespace {

// Somebody shows him what to touch. Where that brings him nowhere, he soon does as he likes.
class FollowArrow final : public Habit
{
public:
	explicit FollowArrow(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		constexpr int Patience = 8; // touches
		const double now = FrameLoop::Current().Time().UnscaledTime();
		// Each touch moves this time on, so the count starts anew only after 120 seconds without
		// one. If the eighth touch comes at 100, he leaves the arrow alone until after 220.
		if (now > _nextTry)
			_touches = 0;
		return now > _hands.Mood.LooksUpAt && _touches < Patience && FindTarget();
	}

	Flow<> Act() override
	{
		constexpr double Later = 120;
		++_touches;
		_nextTry = FrameLoop::Current().Time().UnscaledTime() + Later;
		const Rectangle& target = *FindTarget();
		const Rect area = target.Area();
		_hands.Rest();
		const Vector2 middle = target.ToScreen({area.x + area.width / 2, area.y + area.height / 2});
		const int wait = target.Object().Name() == "UnlockButton" ? 300 : 60; // the skill shines
		co_await _hands.Tap(middle);
		co_await Frames(wait);
	}

private:
	const Rectangle* FindTarget()
	{
		// The scene is searched only while no arrow is held.
		if (!_arrow)
			_arrow = Scenes::Current().Find<TutorialArrowView>();
		const Rectangle* target = _arrow ? _arrow->FindTarget() : nullptr;
		return target && CanTouch(target->Object()) ? target : nullptr;
	}

	// False while a window lies over the target.
	bool CanTouch(const SceneObject& target) const
	{
		return std::ranges::any_of(_hands.Buttons(), [&](const PointerEvents* part) {
			// The part that takes the touch may be the target itself or its direct child; anything
			// deeper doesn't count.
			return &part->Object() == &target || part->Object().Parent() == &target;
		});
	}

	PhoneHands& _hands;
	Ref<TutorialArrowView> _arrow;
	int _touches = 0;
	double _nextTry = 0;
};

} // namespace

HABIT(FollowArrow)

} // namespace rooftop
