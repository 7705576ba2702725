/*
 * Gives out a SideMissionProgress by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class SideMissionProgress;

class ISideMissionProgressProvider
{
public:
	virtual ~ISideMissionProgressProvider() = default;

	virtual SideMissionProgress Get() const = 0;
};

} // namespace rooftop
