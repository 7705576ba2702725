/*
 * Adds cash or toxin, a typed amount or a fixed 100000, through Add(), which applies it as
 * resource content and then resets _shown.
 */
#include "app/testing/pages/InventoryCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/wallet/IInventoryService.h"

#include <algorithm>

namespace rooftop {

void InventoryCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Cash", 3);
	options.Value("Value", _cash);
	options.Action("Add", [this] { Add<Cash>(_cash); });
	options.Action("Add +100000", [this] { Add<Cash>(100000); });

	options.Group("Toxin", 3);
	options.Value("Value", _toxin);
	options.Action("Add", [this] { Add<Toxin>(_toxin); });
	options.Action("Add +100000", [this] { Add<Toxin>(100000); });
}

template<class Currency>
void InventoryCheatOptions::Add(int amount)
{
	// With 500 in the wallet, -800 becomes max(-800, -500) = -500 and leaves 0; a positive amount
	// passes unchanged.
	const int least = -_wallet.GetResourceAmount(Currency(0)); // nobody has less than nothing
	_cheats.ApplyContent(std::make_shared<ResourceContent>(Make<Currency>(std::max(amount, least))));
	// Follows the change, so that the reset happens when the new amount is already applied.
	_shown.Reset();
}

} // namespace rooftop
