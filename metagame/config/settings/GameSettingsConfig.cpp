/*
 * Lists the fields of GameSettingsConfig for its record description. The header only declares
 * SpinnerSlowMotionConfig, so its full definition is included here for the part that the settings
 * own.
 */
#include "metagame/config/settings/GameSettingsConfig.h"

#include "metagame/config/settings/SpinnerSlowMotionConfig.h"

namespace rooftop {

DESCRIBE(GameSettingsConfig, SlowMotionDuration, JoystickPosition, LastPunchTime,
	FirstBlockingTutorialDuration, SecondBlockingTutorialDuration, GameCameraRecenteringTime,
	BattleCameraRecenteringTime, DefaultCameraRecenteringTime, CampaignMissionDestroyDistance,
	SpinnerSlowMotionConfig, LeaveButtonArenaLevelRequired, InGameTrackingEventEnabled,
	InGameTrackingEventSendIntervalSeconds, PerformanceTrackingPeriodSeconds, AnimationWinLevelRequired,
	SkinObtainType, AdsPopupCloseButtonShowDelaySeconds)

} // namespace rooftop
