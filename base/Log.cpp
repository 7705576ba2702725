#include "base/Log.h"

#include "base/Context.h"

#include <cstdio>

namespace rooftop {

namespace {

constexpr std::string_view Names[] = {"Error", "Assert", "Warning", "Log", "Exception"};

// One call a line, so that lines of several processes don't mix.
void Print(LogType type, std::string_view message, std::string_view about, const Log::Place& where)
{
	std::string line(Names[static_cast<int>(type)]);
	line.append(": ").append(message);
	if (!about.empty())
		line.append(" (").append(about).append(")");
	std::string_view file = where.file_name();
	line.append(" [").append(file.substr(file.rfind('/') + 1)).append(":").append(std::to_string(where.line())).append("]\n");
	std::fwrite(line.data(), 1, line.size(), stderr);
}

} // namespace

Log& Log::Current()
{
	return Context::Current().Get<Log>();
}

void Log::Write(LogType type, std::string_view message, std::string_view about, Place where)
{
	if (type > _filterType && type != LogType::Exception)
		return;
	if (_keepsLines)
		_lines.push_back({type, std::string(message), std::string(about), where});
	else
		Print(type, message, about, where);
}

void Log::WriteException(const std::exception& exception, std::string_view about, Place where)
{
	Write(LogType::Exception, exception.what(), about, where);
}

void Log::WriteException(std::exception_ptr exception, std::string_view about, Place where)
{
	try
	{
		std::rethrow_exception(exception);
	}
	catch (const std::exception& known)
	{
		WriteException(known, about, where);
	}
	catch (...)
	{
		Write(LogType::Exception, "Something that is no std::exception was thrown.", about, where);
	}
}

std::vector<LogLine>& Log::KeepLines()
{
	_keepsLines = true;
	return _lines;
}

} // namespace rooftop
