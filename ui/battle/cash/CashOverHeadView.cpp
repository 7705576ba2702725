/*
 * Links a window with its cash label and the follower of the head. Hiding the window hides the
 * label too, which keeps its unseen sum; showing the window plays that sum again.
 */
#include "ui/battle/cash/CashOverHeadView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/HeadFollower.h"
#include "ui/battle/cash/IncomeView.h"

namespace rooftop {

DESCRIBE_DERIVED(CashOverHeadView, ViewBase, Cash, CashRoot)

void CashOverHeadView::SetPlayerHeadPosition(const Ref<SceneObject>& head) { CashRoot->Head = head; }

void CashOverHeadView::ShowCash(int cash)
{
	CashRoot->Follow();
	Cash->SetIsVisible(true);
	Cash->PlayCashAnimation(cash, {}, {});
}

void CashOverHeadView::Hide(const CompleteAction& completeAction)
{
	WindowBase::Hide(completeAction);
	Cash->SetIsVisible(false);
}

void CashOverHeadView::Show(const CompleteAction& completeAction)
{
	WindowBase::Show(completeAction);
	// Cash that had begun to go has stopped its follower, and isn't shown again here.
	if (!CashRoot->IsFollowing() || Cash->IsVisible())
		return;
	Cash->SetIsVisible(true);
	Cash->PlayAnimationAfterHide();
}

} // namespace rooftop
