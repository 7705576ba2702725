#pragma once

#include "ui/navigation/WindowKind.h"

#include <vector>

namespace rooftop {

class IWindowProvider;

enum class WindowActionType
{
	Show = 0,
	Hide = 1,
};

// What happens to another window, one that stays out of the history.
struct TransitionAction
{
	const WindowKind* Window;
	WindowActionType Action;

	void Execute(IWindowProvider& windowProvider) const;
};

// What to do when the player goes from one window to another.
struct WindowTransition
{
	const WindowKind* From;
	const WindowKind* To;
	std::vector<TransitionAction> Actions;
};

struct NavigatorConfig
{
	std::vector<const WindowKind*> AnchorViews;     // nothing leads back from these
	std::vector<WindowTransition> TransitionActions; // the first that matches counts
};

// The rules of the game: play's popups go when the player leaves the battle screen, and come back with it.
NavigatorConfig GetNavigatorConfig();

} // namespace rooftop
