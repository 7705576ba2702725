#pragma once

#include "base/records/Describe.h"
#include "engine/flow/Task.h"

#include <cstdint>
#include <string>
#include <string_view>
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

struct EventParameter
{
	std::string Name;
	std::variant<double, std::int64_t, std::string> Value;
};

// The app services and their analytics. Nothing may be sent before the check has found them available.
class IAppServices
{
public:
	static IAppServices& Current();
	virtual ~IAppServices() = default;

	// Mends what it can.
	virtual Task<DependencyStatus> CheckDependencies() = 0;

	virtual void SetUserProperty(std::string_view name, std::string_view value) = 0;
	virtual void SendEvent(std::string_view id, const std::vector<EventParameter>& parameters) = 0;
};

} // namespace rooftop
