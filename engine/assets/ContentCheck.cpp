#include "engine/assets/ContentCheck.h"

#include "base/Log.h"
#include "base/records/ContentReader.h"

#include <utility>

namespace rooftop {

namespace {
const ContentCheck* first = nullptr;
}

ContentCheck::ContentCheck(Function run) : _run(run), _next(std::exchange(first, this)) {}

void ContentCheck::RunAll(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ContentCheck* check = first; check; check = check->_next)
		check->_run(all, loaded, reader);
	for (const std::string& finding : reader.Errors())
		Log::Current().Write(LogType::Warning, finding, "content");
}

} // namespace rooftop
