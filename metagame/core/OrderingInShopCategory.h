#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Where a product's card stands within its category of the shop.
enum class OrderingInShopCategory
{
	Left = 0,
	Center = 1,
	Right = 2,
};
ENUM(OrderingInShopCategory, Left, Center, Right)

} // namespace rooftop
