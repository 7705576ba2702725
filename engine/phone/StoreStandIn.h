#pragma once

#include "base/records/Map.h"
#include "engine/phone/IStore.h"
#include "engine/phone/StandIn.h"

#include <limits>

namespace rooftop {

// Sells whatever it is asked for, and keeps in the preferences what it has sold.
class StoreStandIn final : public IStore, public StandIn
{
public:
	static StoreStandIn& Current() { return Context::Current().Get<StoreStandIn>(); }

	// How often the player still pays. After that he turns back.
	int PaymentsLeft = std::numeric_limits<int>::max();

	Task<bool> Open() override;
	bool IsOpen() const override { return _isOpen; }

	Task<bool> Buy(std::string_view productId) override;
	std::vector<Payment> Undelivered() const override;
	void MarkDelivered(const Payment& payment) override { Keep(payment.Id, true); }
	bool IsOwned(std::string_view productId) const override { return Sold().Contains(std::string(productId)); }

private:
	// By payment: "rooftop.noads", the next one for the same "rooftop.noads#2".
	using IsDelivered = Map<std::string, bool>;

	static IsDelivered Sold();
	static void Keep(const std::string& payment, bool isDelivered);

	bool _isOpen = false;
};

} // namespace rooftop
