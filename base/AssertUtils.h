/*
 * Checks arguments and throws when one breaks its rule. The templates hold just the comparisons,
 * while the Raise functions, which build the messages, stand in the source file. Checks of order
 * and range first refuse nulls, so a null argument is reported as such and not as a wrong value.
 * Bad order raises InvalidOperationException, the other checks an ArgumentException or a class
 * derived from it.
 */
#pragma once

#include "base/text/Format.h"

#include <string_view>
#include <type_traits>

namespace rooftop {

// The checks at the start of constructors and public operations. Names of arguments are literals.
class AssertUtils
{
public:
	// Refuses null pointers, missing texts and ids, absent lists. Plain values always pass.
	template<class T>
	static void NotNull(const T& argument, const char* argumentName)
	{
		// A null name is refused even when the argument itself is fine.
		if (!argumentName || IsNull(argument))
			RaiseNull(argumentName);
	}

	// Refuses texts and ids that are missing or empty.
	template<class T>
	static void NotEmpty(const T& argument, const char* argumentName)
	{
		// Goes first, so that a missing text raises ArgumentNullException and only an empty one
		// the plain ArgumentException.
		NotNull(argument, argumentName);
		if (Letters(argument).empty())
			RaiseEmpty(argumentName);
	}

	static void IsValidArg(bool condition, const char* argumentName,
		std::string_view errorMessage = "Invalid value of argument")
	{
		if (!condition)
			RaiseInvalid(argumentName, errorMessage);
	}

	// T is deduced from the first value alone, and type_identity_t lets the second convert to it:
	// a float can be compared with a literal 0.
	template<class T>
	static void Greater(const T& value1, const char* name1, const std::type_identity_t<T>& value2,
		const char* name2)
	{
		NeitherNull(value1, name1, value2, name2);
		// The negated form matters for floating point: every ordered comparison with NaN is false,
		// so NaN is refused here, while value1 <= value2 would let it pass.
		if (!(value1 > value2))
			RaiseOrder(name1, "bigger than", name2);
	}

	template<class T>
	static void GreaterOrEqual(const T& value1, const char* name1, const std::type_identity_t<T>& value2,
		const char* name2)
	{
		NeitherNull(value1, name1, value2, name2);
		if (!(value1 >= value2))
			RaiseOrder(name1, "greater than or equal to", name2);
	}

	template<class T>
	static void Less(const T& value1, const char* name1, const std::type_identity_t<T>& value2,
		const char* name2)
	{
		NeitherNull(value1, name1, value2, name2);
		if (!(value1 < value2))
			RaiseOrder(name1, "less than", name2);
	}

	template<class T>
	static void LessOrEqual(const T& value1, const char* name1, const std::type_identity_t<T>& value2,
		const char* name2)
	{
		NeitherNull(value1, name1, value2, name2);
		if (!(value1 <= value2))
			RaiseOrder(name1, "less than or equal to", name2);
	}

	// The bounds belong to the range.
	template<class T>
	static void InRange(const T& value, const char* name, const std::type_identity_t<T>& min,
		const std::type_identity_t<T>& max)
	{
		NotNull(value, name);
		// Wrong bounds are reported before the value is judged: a min of 10 with a max of 1 raises
		// InvalidOperationException whatever the value. Equal bounds are allowed and accept just
		// that one value.
		LessOrEqual(min, "min", max, "max");
		// With bounds 0 and 10, the value 10 passes and 11 is refused with "[0, 10]" in the
		// message.
		if (!(min <= value && value <= max))
			RaiseOutOfRange(name, Format("The argument value must be in range [{0}, {1}].", min, max));
	}

	// The bounds don't belong to the range.
	template<class T>
	static void InRangeExclusive(const T& value, const char* name, const std::type_identity_t<T>& min,
		const std::type_identity_t<T>& max)
	{
		NotNull(value, name);
		// Equal bounds are refused here, as no value could lie between them.
		Less(min, "min", max, "max");
		if (!(min < value && value < max))
			RaiseOutOfRange(name, Format("The argument value must be in range ({0}, {1}).", min, max));
	}

private:
	template<class T>
	static bool IsNull(const T& value)
	{
		// The choice is made at compile time by what T offers, so a type without any of these
		// tests, such as int, always passes, even with the value 0.
		if constexpr (requires { value.IsMissing(); })
			return value.IsMissing();
		else if constexpr (requires { value.IsAbsent(); })
			return value.IsAbsent();
		else if constexpr (!requires { value.data(); } && requires { value == nullptr; }) // text views would crash
			return value == nullptr;
		else
			return false;
	}

	template<class T>
	static std::string_view Letters(const T& text)
	{
		// Ids and texts give their letters through View; anything else must convert to a string
		// view by itself.
		if constexpr (requires { text.View(); })
			return text.View();
		else
			return text;
	}

	// Both values have the type T by now, so the second is checked after its conversion.
	template<class T>
	static void NeitherNull(const T& value1, const char* name1, const T& value2, const char* name2)
	{
		NotNull(value1, name1);
		NotNull(value2, name2);
	}

	[[noreturn]] static void RaiseNull(const char* argumentName);
	[[noreturn]] static void RaiseEmpty(const char* argumentName);
	[[noreturn]] static void RaiseInvalid(const char* argumentName, std::string_view message);
	[[noreturn]] static void RaiseOrder(const char* name1, const char* order, const char* name2);
	[[noreturn]] static void RaiseOutOfRange(const char* name, const std::string& message);
};

} // namespace rooftop
