/*
 * Stands in for the crash reporter by noting calls, and remembers the user last set.
 */
#pragma once

#include "engine/phone/ICrashReporter.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class CrashReporterStandIn final : public ICrashReporter, public StandIn
{
public:
	static CrashReporterStandIn& Current() { return Context::Current().Get<CrashReporterStandIn>(); }

	void SetUser(const CrashReporterUser& user) override
	{
		// The note holds only the id, while `User` gives back the whole record.
		Note("SetUser {0}", user.Id);
		_user = user;
	}
	const CrashReporterUser& User() const override { return _user; }

	void LeaveBreadcrumb(std::string_view message) override { Note("LeaveBreadcrumb {0}", message); }
	void AddMetadata(std::string_view section, std::string_view key, const std::variant<bool, std::string>& value) override
	{
		// Visiting hands `Note` the bool or the text itself, so one line serves both kinds.
		std::visit([&](auto& known) { Note("AddMetadata {0}/{1}={2}", section, key, known); }, value);
	}
	void MarkLaunchCompleted() override { Note("MarkLaunchCompleted"); }

private:
	CrashReporterUser _user;
};

} // namespace rooftop
