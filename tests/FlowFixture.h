#pragma once

#include "base/Context.h"
#include "base/Log.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"

#include <gtest/gtest.h>

namespace rooftop {

// A context of its own with a story that flows tell, and an owner for them.
struct FlowFixture : testing::Test
{
	std::vector<std::string> Told;
	Context Fresh;
	FrameLoop& Frame = FrameLoop::Current();
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	Flows Owner;

	void RunFrames(int count, float seconds = 0.1f)
	{
		for (int i = 0; i < count; ++i)
			Frame.RunFrame(seconds);
	}

	// What was told since the last call.
	std::vector<std::string> Take() { return std::exchange(Told, {}); }
};

} // namespace rooftop
