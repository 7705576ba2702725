/*
 * Gives plain functions that compare prices by cash, upwards, downwards or at random. An order
 * outside these three throws.
 */
#include "metagame/rules/wallet/PriceComparerFactory.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "base/random/RandomServiceProvider.h"
#include "base/text/Format.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"

namespace rooftop {

namespace {

const Cash* FindCash(const IPrice* price)
{
	auto* resourcePrice = dynamic_cast<const ResourcePrice*>(price);
	return resourcePrice ? resourcePrice->FindResource<Cash>() : nullptr;
}

int CompareAscending(const IPrice* first, const IPrice* second)
{
	const Cash* firstCash = FindCash(first);
	const Cash* secondCash = FindCash(second);
	// 100 against 250 gives -150. The subtraction saturates because a wrapped difference would
	// have the wrong sign.
	if (firstCash && secondCash)
		return SaturatedSubtract(firstCash->Amount.Value(), secondCash->Amount.Value());
	// Unless both have cash, only presence counts: a missing price against a present one gives 0 -
	// 1 = -1, two present ones give 0.
	return (first != nullptr) - (second != nullptr);
}

} // namespace

PriceComparer PriceComparerFactory::Create(SortOrder sortOrder)
{
	switch (sortOrder)
	{
		case SortOrder::Ascending: return CompareAscending;
		case SortOrder::Descending:
			// Swapping the arguments turns the whole order round, so missing prices come last.
			return [](const IPrice* first, const IPrice* second) { return CompareAscending(second, first); };
		case SortOrder::Random:
			return [](const IPrice*, const IPrice*) { return RandomServiceProvider::GetDefault()->Range(-1, 2); };
	}
	throw NotImplementedException(Format("The sort order of type {0} is not supported yet.", sortOrder));
}

} // namespace rooftop
