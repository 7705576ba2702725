/*
 * Checks what the log keeps, how it words a line and where the line goes. Each case opens its own
 * Context, so filters, kept lines and files don't leak between them. The last two tests make
 * writing to the file fail, by an impossible path and by a size limit, and watch for the error on
 * stderr.
 */
#include "base/Log.h"

#include "base/Context.h"
#include "base/Errors.h"

#include <csignal>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <sys/resource.h>
#include <unistd.h>

using namespace rooftop;

TEST(Log, KeepsWhatTheFilterLetsPassAndEveryException)
{
	// A filter passes its own type and the graver ones: Assert gets through at Warning but not at
	// Error. Exceptions pass every filter.
	const std::pair<LogType, std::string_view> cases[] = {
		{LogType::Error, "Error Exception "},
		{LogType::Warning, "Error Assert Warning Exception "},
		{LogType::Log, "Error Assert Warning Log Exception "},
		{LogType::Exception, "Error Assert Warning Log Exception "},
	};
	for (const auto& [filter, wanted] : cases)
	{
		Context context;
		std::vector<LogLine>& lines = Log::Current().KeepLines();
		Log::Current().SetFilterType(filter);
		Log::Current().Write(LogType::Error, "Error ");
		Log::Current().Write(LogType::Assert, "Assert ");
		Log::Current().Write(LogType::Warning, "Warning ");
		Log::Current().Write(LogType::Log, "Log ");
		Log::Current().Write(LogType::Exception, "Exception ");
		std::string kept;
		for (const LogLine& line : lines)
			kept += line.Message;
		EXPECT_EQ(kept, wanted);
	}
}

TEST(Log, WritesExceptionsWithTheirTextAndPlace)
{
	Context context;
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Log::Current().WriteException(std::make_exception_ptr(KeyNotFoundException("No key Varu")), "Hero");
	// Not an exception object, so it has no text of its own; the line must still say something.
	Log::Current().WriteException(std::make_exception_ptr(7));
	ASSERT_EQ(lines.size(), 2u);
	EXPECT_EQ(lines[0].Message, "No key Varu");
	EXPECT_EQ(lines[0].About, "Hero");
	EXPECT_THAT(lines[0].Where.file_name(), testing::EndsWith("LogTest.cpp"));
	EXPECT_FALSE(lines[1].Message.empty());
}

TEST(Log, PrintsOneLineWithCallersPlace)
{
	Context context;
	testing::internal::CaptureStderr();
	Log::Current().Write(LogType::Warning, "No roof", "City");
	EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::MatchesRegex("Warning: No roof \\(City\\) \\[LogTest.cpp:[0-9]+\\]\n"));
}

TEST(Log, GoesToAFileAndIsShownWhereThatCantBeWritten)
{
	Context context;
	const std::string folder = testing::TempDir() + "rooftop-log-" + std::to_string(getpid());
	// The third path uses the log file as a folder, so it can't be opened and the line must go to
	// stderr.
	for (const char* file : {"/log.txt", "/log.txt", "/log.txt/log.txt"})
	{
		testing::internal::CaptureStderr();
		Log::Current().WriteTo(folder + file);
		Log::Current().Write(LogType::Error, "No roof");
		const std::string shown = testing::internal::GetCapturedStderr();
		std::stringstream text;
		text << std::ifstream(folder + file).rdbuf();
		EXPECT_THAT(text.str() + shown, testing::ContainsRegex("Error: No roof \\[LogTest.cpp:[0-9]+\\]\n"));
		EXPECT_EQ(shown.empty(), file == std::string("/log.txt"));
	}
	// Counts all three errors, wherever they were written.
	EXPECT_EQ(Log::Current().ErrorCount(), 3);
	std::filesystem::remove_all(folder);
}

TEST(Log, ReturnsToItsFileWhenTheDiskHasRoomAgain)
{
	Context context;
	const std::string file = testing::TempDir() + "rooftop-log-" + std::to_string(getpid()) + ".txt";
	const auto limitFiles = [](rlim_t size) {
		// Lowers only the soft limit, so it can be raised again below.
		const rlimit limit{size, RLIM_INFINITY};
		setrlimit(RLIMIT_FSIZE, &limit);
	};
	// By default this signal ends the process when a file outgrows its limit; ignored, the write
	// just fails.
	std::signal(SIGXFSZ, SIG_IGN);
	Log::Current().WriteTo(file);
	testing::internal::CaptureStderr();
	limitFiles(1000);
	// 2000 characters overrun the 1000 bytes, so the error after it finds no room either.
	Log::Current().Write(LogType::Log, std::string(2000, 'x'));
	Log::Current().Write(LogType::Error, "No roof\x1b[2J");
	limitFiles(RLIM_INFINITY);
	Log::Current().Write(LogType::Error, "No wall");
	// Only the error is shown, not the long plain line, and its escape character is printed as a
	// question mark.
	EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::MatchesRegex("Error: No roof\\?\\[2J [^\n]*\n"));
	std::stringstream text;
	text << std::ifstream(file).rdbuf();
	EXPECT_THAT(text.str(), testing::HasSubstr("Error: No wall"));
	std::filesystem::remove(file);
}
