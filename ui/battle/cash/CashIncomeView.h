#pragma once

#include "ui/battle/cash/CashIncomeViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class HeadFollower;
class IncomeView;

// Cash that has just come in, over the player's head.
class CashIncomeView : public View<CashIncomeView, CashIncomeViewModel>
{
public:
	Ref<IncomeView> Cash;
	Ref<HeadFollower> CashRoot;

	void SetPlayerHeadPosition(const Ref<SceneObject>& head);
	void VisualizeCashIncome(int cash);

	DESCRIBED(CashIncomeView)

protected:
	void OnBind() override;
};

} // namespace rooftop
