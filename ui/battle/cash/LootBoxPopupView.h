#pragma once

#include "ui/battle/cash/CashOverHeadView.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class OpenBoxInputView;
class ProcessingButtonView;

// The button that opens the box in reach, and the cash from it over the player's head.
class LootBoxPopupView : public View<LootBoxPopupView, LootBoxPopupViewModel, CashOverHeadView>
{
public:
	Ref<OpenBoxInputView> OpenLootBoxButton;
	Ref<ProcessingButtonView> WatchAdProcessingButton;

	void ShowOpenBoxButton(bool isVisible, bool isAdsEnabled, const LocalizationId& label);
	void OpenBox(int cash, LootBoxType type);

	DESCRIBED(LootBoxPopupView)

protected:
	void OnBind() override;

private:
	LootBoxType _openedLootBoxType{};
};

} // namespace rooftop
