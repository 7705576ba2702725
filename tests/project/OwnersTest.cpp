#include "tests/project/Sources.h"

#include <map>

// What all share is changed by its owner alone. Whoever sets it "back to normal" takes it from somebody else.

using namespace rooftop;

TEST(Owners, AloneChangeWhatAllShare)
{
	const std::map<std::string, std::string> owners = {
		{"SetTimeScale(", "studio/time/TimeScaleService.cpp"}, // for all who hold a `SlowMotion`
	};
	std::string wrong;
	for (const char* room : {"studio", "metagame", "ui", "game", "app"})
		for (const Source& source : ReadSources(room))
			for (const auto& [change, owner] : owners)
				if (source.Code.find(change) != source.Code.npos && source.Path != owner)
					wrong += source.Path + " calls " + change + "...), which only " + owner + " may do\n";
	EXPECT_EQ(wrong, "");
}
