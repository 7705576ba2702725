/*
 * Counts analytic events by id in a state object that it shares and doesn't save itself.
 */
#include "metagame/rules/analytics/AnalyticEventLog.h"

#include "base/AssertUtils.h"
#include "base/maths/Saturate.h"
#include "metagame/state/AnalyticEventLogState.h"

namespace rooftop {

AnalyticEventLog::AnalyticEventLog(std::shared_ptr<AnalyticEventLogState> state) : _state(std::move(state))
{
	AssertUtils::NotNull(_state, "state");
}

void AnalyticEventLog::Log(const std::string& eventId) { CountUp(_state->EventLog[eventId]); }

int AnalyticEventLog::GetLogCountFor(const std::string& eventId) const
{
	// A null pointer means that the id has no entry, which counts as 0.
	const int* count = _state->EventLog.Find(eventId);
	return count ? *count : 0;
}

} // namespace rooftop
