/*
 * Reads sources for tests that search them as text. ReadSources walks a folder and sends each file
 * through BlankTexts, so that a name in a comment or a literal isn't mistaken for code.
 */
#include "tests/project/Sources.h"

#include <filesystem>
#include <fstream>
#include <sstream>

namespace rooftop {

bool IsWordPart(char letter) { return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_'; }

std::string BlankTexts(std::string code)
{
	// Returns where blanking ended; callers subtract one because their loop adds it again. A line
	// comment without a line end gives npos, which is cut to the size.
	auto blank = [&code](std::size_t from, std::size_t to) {
		to = std::min(to, code.size());
		for (std::size_t i = from; i < to; ++i)
			code[i] = code[i] == '\n' ? '\n' : ' ';
		return to;
	};
	for (std::size_t i = 0; i < code.size(); ++i)
	{
		if (code.compare(i, 2, "//") == 0)
			i = blank(i, code.find('\n', i)) - 1;
		else if (code.compare(i, 2, "/*") == 0)
			i = blank(i, code.find("*/", i) + 2) - 1;
		else if (code.compare(i, 2, "R\"") == 0)
		{
			// The delimiter belongs to the end: R"re( closes only at )re".
			std::string end = ")" + code.substr(i + 2, code.find('(', i) - i - 2) + "\"";
			i = blank(i, code.find(end, i) + end.size()) - 1;
		}
		else if (code[i] == '"' || (code[i] == '\'' && (i == 0 || !IsWordPart(code[i - 1]))))
		{
			// An apostrophe behind a digit, as in 1'000, doesn't get here. A backslash skips the
			// next sign, so \" ends nothing.
			std::size_t end = i + 1;
			while (end < code.size() && code[end] != code[i])
				end += code[end] == '\\' ? 2 : 1;
			i = blank(i, end + 1) - 1;
		}
	}
	return code;
}

std::vector<Source> ReadSources(const std::string& folder)
{
	std::vector<Source> sources;
	for (std::filesystem::recursive_directory_iterator file(folder), end; file != end; ++file)
	{
		const std::string name = file->path().filename();
		if (file.depth() == 0 && (name == "build" || name.starts_with('.')))
			file.disable_recursion_pending();
		if (!name.ends_with(".h") && !name.ends_with(".cpp"))
			continue;
		std::stringstream text;
		text << std::ifstream(file->path()).rdbuf();
		sources.push_back({file->path(), BlankTexts(text.str())});
	}
	return sources;
}

} // namespace rooftop
