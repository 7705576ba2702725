#include "engine/phone/StoreStandIn.h"

#include "base/records/Json.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

static constexpr std::string_view SoldKey = "StoreSold";

Task<bool> StoreStandIn::Open()
{
	Note("Open");
	return AnswerLater([this] { return _isOpen = !Fails; });
}

Task<bool> StoreStandIn::Buy(std::string_view productId)
{
	Note("Buy {0}", productId);
	const bool isPaid = !Fails && PaymentsLeft > 0;
	if (isPaid)
	{
		--PaymentsLeft;
		Keep(productId, false); // the answer may come too late
	}
	return AnswerLater([isPaid] { return isPaid; });
}

std::vector<std::string> StoreStandIn::Undelivered() const
{
	std::vector<std::string> products;
	for (const auto& [product, isDelivered] : Sold())
		if (!isDelivered)
			products.push_back(product);
	return products;
}

StoreStandIn::IsDelivered StoreStandIn::Sold() { return ReadNotes<IsDelivered>(SoldKey); }

void StoreStandIn::Keep(std::string_view productId, bool isDelivered)
{
	IsDelivered sold = Sold();
	sold[std::string(productId)] = isDelivered;
	Preferences::Current().Plain.SetText(SoldKey, WriteDocument(sold));
}

} // namespace rooftop
