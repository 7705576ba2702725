#pragma once

#include <exception>
#include <source_location>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// In the order of the filter: it lets a type and all before it pass.
enum class LogType
{
	Error,
	Assert,
	Warning,
	Log,
	Exception,
};

struct LogLine
{
	LogType Type;
	std::string Message;
	std::string About;
	std::source_location Where;
};

// The log: everything that the game reports to its programmers, never a player's secret. One a context:
// `Log::Current()`. Lines go to stderr, a test reads them instead:
//
//     std::vector<LogLine>& lines = Log::Current().KeepLines();
class Log
{
public:
	using Place = std::source_location;

	static Log& Current();

	// Messages of a later type are dropped; exceptions are always written.
	LogType FilterType() const { return _filterType; }
	void SetFilterType(LogType type) { _filterType = type; }

	// `about` names the scene object or place that the message is about, `where` is the caller's line.
	void Write(LogType type, std::string_view message, std::string_view about = {}, Place where = Place::current());

	// What escaped from the place named: a flow, a hook, a listener.
	void WriteException(const std::exception& exception, std::string_view about = {}, Place where = Place::current());
	void WriteException(std::exception_ptr exception, std::string_view about = {}, Place where = Place::current());

	// From now on lines are added to this list and no longer printed.
	std::vector<LogLine>& KeepLines();

private:
	LogType _filterType = LogType::Exception;
	bool _keepsLines = false;
	std::vector<LogLine> _lines;
};

} // namespace rooftop
