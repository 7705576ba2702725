#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/GadgetId.h"

namespace rooftop {

class ICheatService;
class IGadgetConfiguration;
class IGameStateStorage;

// The gadgets of the selected hero.
class GadgetsCheatOptions final : public ICheatOptions
{
public:
	GadgetsCheatOptions(IGameStateStorage& storage, ICheatService& cheats, const IGadgetConfiguration& gadgets)
		: _storage(storage), _cheats(cheats), _gadgets(gadgets) {}

	void ListOptions(DebugOptions& options) override;

private:
	void Equip();

	IGameStateStorage& _storage;
	ICheatService& _cheats;
	const IGadgetConfiguration& _gadgets;
	GadgetId _gadget; // none until one is picked
};

} // namespace rooftop
