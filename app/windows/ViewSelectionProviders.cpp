/*
 * Stores the chosen id first and raises the events after it, so a listener that asks the provider
 * back gets the new selection.
 */
#include "app/windows/ViewSelectionProviders.h"

#include "metagame/rules/gadgets/Gadget.h"
#include "metagame/rules/gadgets/IGadgetProvider.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"

namespace rooftop {

void ViewCharacterSelectionProvider::SelectCharacter(CharacterId characterId)
{
	if (characterId != _selected)
		ForceSelectCharacter(characterId);
}

void ViewCharacterSelectionProvider::ForceSelectCharacter(CharacterId characterId)
{
	// What is kept is the id of the character found, not the argument itself.
	_selected = _heroes.Get(characterId)->Id();
	CharacterSelected.Raise(_selected);
	SkillOwnerSelected.Raise(_selected);
}

void ViewGadgetSelectionProvider::SelectGadget(GadgetId gadgetId)
{
	// An empty id, or one that isn't found, clears the selection, and listeners are told of that
	// too.
	const bool isOwned = !gadgetId.IsMissingOrEmpty() && _gadgets.Find(gadgetId);
	_selected = isOwned ? gadgetId : GadgetId();
	GadgetSelected.Raise(_selected);
	SkillOwnerSelected.Raise(_selected);
}

} // namespace rooftop
