#pragma once

#include "base/maths/Vector3.h"
#include "ui/battle/LootBoxPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Canvas;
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
	Ref<SceneObject> CashRoot; // moves with the head
	Vector3 HeadOffset;        // in units of the canvas
	Ref<SceneObject> PlayerHeadPosition;

	void ShowOpenBoxButton(bool isVisible, bool isAdsEnabled, const LocalizationId& label);
	void OpenBox(int cash, LootBoxType type);

	// Cash that was interrupted shows again.
	void Show(const CompleteAction& completeAction) override;
	void Hide(const CompleteAction& completeAction) override;

	void LateUpdate() override;

	DESCRIBED(LootBoxPopupView)

protected:
	void OnBind() override;

private:
	Vector3 PlaceOverHead() const;

	bool _cashFollowPlayer = false;
	LootBoxType _openedLootBoxType{};
};

} // namespace rooftop
