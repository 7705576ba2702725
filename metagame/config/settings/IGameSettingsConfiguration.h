/*
 * Lets code read the general game settings without knowing the configuration's records or where
 * they come from. Times come in two forms: some are plain floats in seconds, others are Durations.
 */
#pragma once

#include "base/maths/Vector2.h"
#include "base/time/Duration.h"
#include "metagame/config/settings/SkinObtainType.h"

namespace rooftop {

struct SpinnerSlowMotionConfig;

class IGameSettingsConfiguration
{
public:
	virtual ~IGameSettingsConfiguration() = default;

	virtual float SlowMotionDuration() const = 0;
	virtual Vector2 JoystickPosition() const = 0;
	virtual float LastPunchTime() const = 0;

	// At least 0.55, so that tutorials never speed time up.
	virtual float FirstBlockingTutorialDuration() const = 0;
	// Keeps the same minimum as the first.
	virtual float SecondBlockingTutorialDuration() const = 0;

	virtual float GameCameraRecenteringTime() const = 0;
	virtual float BattleCameraRecenteringTime() const = 0;
	virtual float DefaultCameraRecenteringTime() const = 0;
	virtual float CampaignMissionDestroyDistance() const = 0;
	// A reference can't tell that the part is missing, so an implementation has to fail in that
	// case.
	virtual const rooftop::SpinnerSlowMotionConfig& SpinnerSlowMotionConfig() const = 0;
	virtual int LeaveButtonArenaLevelRequired() const = 0;
	virtual bool InGameTrackingEventEnabled() const = 0;
	virtual int AnimationWinLevelRequired() const = 0;
	// From here on times are Durations, and need no unit in their names.
	virtual Duration InGameTrackingEventSendInterval() const = 0;
	virtual Duration PerformanceTrackingPeriod() const = 0;
	virtual rooftop::SkinObtainType SkinObtainType() const = 0;
	virtual Duration AdsPopupCloseButtonShowDelay() const = 0;
};

} // namespace rooftop
