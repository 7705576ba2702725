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

// A badge on the heroes' button says that he can pay something. On the heroes' screen he follows the badges: to a tab, to a
// skill, and buys it; he also puts on his gadgets.
class BuySkills final : public Habit
{
public:
	BuySkills(PhoneHands& hands, const IViewNavigationTrackingService& windows) : _hands(hands), _windows(windows) {}

	bool IsTime() override
	{
		_next = nullptr;
		if (_windows.CurrentViewName() == "SkillsScreenViewMediator")
			_next = FindNext();
		else if (_windows.IsCurrentViewBattleScreen() && FrameLoop::Current().Time().Time() > _nextVisit)
			_next = FindBadged("HeroesBadge");
		return _next;
	}

	Flow<> Act() override
	{
		constexpr double Soon = 60, Later = 600; // some badges tell of what he doesn't want
		_hands.Rest();
		if (_windows.IsCurrentViewBattleScreen())
			_touched.clear();
		_touched.push_back(_next->Object().Name());
		_nextVisit = FrameLoop::Current().Time().Time() + (std::ranges::count(_touched, "UnlockButton") ? Soon : Later);
		const int wait = _touched.back() == "UnlockButton" ? 300 : 60; // the skill shines
		co_await _hands.Tap(*_next);
		co_await Frames(wait);
	}

private:
	PointerEvents* FindNext() const
	{
		constexpr int Patience = 60; // touches
		const bool isOver = std::ssize(_touched) > Patience;
		const bool hasJustPaid = !_touched.empty() && _touched.back() == "UnlockButton";
		if (PointerEvents* buy = _hands.FindButton("UnlockButton"); buy && !isOver && !hasJustPaid)
			return buy;
		if (PointerEvents* close = _hands.FindButton("BigBackButton"))
			return close;
		if (PointerEvents* skill = isOver ? nullptr : FindBadged("SkillUpgradeIndicator"))
			return skill;
		for (const char* once : {"Skills", "Gadgets", "EquipButton", "UpgradeButton"})
			if (PointerEvents* button = _hands.FindButton(once); button && !std::ranges::count(_touched, once))
				return button;
		return _hands.FindButton("BackButton");
	}

	PointerEvents* FindBadged(std::string_view badge) const
	{
		for (PointerEvents* part : _hands.Buttons())
			if (const SceneObject* mark = part->Object().FindChild(badge); mark && mark->IsActiveInHierarchy())
				return part;
		return nullptr;
	}

	PhoneHands& _hands;
	const IViewNavigationTrackingService& _windows;
	PointerEvents* _next = nullptr;
	std::vector<std::string> _touched; // in this visit
	double _nextVisit = 0;
};

} // namespace

HABIT(BuySkills)

} // namespace rooftop
