#pragma once

#include "app/remote/IForceUpdateConfigModifier.h"

namespace rooftop {

class IRemoteDataService;

// The remote document "config_ForceUpdateConfig" takes the place of the authored record as a whole: what it leaves out
// is off, 0 or missing.
class ForceUpdateConfigModifier final : public IForceUpdateConfigModifier
{
public:
	explicit ForceUpdateConfigModifier(const IRemoteDataService& remoteDataService)
		: _remoteDataService(remoteDataService) {}

	ForceUpdateConfig Modify(const ForceUpdateConfig& source) override;

private:
	const IRemoteDataService& _remoteDataService;
};

} // namespace rooftop
