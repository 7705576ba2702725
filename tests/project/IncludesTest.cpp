#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>
#include <sstream>

namespace fs = std::filesystem;

namespace {

// The rooms and what each may include, as CMakeLists.txt declares them: `rooftop_room(ui base engine)`.
std::map<std::string, std::set<std::string>> Rooms()
{
	std::map<std::string, std::set<std::string>> rooms;
	std::ifstream file(ROOFTOP_ROOT "/CMakeLists.txt");
	for (std::string line; std::getline(file, line);)
	{
		std::smatch match;
		if (!std::regex_match(line, match, std::regex(R"(rooftop_room\((\w+) ?(.*)\))")))
			continue;
		std::istringstream below(match[2]);
		std::set<std::string>& allowed = rooms[match[1]];
		allowed.insert(match[1]);
		for (std::string room; below >> room;)
			allowed.insert(room);
	}
	return rooms;
}

std::string WrongIncludes(const fs::path& path, const std::set<std::string>& allowed)
{
	static const std::regex own(R"re(\s*#include "([^/"]+)(/[^"]*)?")re");
	static const std::regex library(R"(\s*#include <([^>]+)>)");
	std::string wrong;
	std::ifstream file(path);
	int number = 0;
	for (std::string line; std::getline(file, line);)
	{
		++number;
		std::smatch match;
		bool isWrong = std::regex_match(line, match, own) && !allowed.contains(match[1]);
		// Headers of libraries end in .h or stand in a folder; those of the standard library don't.
		if (path.extension() == ".h" && std::regex_match(line, match, library))
			isWrong = match[1].str().find_first_of("./") != std::string::npos;
		if (isWrong)
			wrong += path.string() + ":" + std::to_string(number) + ": " + line + "\n";
	}
	return wrong;
}

} // namespace

TEST(Includes, EachRoomUsesOnlyTheRoomsBelowIt)
{
	auto rooms = Rooms();
	ASSERT_EQ(rooms.size(), 7u);
	std::string wrong;
	for (const auto& [room, allowed] : rooms)
	{
		std::error_code isNotBuiltYet;
		for (const fs::path& path : fs::recursive_directory_iterator(fs::path(ROOFTOP_ROOT) / room, isNotBuiltYet))
			if (path.extension() == ".h" || path.extension() == ".cpp")
				wrong += WrongIncludes(path, allowed);
	}
	EXPECT_EQ(wrong, "") << "A folder may include what CMakeLists.txt names behind it; library headers stand in sources only.";
}
