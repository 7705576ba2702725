/*
 * Links each check into a list when it is constructed, and runs them over the loaded content, the
 * newest first. What they tell the reader ends in one of two ways: a refusal throws, anything
 * milder is logged as a warning and kept with the context's findings.
 */
#include "engine/assets/ContentCheck.h"

#include "base/Context.h"
#include "base/Log.h"
#include "base/records/ContentReader.h"

#include <utility>

namespace rooftop {

namespace {
// Constant-initialised, so it is null before any check's constructor runs, whatever the order of
// files.
const ContentCheck* first = nullptr;

struct ContentFindings
{
	std::vector<std::string> All;
};
} // namespace

ContentCheck::ContentCheck(Function run) : _run(run), _next(std::exchange(first, this)) {}

void ContentCheck::RunAll(const Assets& all, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ContentCheck* check = first; check; check = check->_next)
		try
		{
			check->_run(all, loaded, reader);
		}
		catch (const std::exception&)
		{
			if (!reader.IsRefused()) // what can't be read is told anyway, and may be why the check fails
				throw;
		}
	if (reader.IsRefused())
		reader.ThrowErrors();
	for (const std::string& finding : reader.Errors())
	{
		Log::Current().Write(LogType::Warning, finding, "content");
		Context::Current().Get<ContentFindings>().All.push_back(finding);
	}
}

const std::vector<std::string>& ContentCheck::Findings() { return Context::Current().Get<ContentFindings>().All; }

} // namespace rooftop
