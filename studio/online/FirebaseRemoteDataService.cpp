/*
 * Loads remote values in two stages: first those already active from before, then those of a new
 * fetch. LoadData() waits for the fetch within a time limit; if that runs out, the fetch goes on
 * in the background and its values still replace the old ones. GetData() reads only the local copy
 * in _remoteData.
 */
#include "studio/online/FirebaseRemoteDataService.h"

#include "studio/DevLogs.h"
#include "studio/routines/TaskExtensions.h"

namespace rooftop {

namespace {

constexpr int FetchTimeout = 5000; // milliseconds

void Report(std::string_view error)
{
	DevLogs::LogError(Format("FirebaseRemoteDataService loading data ERROR: {0}", error));
}

void ReportFailure(const FetchInfo& fetch)
{
	if (fetch.FailureReason == FetchFailureReason::Error)
		Report("Fetch failed for unknown reason");
	else if (fetch.FailureReason == FetchFailureReason::Throttled)
		Report(Format("Fetch throttled until {0}", fetch.ThrottledEndTime));
}

std::string FailureReasonOf(const FetchInfo& fetch)
{
	switch (fetch.Status)
	{
		// LoadData() takes an empty reason as success, so every other case must give some text.
		case FetchStatus::Success: return "";
		case FetchStatus::Failure: return Format("Request{0}", fetch.FailureReason);
		default: return Format("{0}", fetch.Status);
	}
}

} // namespace

const std::string* FirebaseRemoteDataService::GetData(std::string_view key) const
{
	// The map's transparent comparison finds the key without building a string from it.
	auto found = _remoteData.find(key);
	return found == _remoteData.end() ? nullptr : &found->second;
}

Flow<DataLoadResult> FirebaseRemoteDataService::LoadData(Duration cacheExpiration)
{
	DataLoadResult result;
	if (!IsInitialized())
	{
		// Set here too, or else whoever waits for the end of loading would wait forever.
		_isLoadingFinished = true;
		DevLogs::Log("Can't load remote data, service not initialized");
		result.FailureReason = "ServiceNotInitialized";
		co_return result;
	}

	// Taken before the fetch, so GetData() has something to offer while it runs or if it fails.
	TakeActiveValues(); // of an earlier run
	const DateTime start = DateTime::UtcNow();
	bool isInTime = co_await FetchData(cacheExpiration);
	result.Duration = DateTime::UtcNow() - start;
	_isLoadingFinished = true;
	result.FailureReason = isInTime ? FailureReasonOf(_remoteValues.LastFetch()) : "RequestTimeout";
	result.IsSuccess = result.FailureReason.empty();
	co_return result;
}

Flow<bool> FirebaseRemoteDataService::FetchData(Duration cacheExpiration)
{
	DevLogs::Log("Fetching data from Firebase...");
	// The task is kept in a variable because it's awaited twice: here under the time limit and
	// again in FetchComplete().
	Task<> fetch = _remoteValues.Fetch(cacheExpiration);
	try
	{
		co_await TaskExtensions::TimeoutAfter(fetch, Duration::FromMilliseconds(FetchTimeout));
	}
	catch (const TimeoutException&)
	{
		constexpr std::string_view message =
			"The Firebase remote config fetch operation has timeout out. Current timeout {0} ms";
		DevLogs::LogError(Format(message, FetchTimeout));
		DevLogs::LogWarning("Waiting in background while Firebase remote config fetch completed");
		// Started on its own rather than awaited, so the caller gets its answer now.
		_lateFetches.Start(FetchComplete(fetch));
		co_return false;
	}
	catch (const std::exception& error)
	{
		DevLogs::LogError(
			Format("The Firebase remote config fetch operation has failed with error {0}", error.what()));
		co_return false;
	}
	// The time limit covers the fetch alone; activation, awaited here, comes on top of it.
	co_await FetchComplete(fetch);
	co_return true;
}

Flow<> FirebaseRemoteDataService::FetchComplete(Task<> fetch)
{
	try
	{
		co_await fetch;
	}
	catch (const CancelledException&)
	{
		Report("Fetch canceled.");
	}
	catch (const std::exception&)
	{
		Report("Fetch encountered an error.");
	}

	// An exception above is only reported. Whether values are taken depends on the status of the
	// last fetch.
	const FetchInfo info = _remoteValues.LastFetch();
	if (info.Status == FetchStatus::Failure)
		ReportFailure(info);
	else if (info.Status == FetchStatus::Pending)
		Report("Latest Fetch call still pending.");
	if (info.Status != FetchStatus::Success)
		co_return;

	// Must come before TakeActiveValues(), which copies only what is active.
	co_await _remoteValues.Activate();
	DevLogs::Log(Format("Remote data loaded and ready (last fetch time {0}).", info.FetchTime));
	TakeActiveValues();
	for (const auto& [key, value] : _remoteData)
		DevLogs::Log(Format("Key: {0}, Value: {1}", key, value));
}

void FirebaseRemoteDataService::TakeActiveValues()
{
	// Destroys the old texts, so pointers that GetData() gave out earlier end here.
	_remoteData.clear();
	for (const auto& [key, value] : _remoteValues.ActiveValues())
		_remoteData.emplace(key, value);
}

} // namespace rooftop
