/*
 * Sells without taking money. Buy keeps each payment in the preferences as undelivered,
 * MarkDelivered turns its mark to true, and Undelivered lists the rest. Every question reads the
 * preferences anew, so a later run gets the same answers.
 */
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
	// Decided at the call, unlike in Open, where Fails is read when the answer comes.
	const bool isPaid = !Fails && PaymentsLeft > 0;
	if (isPaid)
	{
		--PaymentsLeft;
		const IsDelivered sold = Sold();
		std::string payment(productId);
		// Delivered payments stay in the map, so no id is used twice: a third purchase finds the
		// plain id and "#2" taken and gets "#3".
		for (int number = 2; sold.Contains(payment); ++number)
			payment = Format("{0}#{1}", productId, number);
		Keep(payment, false); // the answer may come too late
	}
	return AnswerLater([isPaid] { return isPaid; });
}

// The product is what stands before '#', or the whole id if there is none, so a product id mustn't
// contain that character.
std::vector<Payment> StoreStandIn::Undelivered() const
{
	std::vector<Payment> payments;
	for (const auto& [payment, isDelivered] : Sold())
		if (!isDelivered)
			payments.push_back({payment, payment.substr(0, payment.find('#'))});
	return payments;
}

StoreStandIn::IsDelivered StoreStandIn::Sold() { return ReadNotes<IsDelivered>(SoldKey); }

void StoreStandIn::Keep(const std::string& payment, bool isDelivered)
{
	IsDelivered sold = Sold();
	sold[payment] = isDelivered;
	Preferences::Current().Plain.SetText(SoldKey, WriteDocument(sold));
}

} // namespace rooftop
