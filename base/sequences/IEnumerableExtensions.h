#pragma once

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "base/random/IRandomService.h"
#include "base/sequences/LoopType.h"

#include <vector>

namespace rooftop {

// Picks from lists. A pick leads to the list's own element, so the list must outlive it; null means that
// there is none.
class IEnumerableExtensions
{
public:
	// -1 if no element fits.
	template<class Items>
	static int FindIndex(const Items& collection, auto predicate)
	{
		AssertUtils::NotNull(collection, "collection");
		int index = 0;
		for (const auto& item : collection)
		{
			if (predicate(item))
				return index;
			++index;
		}
		return -1;
	}

	template<class Items>
	static auto* SelectRandom(Items& collection, IRandomService& randomService)
	{
		AssertUtils::NotNull(collection, "collection");
		int count = CountOf(collection);
		return count < 1 ? nullptr : &*(collection.begin() + randomService.Range(0, count));
	}

	// Picks among the elements that pass the filter.
	template<class Items>
	static auto* SelectRandom(Items& collection, auto selector, IRandomService& randomService)
	{
		AssertUtils::NotNull(collection, "collection");
		auto passed = PointersTo(collection, selector);
		return passed.empty() ? nullptr : *SelectRandom(passed, randomService);
	}

	// Different elements in the order in which they were drawn; all in their own order where there are no more.
	template<class Items>
	static auto SelectRandom(Items& collection, IRandomService& randomService, int count)
	{
		AssertUtils::NotNull(collection, "collection");
		auto all = PointersTo(collection, [](const auto&) { return true; });
		int size = CountOf(all);
		if (size <= count)
			return all;

		decltype(all) selected;
		std::vector<bool> isDrawn(all.size());
		while (CountOf(selected) < count)
		{
			int index = randomService.Range(0, size);
			if (isDrawn[index])
				continue;
			isDrawn[index] = true;
			selected.push_back(all[index]);
		}
		return selected;
	}

	// The higher its whole-numbered weight, the more often an element is picked.
	template<class Items>
	static auto* SelectWeightedRandom(Items& collection, auto weightSelector, IRandomService& randomService)
	{
		AssertUtils::NotNull(collection, "collection");
		if (CountOf(collection) == 0)
			throw InvalidOperationException("The collection is empty");
		int total = 0;
		for (auto& item : collection)
			total = SaturatedAdd(total, weightSelector(item));
		if (total == 0)
			throw InvalidOperationException("The total weight of items is 0");

		std::int64_t rest = randomService.Range(0, total);
		for (auto& item : collection)
		{
			int weight = weightSelector(item);
			if (rest < weight)
				return &item;
			rest -= weight;
		}
		return static_cast<decltype(&*collection.begin())>(nullptr); // weights below 0
	}

	// Each element at most once, none of weight 0; all in their own order where there are no more.
	template<class Items>
	static auto SelectWeightedRandom(Items& collection, auto weightSelector, IRandomService& randomService,
		int count)
	{
		AssertUtils::NotNull(collection, "collection");
		auto left = PointersTo(collection, [&](const auto& item) { return weightSelector(item) != 0; });
		if (CountOf(left) <= count)
			return left;

		decltype(left) selected;
		auto weightOf = [&](const auto* item) { return weightSelector(*item); };
		while (CountOf(selected) < count)
		{
			auto* picked = SelectWeightedRandom(left, weightOf, randomService);
			selected.push_back(picked ? *picked : nullptr);
			if (picked)
				left.erase(left.begin() + (picked - left.data()));
		}
		return selected;
	}

	// A copy in random order.
	template<class Items>
	static auto Shuffle(const Items& collection, IRandomService& randomService)
	{
		AssertUtils::NotNull(collection, "collection");
		std::vector<std::decay_t<decltype(*collection.begin())>> shuffled(collection.begin(), collection.end());
		ShuffleInPlace(shuffled, randomService);
		return shuffled;
	}

	template<class Items>
	static void ShuffleInPlace(Items& items, IRandomService& randomService)
	{
		for (int i = CountOf(items); i >= 2; --i)
			std::swap(items[i - 1], items[randomService.Range(0, i)]);
	}

	// The element for a level from 1: first the pass through all that aren't for repeats only, then round and
	// round through all that aren't for the first pass only.
	template<class Items>
	static auto& GetElementInLoop(Items& dataset, int levelNumber, auto loopTypeProvider)
	{
		int level = std::max(levelNumber, 1);
		int firstCount = 0;
		int repeatCount = 0;
		for (auto& item : dataset)
		{
			LoopType type = loopTypeProvider(item);
			firstCount += type != LoopType::RepeatOnly;
			repeatCount += type != LoopType::FirstPassOnly;
		}
		bool isFirstPass = level <= firstCount;
		int index = level - 1;
		if (!isFirstPass)
			index = repeatCount == 0 ? level - firstCount - 1 : (level - firstCount - 1) % repeatCount;

		int passed = 0;
		LoopType leftOut = isFirstPass ? LoopType::RepeatOnly : LoopType::FirstPassOnly;
		for (auto& item : dataset)
			if (loopTypeProvider(item) != leftOut && passed++ == index)
				return item;
		RaiseNotFound(passed, index);
	}

	// The element for a level if the list is repeated for ever.
	template<class Items>
	static auto& GetLoopedElement(Items& dataset, int levelNumber)
	{
		AssertUtils::NotNull(dataset, "dataset");
		int count = CountOf(dataset);
		AssertUtils::Greater(count, "dataset count", 0, "zero");
		int index = levelNumber % count;
		if (index < 0)
			throw ArgumentOutOfRangeException("There is no element for a level below 0.", "levelNumber");
		return *(dataset.begin() + index);
	}

private:
	template<class Items>
	static int CountOf(const Items& items)
	{
		return static_cast<int>(items.end() - items.begin());
	}

	template<class Items>
	static auto PointersTo(Items& collection, auto selector)
	{
		std::vector<decltype(&*collection.begin())> pointers;
		for (auto& item : collection)
			if (selector(item))
				pointers.push_back(&item);
		return pointers;
	}

	[[noreturn]] static void RaiseNotFound(int passed, int index)
	{
		throw InvalidOperationException(Format("Not found element in dataset {0} {1}", passed, index));
	}
};

} // namespace rooftop
