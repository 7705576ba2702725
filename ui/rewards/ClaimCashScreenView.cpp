/*
 * Puts the cash icon on the claim screen when a usable one is given.
 */
#include "ui/rewards/ClaimCashScreenView.h"

namespace rooftop {

DESCRIBE_DERIVED(ClaimCashScreenView, ViewBase, Button, CashIcon, CashAmount)

void ClaimCashScreenView::SetCashIcon(const SpriteAssetId& icon)
{
	if (!icon.IsMissingOrEmpty())
		CashIcon->Sprite = icon;
}

} // namespace rooftop
