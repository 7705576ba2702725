/*
 * Gives out an EventMissionSet by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class EventMissionSet;

class IEventMissionSetProvider
{
public:
	virtual ~IEventMissionSetProvider() = default;

	virtual EventMissionSet Get() const = 0;
};

} // namespace rooftop
