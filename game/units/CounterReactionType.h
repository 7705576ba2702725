#pragma once

#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

// A kind of counter reaction, such as a dodge. Content may write its name in capitals or not.
class CounterReactionType
{
public:
	CounterReactionType() = default; // no kind at all, which isn't equal to anything
	explicit CounterReactionType(std::string_view name);

	// The name as it was written.
	std::string_view Name() const { return _name ? std::string_view(*_name) : std::string_view(); }

	friend bool operator==(const CounterReactionType& left, const CounterReactionType& right)
	{
		return left._kind && left._kind == right._kind;
	}

private:
	const std::string* _name = nullptr;
	const std::string* _kind = nullptr; // the name in small letters
};

template<> struct ValueDescription<CounterReactionType> { static const Description Info; };

} // namespace rooftop
