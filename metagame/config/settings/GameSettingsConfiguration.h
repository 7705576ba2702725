/*
 * Gives the rest of the game its general settings, read from the GameSettings part of the
 * configuration. Each getter goes through Config, which asks the provider again, so nothing is
 * cached here. Most values pass unchanged, some seconds become a Duration, and the two tutorial
 * durations are raised to a minimum.
 */
#pragma once

#include "metagame/config/settings/GameSettingsConfig.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"

namespace rooftop {

class IGameConfigProvider;

class GameSettingsConfiguration final : public IGameSettingsConfiguration
{
public:
	explicit GameSettingsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	float SlowMotionDuration() const override { return Config().SlowMotionDuration; }
	Vector2 JoystickPosition() const override { return Config().JoystickPosition; }
	float LastPunchTime() const override { return Config().LastPunchTime; }
	// Differs from the configured value when that is below the minimum, so don't read the field
	// directly.
	float FirstBlockingTutorialDuration() const override;
	float SecondBlockingTutorialDuration() const override;
	float GameCameraRecenteringTime() const override { return Config().GameCameraRecenteringTime; }
	float BattleCameraRecenteringTime() const override { return Config().BattleCameraRecenteringTime; }
	float DefaultCameraRecenteringTime() const override { return Config().DefaultCameraRecenteringTime; }
	float CampaignMissionDestroyDistance() const override { return Config().CampaignMissionDestroyDistance; }
	// The type needs its namespace, since inside this class the plain name means the method.
	// SkinObtainType below is written so for the same reason.
	const rooftop::SpinnerSlowMotionConfig& SpinnerSlowMotionConfig() const override;
	int LeaveButtonArenaLevelRequired() const override { return Config().LeaveButtonArenaLevelRequired; }
	bool InGameTrackingEventEnabled() const override { return Config().InGameTrackingEventEnabled; }
	int AnimationWinLevelRequired() const override { return Config().AnimationWinLevelRequired; }
	// The field is a plain number of seconds; the unit is fixed here, so callers can't mistake it.
	Duration InGameTrackingEventSendInterval() const override
	{
		return Duration::FromSeconds(Config().InGameTrackingEventSendIntervalSeconds);
	}
	Duration PerformanceTrackingPeriod() const override
	{
		return Duration::FromSeconds(Config().PerformanceTrackingPeriodSeconds);
	}
	rooftop::SkinObtainType SkinObtainType() const override { return Config().SkinObtainType; }
	Duration AdsPopupCloseButtonShowDelay() const override
	{
		return Duration::FromSeconds(Config().AdsPopupCloseButtonShowDelaySeconds);
	}

private:
	// Refers into the provider's configuration and is no copy.
	const GameSettingsConfig& Config() const;

	// Not owned, so it must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
