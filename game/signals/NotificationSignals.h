#pragma once

namespace rooftop {

struct IProgressBarNotificationViewInfo;
struct ITextNotificationViewInfo;

// Notifications queue up; these ask for one more.

struct ShowTextNotificationSignal
{
	const ITextNotificationViewInfo& NotificationViewInfo; // authored
};

struct ShowProgressBarNotificationSignal
{
	const IProgressBarNotificationViewInfo& NotificationViewInfo; // authored
	int PreviousValue = 0;
	int CurrentValue = 0;
	int MaxValue = 0;
	int CampaignLevelRequired = 0;
};

struct ShowDistrictProgressionExperienceNotificationSignal {};
struct ShowBattlePassExperienceNotificationSignal {};

// The scene is about to change.
struct HideNotificationsSignal {};

} // namespace rooftop
