#pragma once

#include "base/maths/Vector2.h"
#include "metagame/config/settings/SkinObtainType.h"

namespace rooftop {

struct SpinnerSlowMotionConfig;

// Durations are seconds.
struct GameSettingsConfig
{
	float SlowMotionDuration = 0;             // of hits that don't say their own
	Vector2 JoystickPosition;
	float LastPunchTime = 5;                  // the enemy hit last is highlighted so long
	float FirstBlockingTutorialDuration = 0;  // of the steps that slow time down until the player acts
	float SecondBlockingTutorialDuration = 0;
	float GameCameraRecenteringTime = 0;      // until it looks ahead again
	float BattleCameraRecenteringTime = 0;
	float DefaultCameraRecenteringTime = 0;   // of all other cameras

	// Metres: a mission that is over vanishes when the player is this far away, or when the next one comes this near.
	float CampaignMissionDestroyDistance = 0;

	Owned<rooftop::SpinnerSlowMotionConfig> SpinnerSlowMotionConfig;
	int LeaveButtonArenaLevelRequired = 0;
	bool InGameTrackingEventEnabled = false;
	float InGameTrackingEventSendIntervalSeconds = 10;
	float PerformanceTrackingPeriodSeconds = 10; // how long frames are counted before quality changes
	int AnimationWinLevelRequired = 0;           // heroes cheer from this campaign level on
	rooftop::SkinObtainType SkinObtainType = rooftop::SkinObtainType::VureverSkinNoHero;
	float AdsPopupCloseButtonShowDelaySeconds = 3;

	DESCRIBED(GameSettingsConfig)
};

} // namespace rooftop
