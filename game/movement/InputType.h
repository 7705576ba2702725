#pragma once

namespace rooftop {

enum class InputType
{
	KEYBOARD,
	TOUCHSCREEN,
};

} // namespace rooftop
