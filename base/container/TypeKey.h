#pragma once

#include <string>

namespace rooftop {

// Tells types apart at run time, also those that are merely declared: `&KeyOf<IUnit>`. The name is for
// programmers' error texts only; data and players get the names that descriptions give.
struct TypeKey
{
	const char* Text;

	std::string Name() const;
};

template<class T>
constexpr const char* TextOfType() { return __PRETTY_FUNCTION__; }

template<class T>
inline constexpr TypeKey KeyOf{TextOfType<T>()};

} // namespace rooftop
