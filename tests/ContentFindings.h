#pragma once

#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "tests/ErrorOf.h"

#include <filesystem>
#include <sstream>
#include <string>
#include <vector>

namespace rooftop {

// Loads the content of a folder and answers all messages about it, also if the load is refused. File names begin below that folder,
// and nothing says which of them are errors.
inline std::vector<std::string> FindingsIn(const std::filesystem::path& folder)
{
	std::string all;
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	const std::string refused = ErrorOf([&] { Assets::Current().Load(folder.string()); });
	for (const LogLine& line : logged)
		all += line.Message + "\n";
	std::istringstream lines(all + refused);
	std::vector<std::string> findings;
	const std::string prefix = folder.string() + "/";
	for (std::string line; std::getline(lines, line);)
	{
		const std::size_t file = line.find(prefix); // behind "Error: " or "Warning: "
		findings.push_back(file == line.npos ? line : line.substr(file + prefix.size()));
	}
	return findings;
}

} // namespace rooftop
