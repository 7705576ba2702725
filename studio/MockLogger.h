#pragma once

#include "studio/ILogger.h"

namespace rooftop {

// For builds that players get: it writes nothing.
class MockLogger final : public ILogger
{
public:
	void Write(LogType, std::string_view, std::string_view) override {}
};

} // namespace rooftop
