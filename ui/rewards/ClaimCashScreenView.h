/*
 * Declares the screen for claimed cash, whose button runs the Close command.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/core/View.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"

namespace rooftop {

class ClaimCashScreenView : public View<ClaimCashScreenView, ClaimCashScreenViewModel>
{
public:
	// The namespace is needed because the member has the same name as its type.
	Ref<rooftop::Button> Button;
	Ref<Image> CashIcon;
	Ref<Label> CashAmount;

	// A missing icon leaves the one before.
	void SetCashIcon(const SpriteAssetId& icon);

	DESCRIBED(ClaimCashScreenView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

} // namespace rooftop
