#pragma once

#include "base/ids/CharacterId.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/progress/DistrictProgressionPanelsViewModels.h"
#include "ui/progress/DistrictProgressionRewardsViewModel.h"

namespace rooftop {

// The rewards of the districts, one at a time.
struct DistrictProgressionViewModel : ScreenViewModelBase
{
	Property<SpriteAssetId> Background;
	ActionCommand Close;
	DistrictProgressionHeaderButtonsViewModel HeaderButtonsViewModel;
	DistrictProgressionCountersViewModel CountersViewModel;
	DistrictProgressionRewardsViewModel RewardsViewModel;
	DistrictProgressionProgressViewModel ProgressViewModel;
	Property<std::string> OpenedFrom;              // for the reports; who opens the screen sets it, with `SetAndTell`
	Property<DistrictId> SelectedDistrictId;
	Property<CharacterId> OpenRewardCharacterId;   // whose reward is looked for
	ActionCommand ForceRefreshRewards;
	Property<Ref<SceneObject>> StartMoneyTransform; // where cash begins to fly; set by the view
	int CashCount = 0;                             // collected, but not flown to its counter yet
	NotifyCommand<int, bool> CollectCash;          // lets it fly; whether the counter has its shop button
	NotifyCommand<CompleteAction> PlayOpenAnimation;      // the action changes the content while it is covered
	NotifyCommand<CompleteAction> PlayFadeInOutAnimation; // the same, to go to another district
	ActionCommand PlayBackgroundAnimation;
	ActionCommand ResetFade;
	NotifyCommand<DistrictId> PlayUnlockDistrictAnimation;

	SHOWN_WITH(ScreenViewModelBase, Background, PlayOpenAnimation, PlayFadeInOutAnimation, PlayBackgroundAnimation,
		ResetFade)
};

} // namespace rooftop
