/*
 * Keeps the outcome of the app's startup as one status, from which IsInitialized is answered.
 */
#pragma once

#include "engine/phone/IAppServices.h"
#include "studio/online/IAppStartupService.h"

namespace rooftop {

class AppStartupService : public IAppStartupService
{
public:
	explicit AppStartupService(IAppServices& appServices) : _appServices(appServices) {}

	bool IsInitialized() const override { return _dependencyStatus == DependencyStatus::Available; }
	Flow<> Initialize() override;

private:
	void TellFirstLaunch();

	IAppServices& _appServices;
	// Any value but Available counts as not initialized, and so does this first one.
	DependencyStatus _dependencyStatus = DependencyStatus::Other;
};

} // namespace rooftop
