#pragma once

#include <exception>
#include <string>
#include <string_view>

namespace rooftop {

enum class LogType
{
	Error,
	Assert,
	Warning,
	Log,
	Exception,
};

// The engine's log: everything that the game reports to its programmers. One a context: `Log::Current()`.
class Log
{
public:
	static Log& Current();

	// `about` names the scene object or place that the message is about.
	void Write(LogType type, std::string_view message, std::string_view about = {});

	// What escaped from the place named: a flow, a hook, a listener.
	void WriteException(const std::exception& exception, std::string_view about = {});
	void WriteException(std::exception_ptr exception, std::string_view about = {});
};

} // namespace rooftop
