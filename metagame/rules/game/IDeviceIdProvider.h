#pragma once

#include <string>

namespace rooftop {

class IDeviceIdProvider
{
public:
	virtual ~IDeviceIdProvider() = default;

	virtual std::string Get() const = 0; // a Guid that was made on the first start
};

} // namespace rooftop
