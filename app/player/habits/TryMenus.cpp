/*
 * Taps the menu buttons of the battle screen in a fixed order, one for each Act, and remembers
 * their names so that none is chosen twice.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>

namespace rooftop {

namespace {

// While he explores he looks once into each menu that the battle screen leads to.
class TryMenus final : public Habit
{
public:
	TryMenus(PhoneHands& hands, const IViewNavigationTrackingService& windows) : _hands(hands), _windows(windows) {}

	bool IsTime() override
	{
		_next = _hands.Mood.IsExploring && _windows.IsCurrentViewBattleScreen() ? FindNext() : nullptr;
		return _next;
	}

	Flow<> Act() override
	{
		_hands.Rest();
		// FindNext compares this name with the one it searched for, so the two must be the same,
		// or the menu would come up again.
		_tried.push_back(_next->Object().Name());
		co_await _hands.Tap(*_next);
		co_await Frames(60);
	}

private:
	PointerEvents* FindNext() const
	{
		// A button that isn't there is passed over but not crossed off, and gets its turn once it
		// appears.
		for (const char* menu : {"CashShopBtn", "BattlePassBtn", "ProgressionBtn", "MainScreenDailyRewardBtn",
				 "SubscriptionRewardBtn", "OfferBtn", "SkillsBtn", "SettingsBtn"})
			if (PointerEvents* button = _hands.FindButton(menu); button && !std::ranges::count(_tried, menu))
				return button;
		return nullptr;
	}

	PhoneHands& _hands;
	const IViewNavigationTrackingService& _windows;
	PointerEvents* _next = nullptr;
	std::vector<std::string> _tried;
};

} // namespace

HABIT(TryMenus)

} // namespace rooftop
