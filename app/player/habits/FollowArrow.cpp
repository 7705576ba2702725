#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "ui/battle/TutorialPopupView.h"

namespace rooftop {

namespace {

// Somebody shows him what to touch. Where that brings him nowhere, he soon does as he likes.
class FollowArrow final : public Habit
{
public:
	explicit FollowArrow(PhoneHands& hands) : _hands(hands) {}

	bool IsTime() override
	{
		const Rectangle* target = FindTarget();
		if (!target)
			return false;
		if (_last != Ref<const Rectangle>(target))
			_touches = 0;
		_last = target;
		return _touches < 3 || FrameLoop::Current().Time().UnscaledTime() > _nextTry;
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
		co_await _hands.Tap(middle);
		co_await Frames(60);
	}

private:
	const Rectangle* FindTarget()
	{
		if (!_arrow)
			_arrow = Scenes::Current().Find<TutorialArrowView>();
		return _arrow ? _arrow->FindTarget() : nullptr;
	}

	PhoneHands& _hands;
	Ref<TutorialArrowView> _arrow;
	Ref<const Rectangle> _last;
	int _touches = 0;
	double _nextTry = 0;
};

} // namespace

HABIT(FollowArrow)

} // namespace rooftop
