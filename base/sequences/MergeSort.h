#pragma once

#include <algorithm>
#include <vector>

namespace rooftop {

// A stable sort that bears any comparison, also one that contradicts itself, as random orders and prices of
// different kinds do. Nothing is moved before the order is settled, so an error of the comparison leaves the
// list as it was.
template<class T, class IsBefore>
void MergeSort(std::vector<T>& items, IsBefore isBefore)
{
	std::vector<std::size_t> order(items.size());
	for (std::size_t i = 0; i < order.size(); ++i)
		order[i] = i;

	std::vector<std::size_t> merged;
	for (std::size_t width = 1; width < order.size(); width *= 2)
	{
		merged.clear();
		for (std::size_t left = 0; left < order.size();)
		{
			std::size_t middle = std::min(left + width, order.size());
			std::size_t end = std::min(middle + width, order.size());
			for (std::size_t right = middle; left < middle || right < end;)
			{
				bool isRightNext = left == middle || (right < end && isBefore(items[order[right]], items[order[left]]));
				merged.push_back(order[isRightNext ? right++ : left++]);
			}
			left = end;
		}
		order.swap(merged);
	}

	std::vector<T> sorted;
	sorted.reserve(items.size());
	for (std::size_t place : order)
		sorted.push_back(std::move(items[place]));
	items.swap(sorted);
}

} // namespace rooftop
