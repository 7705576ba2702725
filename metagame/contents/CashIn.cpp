#include "metagame/contents/CashIn.h"

#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"

namespace rooftop {

int CashIn(const IContent* content)
{
	const auto* resource = dynamic_cast<const ResourceContent*>(content);
	const auto* cash = resource ? dynamic_cast<const Cash*>(resource->Resource.Get()) : nullptr;
	return cash ? cash->Amount.Value() : 0;
}

} // namespace rooftop
