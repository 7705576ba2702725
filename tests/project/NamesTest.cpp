#include "tests/project/Sources.h"

#include <filesystem>
#include <map>
#include <regex>

// The sources of a folder of a room are compiled together with those below it, and a new one may come to stand beside any of
// them. So what stands in their anonymous namespaces has a name of its own, or somebody else's new file breaks the build.

using namespace rooftop;

namespace {

// "struct Bow", "constexpr int range" or "void Aim(Bow& bow)", which may have other arguments elsewhere.
std::string DeclaredName(std::string code)
{
	static const std::regex macro(R"(\b[A-Z_]{2,}\([^()]*(\([^()]*\)[^()]*)*\))");
	static const std::regex type(R"(^(?:template ?<.*> )?(?:struct|class|enum class|enum) (\w+).*)");
	static const std::regex function(R"(.*?(\w+ ?\(.*\)).*)");
	static const std::regex value(R"(.*?(\w+) ?(?:\[.*\] ?)?(?:=.*)?)");
	code = std::regex_replace(std::regex_replace(code, macro, " "), std::regex(R"(\s+)"), " ");
	code = std::regex_replace(code, std::regex("^ | $"), "");
	std::smatch match;
	if (code.starts_with("using ") || code.find("operator") != code.npos)
		return "";
	const bool isValue = code.find('=') < code.find('(');
	if (std::regex_match(code, match, type) || (!isValue && std::regex_match(code, match, function))
		|| std::regex_match(code, match, value))
		return match[1];
	return "";
}

// "const Id hero(...), thug(...)" declares two.
std::vector<std::string> SplitDeclarations(const std::string& code)
{
	std::vector<std::string> declarations(1);
	int depth = 0;
	for (char letter : code)
	{
		depth += (letter == '(' || letter == '<') - (letter == ')' || letter == '>');
		if (letter == ',' && depth == 0)
			declarations.emplace_back();
		else
			declarations.back() += letter;
	}
	return declarations;
}

std::vector<std::string> HiddenNames(const std::string& code)
{
	enum class Around { Namespace, Anonymous, Block };
	static const std::regex space(R"([^]*\bnamespace( [\w:]+)?\s*$)");
	std::vector<std::string> names;
	std::vector<Around> around;
	std::size_t start = 0;
	for (std::size_t i = 0; (i = code.find_first_of("{};", i)) != code.npos; start = ++i)
	{
		const std::string head = code.substr(start, i - start);
		const bool isOutside = around.empty() || around.back() != Around::Block;
		std::smatch match;
		if (isOutside && code[i] == '{' && head.size() < 500 && std::regex_match(head, match, space))
		{
			around.push_back(match[1].matched ? Around::Namespace : Around::Anonymous);
			continue;
		}
		if (isOutside && code[i] != '}' && !around.empty() && around.back() == Around::Anonymous)
			for (const std::string& declaration : code[i] == ';' ? SplitDeclarations(head) : std::vector{head})
				if (const std::string name = DeclaredName(declaration); !name.empty())
					names.push_back(name);
		if (code[i] == '{')
			around.push_back(Around::Block);
		else if (code[i] == '}' && !around.empty())
			around.pop_back();
	}
	return names;
}

} // namespace

TEST(Names, AreReadAsTheyAreWritten)
{
	EXPECT_THAT(HiddenNames("namespace rooftop { namespace { struct Bow : Arms { int Range; }; DESCRIBE(Bow, Range) "
							"constexpr int range = Far(2); void Aim(Bow& bow) { int far; } const Id hero(  ), thug( ); } int seen; }"),
		testing::ElementsAre("Bow", "range", "Aim(Bow& bow)", "hero( )", "thug( )"));
}

TEST(Names, NoTwoSourcesThatAreCompiledTogetherHideTheSame)
{
	static const std::regex together(R"(^\./(?:tests/)?[^/]+(?:/[^/]+)?(?=/))"); // as in Rooms.cmake
	std::string wrong;
	std::map<std::string, std::string> owners; // by folder and name
	for (const Source& source : ReadSources("."))
	{
		if (!source.Path.ends_with(".cpp"))
			continue;
		std::smatch folder;
		std::regex_search(source.Path, folder, together);
		for (const std::string& name : HiddenNames(source.Code))
			if (const auto [owner, _] = owners.try_emplace(folder.str() + ": " + name, source.Path); owner->second != source.Path)
				wrong += name + " stands in " + owner->second + " and in " + source.Path + "\n";
	}
	EXPECT_EQ(wrong, "");
}
