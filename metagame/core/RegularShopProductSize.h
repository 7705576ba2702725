#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The size of a regular product's card in the shop.
enum class RegularShopProductSize
{
	Small = 0,
	Tall = 1,
	Big = 2,
};
ENUM(RegularShopProductSize, Small, Tall, Big)

} // namespace rooftop
