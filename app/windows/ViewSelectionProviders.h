/*
 * Holds two separate selections, one of a character and one of a gadget, each of which can also be
 * read as the id of a skill owner. A change raises the event of its own kind first and
 * `SkillOwnerSelected` second. The chosen id is the only state.
 */
#pragma once

#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/IViewSkillOwnerSelectionProvider.h"

namespace rooftop {

class ICharacterProvider;
class IGadgetProvider;

class ViewCharacterSelectionProvider final : public IViewCharacterSelectionProvider,
	public IViewSkillOwnerSelectionProvider
{
public:
	explicit ViewCharacterSelectionProvider(const ICharacterProvider& heroes) : _heroes(heroes) {}

	CharacterId SelectedCharacterId() const override { return _selected; }
	// Choosing the selected character again does nothing; `ForceSelectCharacter` raises the events
	// even then.
	void SelectCharacter(CharacterId characterId) override;
	void ForceSelectCharacter(CharacterId characterId) override;
	Text SelectedSkillOwnerId() const override { return _selected; }

private:
	const ICharacterProvider& _heroes;
	CharacterId _selected;
};

class ViewGadgetSelectionProvider final : public IViewGadgetSelectionProvider, public IViewSkillOwnerSelectionProvider
{
public:
	explicit ViewGadgetSelectionProvider(const IGadgetProvider& gadgets) : _gadgets(gadgets) {}

	GadgetId SelectedGadgetId() const override { return _selected; }
	// Unlike the character, the same gadget chosen twice raises the events twice.
	void SelectGadget(GadgetId gadgetId) override;
	Text SelectedSkillOwnerId() const override { return _selected; }

private:
	const IGadgetProvider& _gadgets;
	GadgetId _selected;
};

} // namespace rooftop
