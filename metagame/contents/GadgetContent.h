/*
 * Holds a gadget id with a mark for equipping, which matching ignores.
 */
#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A gadget.
struct GadgetContent final : IUniqueContent
{
	// Runs no Check, so the id may still be empty.
	GadgetContent() = default;
	explicit GadgetContent(rooftop::GadgetId gadgetId);
	void Check() const;

	// A gadget to equip at once matches the same gadget without the mark.
	bool IsMatch(const IContent& other) const override { return NamesSame(other, &GadgetContent::GadgetId); }
	Owned<IContent> Clone() const override; // which isn't equipped immediately

	rooftop::GadgetId GadgetId;
	bool EquipImmediately = false;

	DESCRIBED(GadgetContent)
};

} // namespace rooftop
