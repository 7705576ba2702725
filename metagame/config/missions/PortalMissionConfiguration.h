/*
 * Implements the portal mission settings over the game config provider. The getters share the
 * private Config(), and the provider reference is all the state that an object has.
 */
#pragma once

#include "metagame/config/missions/IPortalMissionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct PortalMissionConfig;

class PortalMissionConfiguration final : public IPortalMissionConfiguration
{
public:
	explicit PortalMissionConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	int CampaignLevelRequired() const override;
	int CampaignPlusSideLevelInterval() const override;
	float AcceptanceDistance() const override;
	float FailDistance() const override;
	int ActivationTimerCampaignLevelRequired() const override;
	float ActivationTimerIntervalSeconds() const override;
	const ITextNotificationViewInfo& ActivationNotificationViewInfo() const override;

private:
	const PortalMissionConfig& Config() const;

	// Not owned; it must stay alive as long as this object is used.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
