/*
 * Passes the game's messages and exceptions to the current Log, together with the place of the
 * caller. Messages become text before the log sees them, so one that it drops still costs its
 * formatting.
 */
#include "studio/DevLogs.h"

#include "base/Log.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

namespace {

std::string TextOf(const FormatArgument& message)
{
	std::string text;
	message.Append(text, {});
	return text;
}

} // namespace

void DevLogs::Log(const FormatArgument& message, Place caller)
{
	// Plain Log would mean this class's own method, hence the qualified name. The caller must be
	// handed on: its default is evaluated where the game calls, while a new one made here would
	// name this line.
	rooftop::Log::Current().Write(LogType::Log, TextOf(message), {}, caller);
}

void DevLogs::Log(const SceneObject& context, const FormatArgument& message, Place caller)
{
	rooftop::Log::Current().Write(LogType::Log, TextOf(message), context.Path(), caller);
}

void DevLogs::LogWarning(std::string_view message, Place caller)
{
	rooftop::Log::Current().Write(LogType::Warning, message, {}, caller);
}

void DevLogs::LogError(const FormatArgument& message, Place caller)
{
	rooftop::Log::Current().Write(LogType::Error, TextOf(message), {}, caller);
}

void DevLogs::LogException(const std::exception& exception, Place caller)
{
	rooftop::Log::Current().WriteException(exception, {}, caller);
}

void DevLogs::LogException(std::exception_ptr exception, Place caller)
{
	rooftop::Log::Current().WriteException(std::move(exception), {}, caller);
}

} // namespace rooftop
