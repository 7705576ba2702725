#pragma once

namespace rooftop {

struct AssetLibrary;
class Assets;
class ContentReader;

// Looks at the content as a whole once all of it is loaded, and tells the reader what it finds at which
// place. Findings are logged; they don't stop the load. Stands beside the function:
//
//     static const ContentCheck check(&CheckGameConfig);
class ContentCheck
{
public:
	using Function = void (*)(const Assets& all, const AssetLibrary& loaded, ContentReader& reader);

	explicit ContentCheck(Function run);

	static void RunAll(const Assets& all, const AssetLibrary& loaded, ContentReader& reader);

private:
	Function _run;
	const ContentCheck* _next;
};

} // namespace rooftop
