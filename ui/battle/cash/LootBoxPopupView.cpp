/*
 * Shows the button for a loot box and the cash that comes out. On binding, the view hands its view
 * model the places of the cash and the button, and links both buttons to it. OpenBox then starts
 * the cash label.
 */
#include "ui/battle/cash/LootBoxPopupView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/HeadFollower.h"
#include "ui/battle/cash/IncomeView.h"
#include "ui/battle/cash/OpenBoxInputView.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(LootBoxPopupView, CashOverHeadView, OpenLootBoxButton, WatchAdProcessingButton)

void LootBoxPopupView::OnBind()
{
	LootBoxPopupViewModel& popup = *ViewModel();
	popup.CashSpawnAnchor.Set(Cash->Object());
	popup.BonusRewardTransform.Set(OpenLootBoxButton->Object());
	BindChild(*WatchAdProcessingButton, popup.WatchAdButton);
	OnClick(*OpenLootBoxButton->Button, popup.OnOpenBoxButtonClick);
	WhileBound(Cash->PlayCollectEffect.Subscribe([this] {
		CashRoot->Stay();
		ViewModel()->PlayCollectEffect.Execute(_openedLootBoxType);
	}));
}

void LootBoxPopupView::ShowOpenBoxButton(bool isVisible, bool isAdsEnabled, const LocalizationId& label)
{
	OpenLootBoxButton->Show(isVisible, isAdsEnabled, label);
}

void LootBoxPopupView::OpenBox(int cash, LootBoxType type)
{
	// The event of the label carries no type, so it is kept here until the cash begins to go.
	_openedLootBoxType = type;
	ShowCash(cash);
}

} // namespace rooftop
