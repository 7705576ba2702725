#include "ui/battle/cash/CashIncomeView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/HeadFollower.h"
#include "ui/battle/cash/IncomeView.h"

namespace rooftop {

DESCRIBE_DERIVED(CashIncomeView, ViewBase, Cash, CashRoot)

void CashIncomeView::OnBind()
{
	ViewModel()->CashSpawnAnchor.Set(Cash->Object());
	WhileBound(Cash->PlayCollectEffect.Subscribe([this] {
		CashRoot->Stay();
		ViewModel()->PlayCollectEffect.Execute();
	}));
}

void CashIncomeView::SetPlayerHeadPosition(const Ref<SceneObject>& head) { CashRoot->Head = head; }

void CashIncomeView::VisualizeCashIncome(int cash)
{
	CashRoot->Follow();
	Cash->SetIsVisible(true);
	Cash->PlayCashAnimation(cash, {}, {});
}

} // namespace rooftop
