#pragma once

#include <concepts>
#include <limits>
#include <type_traits>

namespace rooftop {

// Sums of money, health or damage stay at the limits of their type instead of wrapping around.

template<std::signed_integral T>
constexpr T LimitOf(bool isNegative)
{
	return isNegative ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

template<std::signed_integral T>
constexpr T SaturatedAdd(T left, std::type_identity_t<T> right)
{
	T sum = 0;
	return __builtin_add_overflow(left, right, &sum) ? LimitOf<T>(left < 0) : sum;
}

// Counts one more. Counters that are saved go through here: a damaged game may hold any number.
template<std::signed_integral T>
constexpr void CountUp(T& counter)
{
	counter = SaturatedAdd(counter, 1);
}

template<std::signed_integral T>
constexpr T SaturatedSubtract(T left, std::type_identity_t<T> right)
{
	T difference = 0;
	return __builtin_sub_overflow(left, right, &difference) ? LimitOf<T>(left < 0) : difference;
}

template<std::signed_integral T>
constexpr T SaturatedMultiply(T left, std::type_identity_t<T> right)
{
	T product = 0;
	return __builtin_mul_overflow(left, right, &product) ? LimitOf<T>((left < 0) != (right < 0)) : product;
}

// The whole part of a number; the nearest limit where it doesn't fit, 0 for what is no number.
template<std::signed_integral T>
constexpr T SaturatedCast(double number)
{
	if (number != number)
		return 0;
	// The lowest value is a power of two and thus exact; the highest is one less than its opposite.
	constexpr double lowest = static_cast<double>(std::numeric_limits<T>::min());
	if (number <= lowest)
		return std::numeric_limits<T>::min();
	return number >= -lowest ? std::numeric_limits<T>::max() : static_cast<T>(number);
}

} // namespace rooftop
