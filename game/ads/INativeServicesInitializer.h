#pragma once

namespace rooftop {

// What the phone's services may do only once the game is loaded.
class INativeServicesInitializer
{
public:
	virtual ~INativeServicesInitializer() = default;

	virtual void InitializeServices() = 0;
};

} // namespace rooftop
