#pragma once

#include "base/Log.h"

namespace rooftop {

// The log for services that are told which one to use.
class ILogger
{
public:
	virtual ~ILogger() = default;
	virtual void Write(LogType type, std::string_view tag, std::string_view message) = 0;
};

// Writes to the log as everybody does: "Skill: Floor not found".
class EngineLogger final : public ILogger
{
public:
	void Write(LogType type, std::string_view tag, std::string_view message) override;
};

// For builds that players get: what it is told stays unsaid.
class MockLogger final : public ILogger
{
public:
	void Write(LogType, std::string_view, std::string_view) override {}
};

} // namespace rooftop
