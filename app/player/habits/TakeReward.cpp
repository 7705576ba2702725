/*
 * Looks for a button that gives or leads to a reward, and taps it. IsTime keeps the button in
 * _next for the Act that follows: in the subscribers' window the one that collects, elsewhere a
 * day of the calendar that is ready, and failing that, on the battle screen, a button with a
 * visible badge.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>

namespace rooftop {

namespace {

// He doesn't leave the calendar without what it has for him today, nor the window for subscribers. If he hasn't seen them at the
// start, a badge on the battle screen calls him.
class TakeReward final : public Habit
{
public:
	TakeReward(PhoneHands& hands, const IViewNavigationTrackingService& windows) : _hands(hands), _windows(windows) {}

	bool IsTime() override
	{
		const bool isSubscribersWindow = _windows.CurrentViewName() == "PremiumSubscriptionDailyRewardViewMediator";
		_next = isSubscribersWindow ? _hands.FindButton("CollectButton") : FindToday();
		if (!_next && _windows.IsCurrentViewBattleScreen())
			_next = FindCall();
		return _next;
	}

	Flow<> Act() override
	{
		constexpr double Patience = 60;
		// Only FindCall heeds this time. After a tap at 100 the badges have to wait until after
		// 160, but a reward that is already on the screen can be taken at once.
		_nextVisit = FrameLoop::Current().Time().Time() + Patience;
		_hands.Rest();
		co_await _hands.Tap(*_next);
		co_await Frames(30);
	}

private:
	PointerEvents* FindToday()
	{
		PointerEvents* today = nullptr;
		// The loop runs to the end, so of several days that are ready the last one in the list is
		// taken.
		for (PointerEvents* day : _hands.Buttons())
			if (day->Object().Name() == "CollectBtn")
				if (const SceneObject* sign = day->Object().Parent()->FindChild("Ready"); sign && sign->IsActive())
					today = day;
		return today;
	}

	PointerEvents* FindCall()
	{
		const double now = FrameLoop::Current().Time().Time();
		if (now > std::max(_nextVisit, _hands.Mood.LooksUpAt))
			for (const char* name : {"MainScreenDailyRewardBtn", "SubscriptionRewardBtn"})
				if (PointerEvents* button = _hands.FindButton(name))
					if (const SceneObject* badge = button->Object().FindChild("Waits"); badge && badge->IsActiveInHierarchy())
						return button;
		return nullptr;
	}

	PhoneHands& _hands;
	const IViewNavigationTrackingService& _windows;
	PointerEvents* _next = nullptr;
	double _nextVisit = 0;
};

} // namespace

HABIT(TakeReward)

} // namespace rooftop
