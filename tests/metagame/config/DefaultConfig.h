#pragma once

#include "base/records/ContentReader.h"
#include "metagame/config/GameConfig.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>

namespace rooftop {

// Reads the default game's configuration, without indexes. The reader knows afterwards where each value stands.
inline void ReadDefaultConfig(GameConfig& config, ContentReader& reader)
{
	std::vector<std::string> files;
	for (const auto& file : std::filesystem::directory_iterator("content/config"))
		if (file.path().filename() != "config.json")
			files.push_back(file.path().string());
	std::sort(files.begin(), files.end());
	for (const std::string& file : files)
	{
		std::ifstream stream(file);
		reader.Read(file, std::string(std::istreambuf_iterator<char>(stream), {}), config);
	}
	reader.ThrowErrors();
}

} // namespace rooftop
