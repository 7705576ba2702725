#pragma once

#include <string>
#include <vector>

// For tests that read the project's own code.

namespace rooftop {

struct Source
{
	std::string Path;
	std::string Code; // without comments and texts
};

// All sources and headers below the folder.
std::vector<Source> ReadSources(const std::string& folder);

// Comments and texts become spaces, line ends stay.
std::string BlankTexts(std::string code);

bool IsWordPart(char letter);

} // namespace rooftop
