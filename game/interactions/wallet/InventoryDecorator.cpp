/*
 * Keeps amounts of cash and toxin for display that follow the wallet down at once, but up only
 * through `AddCash` or `Reset`.
 */
#include "game/interactions/wallet/InventoryDecorator.h"

#include "base/maths/Saturate.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/wallet/IInventoryService.h"

#include <algorithm>

namespace rooftop {

void InventoryDecorator::Initialize()
{
	auto showLess = [](Property<int>& shown) {
		return [&shown](int amount) {
			if (amount < shown.Value())
				shown.Set(amount);
		};
	};
	// The real amounts come first, as `showLess` compares each new amount with the one shown.
	Reset();
	_cashSpent = _inventory.GetCash().Amount.Subscribe(showLess(_cash));
	_toxinSpent = _inventory.GetToxin().Amount.Subscribe(showLess(_toxin));
}

void InventoryDecorator::AddCash(int amount)
{
	// Capped by what the wallet holds: with 50 shown and 80 owned, adding 100 shows 80.
	_cash.Set(std::min(SaturatedAdd(_cash.Value(), amount), _inventory.GetCash().Amount.Value()));
}

void InventoryDecorator::Reset()
{
	_cash.Set(_inventory.GetCash().Amount.Value());
	_toxin.Set(_inventory.GetToxin().Amount.Value());
}

} // namespace rooftop
