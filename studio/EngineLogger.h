#pragma once

#include "studio/ILogger.h"

namespace rooftop {

// Writes to the log as everybody does: "Skill: Floor not found".
class EngineLogger final : public ILogger
{
public:
	void Write(LogType type, std::string_view tag, std::string_view message) override;
};

} // namespace rooftop
