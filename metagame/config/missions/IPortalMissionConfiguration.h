/*
 * Gives the settings of portal missions, without setters: the levels and the timer by which
 * portals open, the distances for accepting and failing, and the notification of an activation.
 */
#pragma once

namespace rooftop {

struct ITextNotificationViewInfo;

class IPortalMissionConfiguration
{
public:
	virtual ~IPortalMissionConfiguration() = default;

	virtual int CampaignLevelRequired() const = 0;
	virtual int CampaignPlusSideLevelInterval() const = 0;
	virtual float AcceptanceDistance() const = 0;
	virtual float FailDistance() const = 0;
	virtual int ActivationTimerCampaignLevelRequired() const = 0;
	virtual float ActivationTimerIntervalSeconds() const = 0;
	virtual const ITextNotificationViewInfo& ActivationNotificationViewInfo() const = 0;
};

} // namespace rooftop
