/*
 * Keeps the names of the open windows in the order they came and raises an event when the top one
 * changes. ShowView and HideView first bring the list and the remembered names up to date, then
 * call TellChange, so handlers see the new state.
 */
#include "ui/navigation/ViewNavigationTrackingService.h"

#include "base/AssertUtils.h"

#include <algorithm>

namespace rooftop {

constexpr std::string_view BattleScreen = "BattleScreenViewMediator";
constexpr std::string_view Talk = "ConversationScreenViewMediator";

bool ViewNavigationTrackingService::IsCurrentViewBattleScreen() const { return CurrentViewName() == BattleScreen; }
bool ViewNavigationTrackingService::IsCurrentViewTalk() const { return CurrentViewName() == Talk; }

const std::string& ViewNavigationTrackingService::CurrentViewName() const
{
	return _viewNames.empty() ? _lastViewName : _viewNames.back();
}

void ViewNavigationTrackingService::ShowView(const std::string& viewName)
{
	AssertUtils::NotEmpty(viewName, "viewName");
	// The list is tested too: once the last window has gone, CurrentViewName still gives its name,
	// and showing it again must enter it anew.
	if (!_viewNames.empty() && viewName == CurrentViewName())
		return;
	_previousViewName = CurrentViewName();
	_lastViewName = viewName;
	_viewNames.push_back(viewName);
	TellChange();
}

void ViewNavigationTrackingService::HideView(const std::string& viewName)
{
	AssertUtils::NotEmpty(viewName, "viewName");
	const bool isOnTop = viewName == CurrentViewName();
	if (!isOnTop && viewName == BattleScreen)
		return; // the others lead back to it
	if (auto oldest = std::ranges::find(_viewNames, viewName); oldest != _viewNames.end())
		_viewNames.erase(oldest); // also from below, or a window that has gone would hold up the next mission
	if (!isOnTop)
		return;
	// If no window is left, current and previous are now the same name, and TellChange stays
	// silent.
	_previousViewName = viewName;
	_lastViewName = viewName;
	TellChange();
}

void ViewNavigationTrackingService::TellChange()
{
	const std::string current = CurrentViewName(); // handlers may show the next window
	const std::string previous = _previousViewName;
	if (current != previous)
		CurrentViewChanged.Raise(current, previous);
}

} // namespace rooftop
