#pragma once

#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// Experience that the player has gained. The bar fills within one level; where the gain completes it, the mediator
// shows the next level and lets the bar fill anew:
//
//     ShowNotification -> ShowProgressionAnimationCompleted -> ShowLevelUpAnimation
//         -> ShowLevelUpAnimationCompleted -> ShowNotification -> ... -> HideNotification -> NotificationHidden
struct ProgressionExperienceNotificationViewModel : NotificationViewModelBase
{
	ActionCommand ShowProgressionAnimationCompleted; // executed by the view, as are the next two
	ActionCommand ShowLevelUpAnimationCompleted;
	ActionCommand ChangeProgressionLevel;            // the next level appears now
	NotifyCommand<int> ShowLevelUpAnimation;         // the new level
	ActionCommand HideNotification;
	Property<int> TotalExperienceGained;
	Property<int> CurrentLevelExperience;            // where the bar begins
	Property<int> CurrentLevelExperienceGained;      // where it ends
	Property<int> ExperienceForNextLevel;            // where it is full
	Property<int> CurrentLevel;

	SHOWN_WITH(NotificationViewModelBase, ShowNotification, ShowLevelUpAnimation, HideNotification)
};

} // namespace rooftop
