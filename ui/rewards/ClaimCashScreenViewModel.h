/*
 * Holds what the claimed cash screen displays, an icon and an amount, and the command that closes
 * it.
 */
#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// Cash that was claimed.
struct ClaimCashScreenViewModel : ScreenViewModelBase
{
	Property<SpriteAssetId> CashIcon;
	Property<int> CashAmount;
	ActionCommand Close;

	SHOWN_WITH(ScreenViewModelBase, CashIcon, CashAmount)
};

} // namespace rooftop
