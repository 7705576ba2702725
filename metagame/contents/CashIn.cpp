/*
 * Finds cash inside contents by their dynamic types and adds it up across a list.
 */
#include "metagame/contents/CashIn.h"

#include "base/maths/Saturate.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"

namespace rooftop {

int CashIn(const IContent* content)
{
	// A cast of null gives null, so null and other kinds alike end in 0.
	const auto* resource = dynamic_cast<const ResourceContent*>(content);
	const auto* cash = resource ? dynamic_cast<const Cash*>(resource->Resource.Get()) : nullptr;
	return cash ? cash->Amount.Value() : 0;
}

int CashIn(const Contents& contents)
{
	int sum = 0;
	// Saturated, since an overflowing int sum would be undefined.
	for (const std::shared_ptr<const IContent>& content : contents)
		sum = SaturatedAdd(sum, CashIn(content.get()));
	return sum;
}

} // namespace rooftop
