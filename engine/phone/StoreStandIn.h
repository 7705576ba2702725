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
	std::vector<std::string> Undelivered() const override;
	void MarkDelivered(std::string_view productId) override { Keep(productId, true); }
	bool IsOwned(std::string_view productId) const override { return Sold().Contains(std::string(productId)); }

private:
	using IsDelivered = Map<std::string, bool>; // by product

	static IsDelivered Sold();
	static void Keep(std::string_view productId, bool isDelivered);

	bool _isOpen = false;
};

} // namespace rooftop
