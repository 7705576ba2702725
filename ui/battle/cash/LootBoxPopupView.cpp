#include "ui/battle/cash/LootBoxPopupView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/HeadFollower.h"
#include "ui/battle/cash/IncomeView.h"
#include "ui/battle/cash/OpenBoxInputView.h"
#include "ui/widgets/ProcessingButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(LootBoxPopupView, ViewBase, OpenLootBoxButton, WatchAdProcessingButton, Cash, CashRoot)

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

// --- The cash

void LootBoxPopupView::SetPlayerHeadPosition(const Ref<SceneObject>& head) { CashRoot->Head = head; }

void LootBoxPopupView::OpenBox(int cash, LootBoxType type)
{
	_openedLootBoxType = type;
	CashRoot->Follow();
	Cash->SetIsVisible(true);
	Cash->PlayCashAnimation(cash, {}, {});
}

void LootBoxPopupView::Hide(const CompleteAction& completeAction)
{
	View::Hide(completeAction);
	Cash->SetIsVisible(false);
}

void LootBoxPopupView::Show(const CompleteAction& completeAction)
{
	View::Show(completeAction);
	if (!CashRoot->IsFollowing() || Cash->IsVisible())
		return;
	Cash->SetIsVisible(true);
	Cash->PlayAnimationAfterHide();
}

} // namespace rooftop
