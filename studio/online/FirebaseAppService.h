/*
 * Start-up state is nothing but the last dependency status, which Initialize() sets.
 */
#pragma once

#include "engine/phone/IAppServices.h"
#include "studio/online/IFirebaseAppService.h"

namespace rooftop {

class FirebaseAppService : public IFirebaseAppService
{
public:
	explicit FirebaseAppService(IAppServices& appServices) : _appServices(appServices) {}

	bool IsInitialized() const override { return _dependencyStatus == DependencyStatus::Available; }
	Flow<> Initialize() override;

private:
	void TellFirstLaunch();

	IAppServices& _appServices;
	// Anything but Available, so the service counts as not initialized until the check has
	// succeeded.
	DependencyStatus _dependencyStatus = DependencyStatus::Other;
};

} // namespace rooftop
