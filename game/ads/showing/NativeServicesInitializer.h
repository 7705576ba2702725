/*
 * Puts the start of the ads service behind an interface, so callers needn't know which services
 * are started.
 */
#pragma once

#include "game/ads/INativeServicesInitializer.h"

namespace rooftop {

class IAdsService;

class NativeServicesInitializer final : public INativeServicesInitializer
{
public:
	explicit NativeServicesInitializer(IAdsService& ads) : _ads(ads) {}

	void InitializeServices() override;

private:
	IAdsService& _ads;
};

} // namespace rooftop
