#pragma once

namespace rooftop {

// When the player is asked to install a newer client.
class IForceUpdateService
{
public:
	virtual ~IForceUpdateService() = default;

	virtual bool CanSkip() const = 0;
	virtual bool CanShow() const = 0;
	virtual void OnShow() = 0;
};

} // namespace rooftop
