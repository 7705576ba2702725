#pragma once

#include "ui/core/WindowBase.h"

namespace rooftop {

class HeadFollower;
class IncomeView;

// What the windows that show cash over the player's head share. Cash that is interrupted when the window goes shows again with
// it.
class CashOverHeadView : public WindowBase
{
public:
	Ref<IncomeView> Cash;
	Ref<HeadFollower> CashRoot;

	void SetPlayerHeadPosition(const Ref<SceneObject>& head);

	void Show(const CompleteAction& completeAction) override;
	void Hide(const CompleteAction& completeAction) override;

	DESCRIBED(CashOverHeadView)

protected:
	void ShowCash(int cash);
};

} // namespace rooftop
