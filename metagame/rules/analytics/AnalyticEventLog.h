#pragma once

#include <memory>
#include <string>

namespace rooftop {

struct AnalyticEventLogState;

// How often events were sent in the life of the game.
class AnalyticEventLog
{
public:
	explicit AnalyticEventLog(std::shared_ptr<AnalyticEventLogState> state);

	void Log(const std::string& eventId);
	int GetLogCountFor(const std::string& eventId) const;

private:
	std::shared_ptr<AnalyticEventLogState> _state;
};

} // namespace rooftop
