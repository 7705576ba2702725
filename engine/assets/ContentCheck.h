#pragma once

#include <string>
#include <vector>

namespace rooftop {

struct AssetLibrary;
class Assets;
class ContentReader;

// Looks at the content as a whole once all of it is loaded, and tells the reader what it finds at which
// place. What the game copes with is logged, and `./play` shows it; what is refused stops the load. Stands beside the
// function:
//
//     static const ContentCheck check(&CheckGameConfig);
//
// What a single member must be is a `RULE`, see ContentRule.h.
class ContentCheck
{
public:
	using Function = void (*)(const Assets& all, const AssetLibrary& loaded, ContentReader& reader);

	explicit ContentCheck(Function run);

	static void RunAll(const Assets& all, const AssetLibrary& loaded, ContentReader& reader);

	// What is wrong in the content that was loaded in this context.
	static const std::vector<std::string>& Findings();

private:
	Function _run;
	const ContentCheck* _next;
};

} // namespace rooftop
