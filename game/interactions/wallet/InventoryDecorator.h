/*
 * Declares a view of the wallet that holds amounts of its own, which may stay below the real ones
 * for a while after a gain.
 */
#pragma once

#include "game/interactions/IInventoryDecorator.h"
#include "metagame/rules/game/IKeepRecords.h"

namespace rooftop {

class IInventoryService;

// Amounts that are spent are taken off at once.
class InventoryDecorator final : public IInventoryDecorator, public IKeepRecords
{
public:
	explicit InventoryDecorator(const IInventoryService& inventory) : _inventory(inventory) {}

	void Initialize() override;

	const Property<int>& Cash() const override { return _cash; }
	const Property<int>& Toxin() const override { return _toxin; }
	// Cash alone can be raised bit by bit; a gain of toxin shows after `Reset`.
	void AddCash(int amount) override ;
	void Reset() override;

private:
	const IInventoryService& _inventory;
	Property<int> _cash;
	Property<int> _toxin;
	// The callbacks write to the amounts above, so the subscriptions are declared later and
	// destroyed earlier.
	Subscription _cashSpent;
	Subscription _toxinSpent;
};

} // namespace rooftop
