#pragma once

#include "base/Context.h"

#include <string>

namespace rooftop {

// Where the game may keep files of its own beside its preferences; empty if nothing outlives the run.
struct DataFolder
{
	std::string Path;

	static DataFolder& Current() { return Context::Current().Get<DataFolder>(); }
};

} // namespace rooftop
