#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The battle pass begins.
struct UnlockBattlePassViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

// The first district brings rewards now.
struct UnlockBusinessProgressionViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

// And here is the second one.
struct UnlockChinatownProgressionViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

} // namespace rooftop
