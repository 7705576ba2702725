#pragma once

#include "base/Precompiled.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

// A failed test shows records, enumerations, ids and dates as the log does, not as bytes. This includes nothing of ours:
// whoever has such a value has its description.

namespace rooftop {

struct Color;
struct Description;
struct Quaternion;
struct Vector2;
struct Vector3;
struct Vector4;
template<class T> struct RecordOf;
template<class T> struct ValueDescription;
std::string Print(const Description& type, const void* value);

template<class T, class... Others> inline constexpr bool IsOneOf = (std::is_same_v<T, Others> || ...);
template<class T> inline constexpr bool IsTemplate = false;
template<template<class...> class Kind, class... Parts> inline constexpr bool IsTemplate<Kind<Parts...>> = true;

template<class T>
concept IsPrintedValue = !IsTemplate<T> && requires { ValueDescription<T>::Info; };
template<class T>
concept IsPrintedRecord = (std::is_same_v<typename T::Described, T>
	|| IsOneOf<T, Color, Quaternion, Vector2, Vector3, Vector4>) && requires { RecordOf<T>::Info; };

template<class T>
	requires(IsPrintedValue<T> || IsPrintedRecord<T>)
void PrintTo(const T& value, std::ostream* out)
{
	if constexpr (IsPrintedValue<T>)
		*out << Print(ValueDescription<T>::Info, &value);
	else
		*out << Print(RecordOf<T>::Info, &value);
}

} // namespace rooftop
