#pragma once

namespace rooftop {

// Whoever sells the subscription knows who has it now.
class ISubscriberStatus
{
public:
	virtual ~ISubscriberStatus() = default;

	virtual bool IsSubscribed() const = 0;
};

} // namespace rooftop
