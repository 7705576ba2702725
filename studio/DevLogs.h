#pragma once

#include "base/text/Format.h"

#include <exception>
#include <source_location>

namespace rooftop {

class SceneObject;

// What the game's code writes for its programmers. The log names the caller's line and decides what is kept, see
// DebugConfigurations.
class DevLogs
{
public:
	using Place = std::source_location;

	// A message is whatever can stand in a text: texts, numbers, ids, dates.
	static void Log(const FormatArgument& message, Place caller = Place::current());

	// Writes a message about a scene object, which the log names.
	static void Log(const SceneObject& context, const FormatArgument& message, Place caller = Place::current());

	static void LogWarning(std::string_view message, Place caller = Place::current());
	static void LogError(const FormatArgument& message, Place caller = Place::current());

	static void LogException(const std::exception& exception, Place caller = Place::current());
	static void LogException(std::exception_ptr exception, Place caller = Place::current());
};

} // namespace rooftop
