#pragma once

#include "ui/core/PopupViewModelBase.h"

#include <string>

namespace rooftop {

// Shown where no full-screen ad was ready.
struct AdsPopupViewModel : PopupViewModelBase
{
	std::string PlacementName;
	ActionCommand ShowCloseButton;
	ActionCommand HideCloseButton;
	ActionCommand Close;

	SHOWN_WITH(PopupViewModelBase, ShowCloseButton, HideCloseButton)
};

} // namespace rooftop
