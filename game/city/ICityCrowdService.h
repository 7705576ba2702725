#pragma once

namespace rooftop {

// The people in the streets who are nobody's enemies.
class ICityCrowdService
{
public:
	virtual ~ICityCrowdService() = default;

	virtual void Clear() = 0;
};

} // namespace rooftop
