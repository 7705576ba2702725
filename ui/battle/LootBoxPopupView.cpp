/*
 * Offers the button that opens a loot box and keeps the cash from it over the player's head until
 * it is collected. `OpenBox` starts the cash and turns the following on, `LateUpdate` moves it,
 * and the collect effect turns the following off. While it is on, hiding the popup only interrupts
 * the cash, and `Show` brings it back.
 */
#include "ui/battle/LootBoxPopupView.h"

#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/frame/FrameLoop.h"
#include "studio/canvas/UiUtility.h"
#include "ui/battle/OpenBoxInputView.h"
#include "ui/widgets/IncomeView.h"
#include "ui/widgets/ProcessingButtonView.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(LootBoxPopupView, ViewBase, OpenLootBoxButton, WatchAdProcessingButton, Cash, CashRoot, HeadOffset)

void LootBoxPopupView::OnBind()
{
	LootBoxPopupViewModel& popup = *ViewModel();
	popup.CashSpawnAnchor.Set(Cash->Object());
	popup.BonusRewardTransform.Set(OpenLootBoxButton->Object());
	BindChild(*WatchAdProcessingButton, popup.WatchAdButton);
	OnClick(*OpenLootBoxButton->Button, popup.OnOpenBoxButtonClick);
	// The following ends before the command runs, so `LateUpdate` no longer moves the cash during
	// the effect.
	WhileBound(Cash->PlayCollectEffect.Subscribe([this] {
		_cashFollowPlayer = false;
		ViewModel()->PlayCollectEffect.Execute(_openedLootBoxType);
	}));
}

void LootBoxPopupView::ShowOpenBoxButton(bool isVisible, bool isAdsEnabled, const LocalizationId& label)
{
	OpenLootBoxButton->Show(isVisible, isAdsEnabled, label);
}

// --- The cash

void LootBoxPopupView::OpenBox(int cash, LootBoxType type)
{
	_openedLootBoxType = type;
	// Only cash that was not yet following jumps to the head; otherwise it glides on from where it
	// is.
	if (!std::exchange(_cashFollowPlayer, true))
		CashRoot->SetPosition(PlaceOverHead());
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
	if (!_cashFollowPlayer || Cash->IsVisible())
		return;
	Cash->SetIsVisible(true);
	Cash->PlayAnimationAfterHide();
}

void LootBoxPopupView::LateUpdate()
{
	constexpr float Pace = 5; // of the way that is left, a second
	if (!_cashFollowPlayer || !PlayerHeadPosition)
		return;
	// At 0.02 s a frame the cash covers 0.1 of the way left; the clamp keeps frames longer than
	// 0.2 s from overshooting.
	const float part = std::clamp(FrameLoop::Current().Time().DeltaTime() * Pace, 0.0f, 1.0f);
	CashRoot->SetPosition(Lerp(CashRoot->Position(), PlaceOverHead(), part));
}

Vector3 LootBoxPopupView::PlaceOverHead() const
{
	// Without a canvas or a head the cash stays where it is.
	const Canvas* canvas = Canvas::FindAbove(Object());
	if (!canvas || !PlayerHeadPosition)
		return CashRoot->Position();
	return UiUtility::WorldToUISpace(canvas, Camera::FindMain(), PlayerHeadPosition->Position())
		+ HeadOffset * canvas->ScaleFactor();
}

} // namespace rooftop
