#pragma once

#include <exception>
#include <iosfwd>
#include <memory>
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
// `Log::Current()`. Lines go to stderr or to a file, a test reads them instead:
//
//     std::vector<LogLine>& lines = Log::Current().KeepLines();
class Log
{
public:
	using Place = std::source_location;

	static Log& Current();

	Log();
	~Log();

	// Messages of a later type are dropped; exceptions are always written.
	LogType FilterType() const { return _filterType; }
	void SetFilterType(LogType type) { _filterType = type; }

	// `about` names the scene object or place that the message is about, `where` is the caller's line. Any thread may
	// write.
	void Write(LogType type, std::string_view message, std::string_view about = {}, Place where = Place::current());

	// Writes an exception that escaped from the named place: a flow, a hook, a listener.
	void WriteException(const std::exception& exception, std::string_view about = {}, Place where = Place::current());
	void WriteException(std::exception_ptr exception, std::string_view about = {}, Place where = Place::current());

	// How many errors and exceptions the log was told.
	int ErrorCount() const { return _errorCount; }

	// From now on lines go to this file, which begins anew, and to stderr only if it is shown, or if the file can't be
	// written.
	void WriteTo(const std::string& path, bool isShown = false);

	// From now on lines are added to this list and no longer printed.
	std::vector<LogLine>& KeepLines();

private:
	void Print(std::string_view line);

	LogType _filterType = LogType::Exception;
	int _errorCount = 0;
	std::unique_ptr<std::ostream> _file;
	bool _isShown = true;
	bool _keepsLines = false;
	std::vector<LogLine> _lines;
};

} // namespace rooftop
