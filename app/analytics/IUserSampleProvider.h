#pragma once

#include "base/ids/UserSampleId.h"

namespace rooftop {

// Every player belongs to one of a few samples, drawn once for each installation, which can be compared.
class IUserSampleProvider
{
public:
	virtual ~IUserSampleProvider() = default;

	virtual UserSampleId Get() const = 0;
};

class IUserSampleCheatSetter
{
public:
	virtual ~IUserSampleCheatSetter() = default;

	virtual void Set(UserSampleId id) = 0;
};

} // namespace rooftop
