/*
 * Lets a tester pick one of the selected character's gadgets, listed through a callback, and hands
 * it to the cheat service as content to be equipped at once.
 */
#include "app/testing/pages/GadgetsCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void GadgetsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Gadgets", 9);
	options.Choice("Select Gadget", _gadget,
		[this] { return _gadgets.GetCharacterGadgets(_storage.Get().CharacterSet->SelectedCharacter); });
	options.Action("Equip", [this] { Equip(); });
}

void GadgetsCheatOptions::Equip()
{
	// The text is made of the group and the option's name, so it has to change along with them.
	NeedChoice(!_gadget.IsMissingOrEmpty(), "Gadgets/Select Gadget");
	auto gadget = std::make_shared<GadgetContent>(_gadget);
	gadget->EquipImmediately = true;
	_cheats.ApplyContent(gadget);
}

} // namespace rooftop
