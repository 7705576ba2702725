#pragma once

#include "studio/ILogger.h"

namespace rooftop {

// Writes to the log that everybody uses, with the tag in front: "Skill: Floor not found".
class EngineLogger final : public ILogger
{
public:
	void Write(LogType type, std::string_view tag, std::string_view message) override;
};

} // namespace rooftop
