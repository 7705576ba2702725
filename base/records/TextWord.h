#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How documents hold a value that has `ToString` and `Parse`.
template<class T>
inline constexpr WordForm TextWordForm{
	[](const void* value, std::string& text) {
		text += static_cast<const T*>(value)->ToString();
		return true;
	},
	[](void* value, std::string_view text) { *static_cast<T*>(value) = T::Parse(text); }};

template<class T>
constexpr Description DescribeTextWord(std::string_view name)
{
	return DescribeWord<T>(name, TextWordForm<T>);
}

} // namespace rooftop
