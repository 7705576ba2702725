#pragma once

#include "studio/ILogger.h"

namespace rooftop {

// For builds that players get: what it is told stays unsaid.
class MockLogger final : public ILogger
{
public:
	void Write(LogType, std::string_view, std::string_view) override {}
};

} // namespace rooftop
