/*
 * Gives out a PortalMissionProgress by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class PortalMissionProgress;

class IPortalMissionProgressProvider
{
public:
	virtual ~IPortalMissionProgressProvider() = default;

	virtual PortalMissionProgress Get() const = 0;
};

} // namespace rooftop
