#pragma once

#include <cstdint>
#include <span>

namespace rooftop {

// The phone's plain vibration motor.
class IVibrator
{
public:
	static IVibrator& Current();
	virtual ~IVibrator() = default;

	// Without a motor the other operations do nothing.
	virtual bool IsPresent() const = 0;

	virtual void Vibrate(std::int64_t milliseconds) = 0;

	// Milliseconds of rest and vibration in turn. From `repeat` on the pattern goes round; -1 plays it once.
	virtual void Vibrate(std::span<const std::int64_t> pattern, int repeat) = 0;
	virtual void Cancel() = 0;
};

} // namespace rooftop
