/*
 * Declares the cheat page for cash and toxin, which reads the wallet but changes it only through
 * the cheat service.
 */
#pragma once

#include "app/testing/ICheatOptions.h"

namespace rooftop {

class ICheatService;
class IInventoryDecorator;
class IInventoryService;

class InventoryCheatOptions final : public ICheatOptions
{
public:
	InventoryCheatOptions(ICheatService& cheats, const IInventoryService& wallet, IInventoryDecorator& shown)
		: _cheats(cheats), _wallet(wallet), _shown(shown) {}

	void ListOptions(DebugOptions& options) override;

private:
	// The body is in the .cpp, so calls belong there too.
	template<class Currency>
	void Add(int amount);

	ICheatService& _cheats;
	const IInventoryService& _wallet;
	IInventoryDecorator& _shown;
	int _cash = 0;
	int _toxin = 0;
};

} // namespace rooftop
