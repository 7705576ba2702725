#pragma once

#include "base/records/Print.h"

#include <ostream>

// A failed test shows records, enumerations, ids and dates as the log does, not as bytes.

namespace rooftop {

struct Color;
struct Quaternion;
struct Vector2;
struct Vector3;
struct Vector4;

template<class T, class... Others> inline constexpr bool IsOneOf = (std::is_same_v<T, Others> || ...);
template<class T> inline constexpr bool IsTemplate = false;
template<template<class...> class Kind, class... Parts> inline constexpr bool IsTemplate<Kind<Parts...>> = true;

template<class T>
	requires(IsDescribed<T> || (HasValueDescription<T> && !IsTemplate<T>)
		|| IsOneOf<T, Color, Quaternion, Vector2, Vector3, Vector4>)
void PrintTo(const T& value, std::ostream* out)
{
	*out << Print(value);
}

} // namespace rooftop
