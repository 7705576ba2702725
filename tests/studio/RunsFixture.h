#pragma once

#include "base/Log.h"
#include "base/time/WallClock.h"
#include "engine/Engine.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <memory>
#include <unistd.h>

namespace rooftop {

// Runs of the game one after another over one preferences file, with a clock that goes on between them.
class RunsFixture : public testing::Test
{
protected:
	RunsFixture()
	{
		std::filesystem::remove_all(Folder);
		Restart();
	}
	~RunsFixture() override
	{
		Run.reset();
		std::filesystem::remove_all(Folder);
	}

	// Ends the run; the next begins after this much time.
	void Restart(Duration pause = {})
	{
		Run.reset();
		Run = std::make_unique<Engine>(EngineOptions{.Content = {"tests/content/studio"}, .Preferences = Folder});
		Logged = &Log::Current().KeepLines();
		SetNow(Now + pause);
	}

	// In universal time, which is the device's own too.
	void SetNow(DateTime now)
	{
		Now = now;
		WallClock::Current().SetUtcNow(now);
		WallClock::Current().SetOffset(Duration());
	}

	// Ten frames a second.
	void Pass(double seconds)
	{
		for (int i = 0; i < seconds * 10; ++i)
		{
			SetNow(Now + Duration::FromMilliseconds(100));
			Run->Frames(1, 0.1f);
		}
	}

	// The messages since the last call.
	std::vector<std::string> TakeLog()
	{
		std::vector<std::string> messages;
		for (LogLine& line : *Logged)
			messages.push_back(std::move(line.Message));
		Logged->clear();
		return messages;
	}

	std::filesystem::path Folder =
		std::filesystem::temp_directory_path() / ("rooftop-runs-" + std::to_string(getpid()));
	DateTime Now = DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind::Universal);
	std::unique_ptr<Engine> Run;
	std::vector<LogLine>* Logged = nullptr;
};

} // namespace rooftop
