/*
 * Tells when and how often the community link is shown, and what visiting it gives, without
 * exposing the config record.
 */
#pragma once

namespace rooftop {

struct ResourceContent;

class ICommunityLinkConfiguration
{
public:
	virtual ~ICommunityLinkConfiguration() = default;

	virtual int ActivationLevel() const = 0;
	virtual int DailyLoginToShow() const = 0;
	virtual int ShowLimit() const = 0;
	virtual const ResourceContent& Reward() const = 0;
};

} // namespace rooftop
