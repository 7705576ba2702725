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

// A badge on the heroes' button says that he can pay something. On the heroes' screen he follows the badges: to a hero, to a
// skill, and buys it; he also puts on his gadgets, and takes the suits that he has earned.
class BuySkills final : public Habit
{
public:
	BuySkills(PhoneHands& hands, const IViewNavigationTrackingService& windows) : _hands(hands), _windows(windows) {}

	bool IsTime() override
	{
		_next = nullptr;
		_isSliding = false;
		const double now = FrameLoop::Current().Time().Time();
		if (_windows.CurrentViewName() == "SkillsScreenViewMediator")
		{
			_next = FindNext();
			if (PointerEvents* hero = _next && _next->Object().Name() == "BackButton" && !_visit.HasSeenAll ? FindHero() : nullptr)
			{
				_next = hero;
				_isSliding = true;
			}
		}
		else if (_windows.IsCurrentViewBattleScreen() && now > std::max(_nextVisit, _hands.Mood.LooksUpAt))
			_next = FindBadged("HeroesBadge");
		return _next;
	}

	Flow<> Act() override
	{
		constexpr double Soon = 60, Later = 600; // some badges tell of what he doesn't want
		_hands.Rest();
		if (_windows.IsCurrentViewBattleScreen())
			_visit = {};
		if (_isSliding)
		{
			constexpr Vector2 Up{0, 500};
			_visit.HasSeenAll = true;
			co_await _hands.Slide(*_next, Up);
			co_return;
		}
		if (IsHero(*_next))
		{
			_visit.Heroes.push_back(*_next);
			_visit.Touched.clear();
		}
		const std::string& name = _visit.Touched.emplace_back(_next->Object().Name());
		const bool buys = name == "UnlockButton";
		_visit.HasBought |= buys;
		++_visit.Touches;
		_nextVisit = FrameLoop::Current().Time().Time() + (_visit.HasBought ? Soon : Later);
		const int wait = buys ? 300 : 60; // the skill shines
		co_await _hands.Tap(*_next);
		co_await Frames(wait);
	}

private:
	PointerEvents* FindNext() const
	{
		constexpr int Patience = 100; // touches
		const bool isOver = _visit.Touches > Patience;
		const bool hasJustPaid = !_visit.Touched.empty() && _visit.Touched.back() == "UnlockButton";
		if (PointerEvents* buy = _hands.FindButton("UnlockButton"); buy && !isOver && !hasJustPaid)
			return buy;
		if (PointerEvents* close = _hands.FindButton("BigBackButton"))
			return close;
		if (PointerEvents* skill = isOver ? nullptr : FindBadged("SkillUpgradeIndicator"))
			return skill;
		for (const char* once :
			{"Skills", "Gadgets", "EquipButton", "UpgradeButton", "Skins", "GetButton", "MoneyButton", "AdsButton"})
			if (PointerEvents* button = _hands.FindButton(once); button && !std::ranges::count(_visit.Touched, once))
				return button;
		if (PointerEvents* hero = isOver ? nullptr : FindOtherHero())
			return hero;
		return _hands.FindButton("BackButton");
	}

	static bool IsHero(const PointerEvents& button) { return button.Object().FindChild("UpgradeIndicator"); }

	PointerEvents* FindHero() const
	{
		const auto hero = std::ranges::find_if(_hands.Buttons(), [](const PointerEvents* part) { return IsHero(*part); });
		return hero == _hands.Buttons().end() ? nullptr : *hero;
	}

	// Another hero whose badge tells of something.
	PointerEvents* FindOtherHero() const
	{
		for (PointerEvents* part : _hands.Buttons())
			if (IsHero(*part) && part->Object().FindChild("UpgradeIndicator")->IsActiveInHierarchy()
				&& !std::ranges::count(_visit.Heroes, part, &Ref<PointerEvents>::Get))
				return part;
		return nullptr;
	}

	PointerEvents* FindBadged(std::string_view badge) const
	{
		for (PointerEvents* part : _hands.Buttons())
			if (const SceneObject* mark = part->Object().FindChild(badge); mark && mark->IsActiveInHierarchy())
				return part;
		return nullptr;
	}

	struct Visit
	{
		std::vector<Ref<PointerEvents>> Heroes; // at whom he has looked
		std::vector<std::string> Touched;       // what he has touched at the last one
		int Touches = 0;
		bool HasBought = false;
		bool HasSeenAll = false; // also the heroes at the end of the list
	};

	PhoneHands& _hands;
	const IViewNavigationTrackingService& _windows;
	PointerEvents* _next = nullptr;
	bool _isSliding = false;
	Visit _visit;
	double _nextVisit = 0;
};

} // namespace

HABIT(BuySkills)

} // namespace rooftop
