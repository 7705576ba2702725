/*
 * Holds the project's Markdown pages against the files that are really there. Pages are read as
 * text without their fenced examples, FindAll pulls links, names and table rows out of them, and
 * Paths lists the project to compare with. Two tests go from the pages to the files, one from the
 * folders with headers back to the tables, and one looks at the files alone. The paths are
 * relative to the project's root, where the tests have to run.
 */
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <set>
#include <sstream>

// The map leads everybody through the project, so what it says must be there: README.md, ARCHITECTURE.md and docs/.

namespace fs = std::filesystem;

namespace {

std::vector<fs::path> Pages()
{
	std::vector<fs::path> pages{"README.md", "ARCHITECTURE.md"};
	for (const fs::directory_entry& page : fs::directory_iterator("docs"))
		pages.push_back(page.path());
	return pages;
}

std::string Read(const fs::path& page)
{
	std::stringstream text;
	text << std::ifstream(page).rdbuf();
	// The blocks go before any pattern is applied; a shell comment in an example would otherwise
	// pass for a heading.
	return std::regex_replace(text.str(), std::regex(R"(```[^`]*```)"), ""); // examples may be invented
}

std::string ReadMap()
{
	std::string map;
	for (const fs::path& page : Pages())
		map += Read(page);
	return map;
}

std::vector<std::string> FindAll(const std::string& text, const char* pattern)
{
	const std::regex expression(pattern);
	std::vector<std::string> found;
	// Only the first group is kept, so a pattern must put it around the wanted part and make its
	// other groups non-capturing or leave them unused.
	for (std::sregex_iterator match(text.begin(), text.end(), expression), end; match != end; ++match)
		found.push_back((*match)[1]);
	return found;
}

// All paths of the project: "/game/skills/", "/game/skills/SkillModel.h".
std::vector<std::string> Paths()
{
	std::vector<std::string> paths;
	for (fs::recursive_directory_iterator file("."), end; file != end; ++file)
	{
		const std::string name = file->path().filename();
		// Only at the top are these left out, with all below them; a folder named build further
		// down is still listed. Cutting the first sign turns "./game/skills" into "/game/skills/".
		if (file.depth() == 0 && (name == "build" || name.starts_with('.')))
			file.disable_recursion_pending();
		else
			paths.push_back(file->path().string().substr(1) + (file->is_directory() ? "/" : ""));
	}
	return paths;
}

// Names may leave out where they begin: `Heroes.json`, `units/skins/`. Those that end in `<Hero>/` stand for several folders.
bool Exists(const std::vector<std::string>& paths, std::string name)
{
	// The slash in front makes the name begin where a file or folder name begins: "Heroes.json"
	// finds "/units/Heroes.json" but not "/units/OldHeroes.json".
	name = "/" + name.substr(0, name.find('<'));
	return std::ranges::any_of(paths, [&](const std::string& path) { return path.ends_with(name); });
}

// Rooms whose folders are each found by a name of their own.
bool IsRoom(const std::string& folder)
{
	return std::regex_match(folder, std::regex(R"((\w+|game/\w+|metagame/rules|app/windows)/)"));
}

bool IsOnMap(const std::set<std::string>& names, const std::string& folder)
{
	// Tries the folder and those above it from the outside in: "game/", "game/skills/",
	// "game/skills/melee/".
	for (std::size_t end = folder.find('/'); end != folder.npos; end = folder.find('/', end + 1))
	{
		const std::string above = folder.substr(0, end + 1);
		// A name in the table covers what lies below it too, except for a room, which covers
		// itself alone. So "game/skills/" doesn't speak for "game/skills/melee/".
		if (names.contains(above) && (above == folder || !IsRoom(above)))
			return true;
		// "game/units/<subject>/" covers "game/units/bow/" and what lies below that, but not
		// "game/units/" itself.
		if (names.contains(above.substr(0, above.rfind('/', end - 1) + 1) + "<subject>/"))
			return true;
	}
	return false;
}

// "## The game's own rules" is linked as "#the-games-own-rules".
std::set<std::string> Headings(const fs::path& page)
{
	// The empty entry answers links that name no heading.
	std::set<std::string> links{""};
	for (std::string heading : FindAll(Read(page), R"((?:^|\n)#+ ([^\n]*))"))
	{
		// Spaces stay apart even when the sign between them goes: "Bow & Arrow" becomes
		// "bow--arrow".
		std::erase_if(heading, [](unsigned char sign) { return !std::isalnum(sign) && sign != ' ' && sign != '-'; });
		std::ranges::transform(heading, heading.begin(), [](char sign) { return sign == ' ' ? '-' : std::tolower(sign); });
		links.insert("#" + heading);
	}
	return links;
}

} // namespace

TEST(Map, LinksLeadSomewhere)
{
	std::string wrong;
	for (const fs::path& page : Pages())
		for (const std::string& link : FindAll(Read(page), R"(\]\(([^)]*)\))"))
		{
			// "where.md#rooms" is split into "where.md" and "#rooms". Without a '#' the whole link
			// is the file, looked up from the folder of its page; with '#' in front the page
			// itself is meant.
			const std::size_t heading = std::min(link.find('#'), link.size());
			const fs::path target = heading == 0 ? page : page.parent_path() / link.substr(0, heading);
			if (!fs::exists(target) || !Headings(target).contains(link.substr(heading)))
				wrong += page.string() + ": " + link + "\n";
		}
	EXPECT_EQ(wrong, "");
}

TEST(Map, NamesOnlyWhatIsThere)
{
	const std::vector<std::string> paths = Paths();
	const std::string map = ReadMap();
	std::string wrong;
	for (const std::string& name : FindAll(map, R"(`((?:[\w<>]+/)*(?:[\w<>]+/|\w+\.(?:h|cpp|json)))`)"))
		if (!Exists(paths, name))
			wrong += name + "\n";
	for (const std::string& place : FindAll(map, R"(\n\| .*(`\w+` in `[\w/]+)/`)")) // "`Checkout` in `app/payments/`"
	{
		// For "`Checkout` in `app/payments" end is 9, so the name is the 8 letters from 1, and
		// what is looked up is "app/payments/Checkout.h".
		const std::size_t end = place.find('`', 1);
		if (!Exists(paths, place.substr(place.rfind('`') + 1) + "/" + place.substr(1, end - 1) + ".h"))
			wrong += place + "\n";
	}
	EXPECT_EQ(wrong, "") << "README.md, ARCHITECTURE.md or docs/ send their readers there.";
}

TEST(Map, FindsAllPartsOfAWindowInFoldersOfOneName)
{
	// "/ui/shop/ShopViewModel.h" and "/content/windows/shop/Shop.json" both give the folder "shop"
	// and the window "Shop".
	const std::regex part(
		R"(/(?:app/windows|ui|content/windows)/(\w+)/(?:\w+/)*(\w+?)(?:\.json|(?:View|ViewModel|ViewMediator)\.h))");
	std::map<std::string, std::set<std::string>> folders;
	std::smatch found;
	for (const std::string& path : Paths())
		if (std::regex_match(path, found, part))
			folders[found[2]].insert(found[1]);
	// One folder is what is wanted, so only windows spread over several remain to be reported.
	std::erase_if(folders, [](const auto& window) { return window.second.size() == 1; });
	EXPECT_THAT(folders, testing::IsEmpty());
}

TEST(Map, LeadsToEachFolderOfTheRooms)
{
	std::string table;
	// Only table rows count here; a folder named in running text is not yet on the map.
	for (const std::string& line : FindAll(ReadMap(), R"(\n(\|[^\n]*))"))
		table += line;
	const std::vector<std::string> found = FindAll(table, R"(`([\w/]+/(?:<subject>/)?)`)");
	const std::set<std::string> names(found.begin(), found.end());
	std::set<std::string> folders;
	for (const std::string& path : Paths())
		if (path.ends_with(".h") && !path.starts_with("/tests/") && !path.starts_with("/bench/"))
			folders.insert(path.substr(1, path.rfind('/')));
	std::erase_if(folders, [&](const std::string& folder) { return IsOnMap(names, folder); });
	EXPECT_THAT(folders, testing::IsEmpty()) << "Say in the table of docs/where.md what players meet there.";
}
