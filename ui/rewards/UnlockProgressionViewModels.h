#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Announces that the battle pass begins.
struct UnlockBattlePassViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

// Announces that the first district brings rewards now.
struct UnlockBusinessProgressionViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

// Announces the second district.
struct UnlockChinatownProgressionViewModel : PopupViewModelBase
{
	ActionCommand Close;
};

} // namespace rooftop
