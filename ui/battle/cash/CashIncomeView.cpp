/*
 * Tells the view model where the cash label is, and passes on the moment at which it begins to go.
 */
#include "ui/battle/cash/CashIncomeView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/cash/HeadFollower.h"
#include "ui/battle/cash/IncomeView.h"

namespace rooftop {

DESCRIBE_DERIVED(CashIncomeView, CashOverHeadView)

void CashIncomeView::OnBind()
{
	ViewModel()->CashSpawnAnchor.Set(Cash->Object());
	WhileBound(Cash->PlayCollectEffect.Subscribe([this] {
		// Stops following, so the label leaves from a fixed place.
		CashRoot->Stay();
		ViewModel()->PlayCollectEffect.Execute();
	}));
}

} // namespace rooftop
