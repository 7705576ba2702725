#pragma once

#include "engine/flow/Task.h"

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

struct Payment
{
	std::string Id; // no other payment has it
	std::string ProductId;
};

// The phone's store, which takes real money for products of the game. Phones may end a game while the player pays, so the
// store remembers what he hasn't got yet.
class IStore
{
public:
	static IStore& Current();
	virtual ~IStore() = default;

	virtual Task<bool> Open() = 0; // whether it succeeded
	virtual bool IsOpen() const = 0;

	// Whether the player has paid. If he turned back or something failed, the store has told him.
	virtual Task<bool> Buy(std::string_view productId) = 0;

	// What he has paid, in this run or an earlier one, until the store hears that he has got it. A new installation knows
	// nothing of what he had, so there the store lists once more what is bought once.
	virtual std::vector<Payment> Undelivered() const = 0;
	virtual void MarkDelivered(const Payment& payment) = 0;

	// Whether the player has a product that is bought once or subscribed to.
	virtual bool IsOwned(std::string_view productId) const = 0;
};

} // namespace rooftop
