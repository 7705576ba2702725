#pragma once

#include "app/testing/ICheatOptions.h"

namespace rooftop {

class ICheatService;
class IInventoryDecorator;

class InventoryCheatOptions final : public ICheatOptions
{
public:
	InventoryCheatOptions(ICheatService& cheats, IInventoryDecorator& shown) : _cheats(cheats), _shown(shown) {}

	void ListOptions(DebugOptions& options) override;

private:
	template<class Currency>
	void Add(int amount);

	ICheatService& _cheats;
	IInventoryDecorator& _shown;
	int _cash = 0;
	int _toxin = 0;
};

} // namespace rooftop
