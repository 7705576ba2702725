/*
 * Carries out gadget requests by finding the hero for the gadget and working on that hero's set.
 * Equipping and unequipping change the set, save, and only then send the signal, so listeners find
 * the change already saved.
 */
#include "metagame/rules/gadgets/GadgetService.h"

#include "base/events/SignalBus.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/gadgets/SwapGadget.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/rewards/IContentService.h"

namespace rooftop {

// Finding a hero isn't enough: the gadget must also be in that hero's set and still exist in the
// configuration.
bool GadgetService::IsGadgetObtained(GadgetId gadgetId) const
{
	std::shared_ptr<Character> owner = _heroes.Find(gadgetId);
	return owner && owner->GadgetSet().HasGadget(gadgetId);
}

void GadgetService::AddGadget(GadgetId gadgetId)
{
	_contents.TryApplyContent(std::make_shared<GadgetContent>(gadgetId));
}

void GadgetService::ForceEquipGadget(GadgetId gadgetId)
{
	std::shared_ptr<Character> owner = _heroes.Find(gadgetId);
	// Without a hero for the gadget nothing happens: no save and no signal.
	if (!owner)
		return;
	SwapGadget(owner->GadgetSet(), gadgetId, _signals);
	_storage.Save();
	_signals.Fire(GadgetEquippedSignal{{gadgetId}});
}

void GadgetService::UnequipGadget(GadgetId gadgetId)
{
	std::shared_ptr<Character> owner = _heroes.Find(gadgetId);
	if (!owner)
		return;
	// Throws if the set refuses, and then neither the save nor the signal follows.
	owner->GadgetSet().UnequipGadget(gadgetId);
	_storage.Save();
	_signals.Fire(GadgetUnequippedSignal{{gadgetId}});
}

std::vector<Gadget> GadgetService::GetGadgets(CharacterId characterId) const
{
	return _heroes.Get(characterId)->GadgetSet().Gadgets();
}

} // namespace rooftop
