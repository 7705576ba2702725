#pragma once

#include "ui/battle/cash/CashIncomeViewModel.h"
#include "ui/battle/cash/CashOverHeadView.h"
#include "ui/core/View.h"

namespace rooftop {

// Cash that has just come in, over the player's head.
class CashIncomeView : public View<CashIncomeView, CashIncomeViewModel, CashOverHeadView>
{
public:
	void VisualizeCashIncome(int cash) { ShowCash(cash); }

	DESCRIBED(CashIncomeView)

protected:
	void OnBind() override;
};

} // namespace rooftop
