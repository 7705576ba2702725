#pragma once

namespace rooftop {

class ILoginService
{
public:
	virtual ~ILoginService() = default;

	virtual void RegisterLogin() = 0;
	virtual int GetTodayLoginCount() const = 0; // of the universal day of the last login
};

} // namespace rooftop
