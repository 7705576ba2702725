#pragma once

#include <string_view>

namespace rooftop {

class IDeviceSettingsProvider;
class IUserSampleProvider;
struct ProductEventFilterConfig;

// Spares the studio events of players who needn't send them.
class ProductEventFilter
{
public:
	ProductEventFilter(const IUserSampleProvider& samples, const IDeviceSettingsProvider& device,
		const ProductEventFilterConfig& config)
		: _samples(samples), _device(device), _config(config) {}

	bool IsExcluded(std::string_view eventName) const;

private:
	const IUserSampleProvider& _samples;
	const IDeviceSettingsProvider& _device;
	const ProductEventFilterConfig& _config;
};

} // namespace rooftop
