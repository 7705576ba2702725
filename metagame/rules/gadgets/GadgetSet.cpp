/*
 * Keeps the gadgets a hero owns and the ids of those equipped, as two lists in one shared state.
 * Gadget objects are made anew from that state for each question, and those the configuration no
 * longer knows are passed over but stay saved. Equipping keeps to one gadget per family, so the
 * old one has to come off before another of its family goes on. Saving is left to the caller.
 */
#include "metagame/rules/gadgets/GadgetSet.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "metagame/rules/gadgets/IGadgetFactory.h"
#include "metagame/state/GadgetSetState.h"

#include <algorithm>

namespace rooftop {

GadgetSet::GadgetSet(std::shared_ptr<GadgetSetState> state, IGadgetFactory& factory)
	: _state(std::move(state)), _factory(factory)
{
	AssertUtils::NotNull(_state, "state");
}

std::vector<Gadget> GadgetSet::Gadgets() const
{
	std::vector<Gadget> gadgets;
	// IsExists is asked before anything else because looking up the family of a gadget taken out
	// of the game is an error.
	for (const Owned<GadgetState>& gadget : _state->Gadgets)
		if (Gadget owned = _factory.Create(gadget.Share()); owned.IsExists())
			gadgets.push_back(std::move(owned));
	return gadgets;
}

// Each family once, in the order of its first gadget: gadgets of families A, B, A give A, B.
std::vector<GadgetFamilyId> GadgetSet::GadgetFamilyIds() const
{
	std::vector<GadgetFamilyId> families;
	for (const Gadget& gadget : Gadgets())
		if (std::ranges::count(families, gadget.FamilyId()) == 0)
			families.push_back(gadget.FamilyId());
	return families;
}

std::vector<Gadget> GadgetSet::EquippedGadgets() const
{
	std::vector<Gadget> equipped;
	// An equipped id whose gadget is no longer owned or configured is skipped, so it can't block
	// its family for another gadget.
	for (const GadgetId& gadgetId : _state->EquippedGadgets)
		if (std::optional<Gadget> gadget = FindGadget(gadgetId))
			equipped.push_back(*gadget);
	return equipped;
}

std::vector<Gadget> GadgetSet::GetGadgetsByFamily(GadgetFamilyId familyId) const
{
	std::vector<Gadget> gadgets = Gadgets();
	std::erase_if(gadgets, [&](const Gadget& gadget) { return !(gadget.FamilyId() == familyId); });
	return gadgets;
}

std::optional<Gadget> GadgetSet::FindGadget(GadgetId gadgetId) const
{
	AssertUtils::NotEmpty(gadgetId, "gadgetId");
	// Compares ids before making the object, so only a matching record is wrapped and checked.
	for (const Owned<GadgetState>& gadget : _state->Gadgets)
		if (gadget->Id == gadgetId)
			if (Gadget owned = _factory.Create(gadget.Share()); owned.IsExists())
				return owned;
	return std::nullopt;
}

bool GadgetSet::HasGadget(GadgetId gadgetId) const { return FindGadget(gadgetId).has_value(); }

// Reads the saved list of ids directly, without asking whether the gadget still exists.
bool GadgetSet::IsGadgetEquipped(GadgetId gadgetId) const
{
	AssertUtils::NotEmpty(gadgetId, "gadgetId");
	return std::ranges::count(_state->EquippedGadgets, gadgetId) > 0;
}

// Needs an owned gadget and a free family. If X and Y share a family and X is equipped, the answer
// for Y is false until X is taken off; for X itself it is false too, so nothing is equipped twice.
bool GadgetSet::CanEquipGadget(GadgetId gadgetId) const
{
	std::optional<Gadget> gadget = FindGadget(gadgetId);
	return gadget && !FindEquipped(gadget->FamilyId());
}

bool GadgetSet::CanUnequipGadget(GadgetId gadgetId) const
{
	std::optional<Gadget> gadget = FindGadget(gadgetId);
	return gadget && FindEquipped(gadget->FamilyId());
}

bool GadgetSet::AddGadget(GadgetId gadgetId)
{
	if (HasGadget(gadgetId))
		return false;
	// Creating by id also adds the gadget's default skills, so the check for a gadget already
	// owned has to come first.
	_state->Gadgets.Add(Owned<GadgetState>(_factory.Create(gadgetId).State()));
	return true;
}

void GadgetSet::EquipGadget(GadgetId gadgetId)
{
	if (!CanEquipGadget(gadgetId))
		throw InvalidOperationException(Format("The gadget with id {0} can't be equipped now", gadgetId));
	// Only the id is stored; the gadget stays in the list of owned ones.
	_state->EquippedGadgets.Add(gadgetId);
}

void GadgetSet::UnequipGadget(GadgetId gadgetId)
{
	if (!CanUnequipGadget(gadgetId))
		throw InvalidOperationException(Format("The gadget with id {0} can't be unequipped now", gadgetId));
	TakeOff(gadgetId);
}

// Frees a family for another gadget. An empty family is no error here: the result is empty,
// otherwise it is the id that was taken off.
std::optional<GadgetId> GadgetSet::TryUnequipGadget(GadgetFamilyId gadgetFamilyId)
{
	AssertUtils::NotEmpty(gadgetFamilyId, "gadgetFamilyId");
	std::optional<Gadget> equipped = FindEquipped(gadgetFamilyId);
	if (!equipped)
		return std::nullopt;
	TakeOff(equipped->Id());
	// Still valid after TakeOff, which removes only the id from the equipped list and leaves the
	// gadget's own state alone.
	return equipped->Id();
}

// The first match is enough, since EquipGadget lets in no second gadget of a family.
std::optional<Gadget> GadgetSet::FindEquipped(GadgetFamilyId familyId) const
{
	for (const Gadget& gadget : EquippedGadgets())
		if (gadget.FamilyId() == familyId)
			return gadget;
	return std::nullopt;
}

void GadgetSet::TakeOff(GadgetId gadgetId)
{
	int place = IEnumerableExtensions::FindIndex(_state->EquippedGadgets,
		[&](const GadgetId& equipped) { return equipped == gadgetId; });
	// An id that isn't in the list leaves it unchanged.
	if (place >= 0)
		_state->EquippedGadgets.TakeAt(place);
}

} // namespace rooftop
