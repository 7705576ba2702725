#include "base/Log.h"

#include "base/Context.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <mutex>

namespace rooftop {

namespace {

constexpr std::string_view Names[] = {"Error", "Assert", "Warning", "Log", "Exception"};

// The phone's services write from threads of their own.
std::mutex writing;

std::string LineOf(LogType type, std::string_view message, std::string_view about, const Log::Place& where)
{
	std::string line(Names[static_cast<int>(type)]);
	line.append(": ").append(message);
	if (!about.empty())
		line.append(" (").append(about).append(")");
	std::string_view file = where.file_name();
	line.append(" [").append(file.substr(file.rfind('/') + 1)).append(":").append(std::to_string(where.line()));
	line.append("]\n");

	// Texts from elsewhere can't steer the terminal that shows them.
	const auto isControl = [](unsigned char letter) { return (letter < ' ' && letter != '\n' && letter != '\t') || letter == 127; };
	std::ranges::replace_if(line, isControl, '?');
	return line;
}

} // namespace

Log& Log::Current()
{
	return Context::Current().Get<Log>();
}

Log::Log() = default;
Log::~Log() = default;

void Log::Write(LogType type, std::string_view message, std::string_view about, Place where)
{
	if (type > _filterType && type != LogType::Exception)
		return;
	const std::lock_guard lock(writing);
	_errorCount += type == LogType::Error || type == LogType::Assert || type == LogType::Exception;
	if (_keepsLines)
		_lines.push_back({type, std::string(message), std::string(about), where});
	else
		Print(LineOf(type, message, about, where));
}

// Writes each line at once and in one call: a crash loses no line, and the lines of several processes don't mix. While the disk
// is full, only what went wrong is shown.
void Log::Print(std::string_view line)
{
	if (_file)
		_file->clear();
	const bool isWritten = _file && (*_file << line).flush();
	if (_isShown || (!isWritten && !line.starts_with(Names[static_cast<int>(LogType::Log)])))
		std::fwrite(line.data(), 1, line.size(), stderr);
}

void Log::WriteTo(const std::string& path, bool isShown)
{
	std::error_code isNew;
	std::filesystem::create_directories(std::filesystem::path(path).parent_path(), isNew);
	std::filesystem::remove(path, isNew); // another process may still write to the old one
	_file = std::make_unique<std::ofstream>(path);
	_isShown = isShown;
	if (!*_file)
		Write(LogType::Warning, "The log can't be written there, so it is shown.", path);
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
