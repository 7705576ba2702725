/*
 * Checks which files of the project include which, by reading the sources as text, line by line.
 * One test takes the allowed folders of each room from CMakeLists.txt and holds quoted includes
 * against them; the other keeps files out of the subfolders of a game room that isn't theirs. Both
 * gather the offending lines in one string and compare it with an empty one, so a failure lists
 * them together. The paths are relative, so the tests have to run from the project's root.
 */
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
	std::ifstream file("CMakeLists.txt");
	for (std::string line; std::getline(file, line);)
	{
		std::smatch match;
		if (!std::regex_match(line, match, std::regex(R"(rooftop_room\((\w+) ?(.*)\))")))
			continue;
		std::istringstream below(match[2]);
		std::set<std::string>& allowed = rooms[match[1]];
		// A room may include itself, though its own line doesn't repeat it behind the name.
		allowed.insert(match[1]);
		for (std::string room; below >> room;)
			allowed.insert(room);
	}
	return rooms;
}

std::string WrongIncludes(const fs::path& path, const std::set<std::string>& allowed)
{
	// The first group is the outermost folder: "game/combat/Fall.h" gives "game". A header named
	// without a folder gives its file name, which is no room, so it counts as wrong.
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

// Whether a file may see what stands below a room of game/, which is that room's own: `game/combat/reactions/Fall.h`.
bool MaySeeInside(const std::string& file, const std::string& included)
{
	// "game/combat/reactions/Fall.h" gives "game/combat/", with which the including file must
	// begin. "game/combat/ICombatManager.h" has no second folder, doesn't match and is open to
	// all.
	static const std::regex chamber(R"((game/\w+/)\w+/.*)");
	std::smatch match;
	return !std::regex_match(included, match, chamber) || file.starts_with(match[1].str())
		|| file.starts_with("app/composition/");
}

} // namespace

TEST(Includes, EachRoomUsesOnlyTheRoomsBelowIt)
{
	auto rooms = Rooms();
	// If the pattern stopped matching, there would be no rooms to walk and the test would pass
	// without checking anything.
	ASSERT_EQ(rooms.size(), 7u);
	std::string wrong;
	for (const auto& [room, allowed] : rooms)
	{
		// With an error code, a folder that doesn't exist gives an empty walk instead of an
		// exception.
		std::error_code isNotBuiltYet;
		for (const fs::path& path : fs::recursive_directory_iterator(fs::path(room), isNotBuiltYet))
			if (path.extension() == ".h" || path.extension() == ".cpp")
				wrong += WrongIncludes(path, allowed);
	}
	EXPECT_EQ(wrong, "") << "A folder may include what CMakeLists.txt names behind it; library headers stand in sources only.";
}

TEST(Includes, NobodyLooksIntoTheChambersOfAnotherRoomOfTheGame)
{
	EXPECT_TRUE(MaySeeInside("game/combat/hits/Chain.cpp", "game/combat/reactions/Fall.h"));
	EXPECT_TRUE(MaySeeInside("game/skills/melee/Punch.cpp", "game/combat/ICombatManager.h"));
	EXPECT_FALSE(MaySeeInside("game/skills/melee/Punch.cpp", "game/combat/reactions/Fall.h"));

	std::string wrong;
	for (const char* room : {"game", "app"})
		for (const fs::path& path : fs::recursive_directory_iterator(room))
		{
			const std::string name = path.string();
			std::ifstream file(path);
			for (std::string line; path.has_extension() && std::getline(file, line);)
				if (line.starts_with("#include \"") && !MaySeeInside(name, line.substr(10, line.rfind('"') - 10)))
					wrong += name + ": " + line + "\n";
		}
	EXPECT_EQ(wrong, "") << "What others may use stands directly in the room's folder; what stands below is its own.";
}
