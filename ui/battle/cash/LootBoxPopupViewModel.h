#pragma once

#include "base/ids/LocalizationId.h"
#include "metagame/core/LootBoxType.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

// The button that opens a loot box.
struct LootBoxPopupViewModel : PopupViewModelBase
{
	ProcessingButtonViewModel WatchAdButton;
	Property<Ref<SceneObject>> BonusRewardTransform; // of the button, set by the view
	Property<Ref<SceneObject>> PlayerHeadPosition;
	Property<Ref<SceneObject>> CashSpawnAnchor;      // where the cash begins to fly, set by the view
	NotifyCommand<LootBoxType> PlayCollectEffect;    // the label begins to go away
	ActionCommand OnOpenBoxButtonClick;
	NotifyCommand<bool, bool, LocalizationId> ShowOpenBoxButton; // whether it shows, whether it takes an ad, its text
	NotifyCommand<int, LootBoxType> OpenBox;         // with so much cash

	SHOWN_WITH(PopupViewModelBase, PlayerHeadPosition, ShowOpenBoxButton, OpenBox)
};

} // namespace rooftop
