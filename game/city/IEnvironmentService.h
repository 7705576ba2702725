#pragma once

namespace rooftop {

enum class TimeMode;

// The time of day.
class IEnvironmentService
{
public:
	virtual ~IEnvironmentService() = default;

	virtual TimeMode CurrentTimeMode() const = 0;
	virtual void RequestNextTimeMode() = 0; // called when a new scene begins
};

} // namespace rooftop
