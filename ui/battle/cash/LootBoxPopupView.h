#pragma once

#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class HeadFollower;
class IncomeView;
class OpenBoxInputView;
class ProcessingButtonView;

// The button that opens the box in reach, and the cash from it over the player's head.
class LootBoxPopupView : public View<LootBoxPopupView, LootBoxPopupViewModel>
{
public:
	Ref<OpenBoxInputView> OpenLootBoxButton;
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	Ref<IncomeView> Cash;
	Ref<HeadFollower> CashRoot;

	void SetPlayerHeadPosition(const Ref<SceneObject>& head);
	void ShowOpenBoxButton(bool isVisible, bool isAdsEnabled, const LocalizationId& label);
	void OpenBox(int cash, LootBoxType type);

	// Cash whose animation was interrupted shows again.
	void Show(const CompleteAction& completeAction) override;
	void Hide(const CompleteAction& completeAction) override;

	DESCRIBED(LootBoxPopupView)

protected:
	void OnBind() override;

private:
	LootBoxType _openedLootBoxType{};
};

} // namespace rooftop
