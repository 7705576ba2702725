#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The number of the player's test group. A player who has none yet is a missing `std::optional<UserSampleId>`.
struct UserSampleId
{
	UserSampleId() = default;
	explicit UserSampleId(int value) : _value(value) {}

	operator int() const { return _value; }

private:
	int _value = 0;
};

template<>
struct ValueDescription<UserSampleId>
{
	static constexpr Description Info = DescribeValue<UserSampleId>("id", Shape::Int);
};

} // namespace rooftop
