#pragma once

#include "base/records/Describe.h"
#include "metagame/state/LogEntry.h"

namespace rooftop {

struct LoginLogState
{
	Owned<LogEntry> DailyLog = New; // the logins of one universal day

	DESCRIBED(LoginLogState)
};

} // namespace rooftop
