#pragma once

#include "base/records/Describe.h"
#include "base/text/Format.h"
#include "engine/flow/Task.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

namespace rooftop {

// Whether the app services can run on this phone.
enum class DependencyStatus
{
	Available,
	Disabled,
	Invalid,
	Missing,
	Permission,
	UpdateRequired,
	Updating,
	Other,
};
ENUM(DependencyStatus, Available, Disabled, Invalid, Missing, Permission, UpdateRequired, Updating, Other)

// What an event tells. Whole numbers and fractions stay numbers, all else is told as a text.
struct EventParameter
{
	template<class T>
	EventParameter(std::string name, const T& value) : Name(std::move(name)), Value(ValueOf(value)) {}

	std::string Name;
	std::variant<double, std::int64_t, std::string> Value;

private:
	template<class T>
	static auto ValueOf(const T& value)
	{
		if constexpr (std::is_floating_point_v<T>)
			return static_cast<double>(value);
		else if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>)
			return static_cast<std::int64_t>(value);
		else
			return Format("{0}", value);
	}
};

// The app services and their analytics. Nothing may be sent before the check has found them available.
class IAppServices
{
public:
	static IAppServices& Current();
	virtual ~IAppServices() = default;

	// Checks whether the services can run, and mends what it can.
	virtual Task<DependencyStatus> CheckDependencies() = 0;

	virtual void SetUserProperty(std::string_view name, std::string_view value) = 0;
	virtual void SendEvent(std::string_view id, const std::vector<EventParameter>& parameters) = 0;
};

} // namespace rooftop
