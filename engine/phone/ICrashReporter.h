#pragma once

#include <string>
#include <string_view>
#include <variant>

namespace rooftop {

struct CrashReporterUser
{
	std::string Id;
	std::string Email;
	std::string Name;
};

// Sends a report of every crash to the studio. What it is told here goes with the report.
class ICrashReporter
{
public:
	static ICrashReporter& Current();
	virtual ~ICrashReporter() = default;

	virtual void SetUser(const CrashReporterUser& user) = 0;
	virtual const CrashReporterUser& User() const = 0;

	virtual void LeaveBreadcrumb(std::string_view message) = 0;
	virtual void AddMetadata(std::string_view section, std::string_view key,
		const std::variant<bool, std::string>& value) = 0;

	// From now on a crash no longer counts as a crash of the start.
	virtual void MarkLaunchCompleted() = 0;
};

} // namespace rooftop
