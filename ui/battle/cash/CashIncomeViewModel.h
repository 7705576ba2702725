#pragma once

#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class SceneObject;

// The cash that just came in, over the player's head.
struct CashIncomeViewModel : PopupViewModelBase
{
	int CashRewardAmount = 0;                        // that `CollectReward` grants
	Property<Ref<SceneObject>> CashSpawnAnchor;      // where it begins to fly, set by the view
	Property<Ref<SceneObject>> PlayerHeadPosition;
	ActionCommand CollectReward;
	ActionCommand PlayCollectEffect;                 // the label begins to go away
	NotifyCommand<int> VisualizeCashIncome;

	SHOWN_WITH(PopupViewModelBase, PlayerHeadPosition, VisualizeCashIncome)
};

} // namespace rooftop
