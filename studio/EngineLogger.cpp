/*
 * Joins tag and message into one line and hands it to the current log, keeping the type.
 */
#include "studio/EngineLogger.h"

#include "base/text/Format.h"

namespace rooftop {

void EngineLogger::Write(LogType type, std::string_view tag, std::string_view message)
{
	Log::Current().Write(type, Format("{0}: {1}", tag, message));
}

} // namespace rooftop
