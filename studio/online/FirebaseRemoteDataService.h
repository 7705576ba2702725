/*
 * Keeps a local copy of the remote values, so that reading a key never waits for the network.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "engine/phone/IRemoteValues.h"
#include "studio/online/IFirebaseAppService.h"
#include "studio/online/IRemoteDataService.h"

#include <map>

namespace rooftop {

class FirebaseRemoteDataService : public IRemoteDataService
{
public:
	FirebaseRemoteDataService(const IFirebaseAppService& startup, IRemoteValues& remoteValues)
		: _startup(startup), _remoteValues(remoteValues) {}

	bool IsInitialized() const override { return _startup.IsInitialized(); }
	bool IsLoadingFinished() const override { return _isLoadingFinished; }
	const std::string* GetData(std::string_view key) const override;
	Flow<DataLoadResult> LoadData(Duration cacheExpiration) override;

private:
	Flow<bool> FetchData(Duration cacheExpiration); // whether it ended in time
	// Takes its own copy of the task, since it may run on after FetchData() has returned.
	Flow<> FetchComplete(Task<> fetch);
	void TakeActiveValues();

	// Borrowed, like the remote values; both must outlive this service.
	const IFirebaseAppService& _startup;
	IRemoteValues& _remoteValues;
	std::map<std::string, std::string, std::less<>> _remoteData;
	bool _isLoadingFinished = false;
	// Declared last, so it's destroyed before the map that late fetches write to.
	Flows _lateFetches;
};

} // namespace rooftop
