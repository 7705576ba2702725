/*
 * Describes the gadget content, checks its id and copies it in its own way.
 */
#include "metagame/contents/GadgetContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(GadgetContent, GadgetId, EquipImmediately)

GadgetContent::GadgetContent(rooftop::GadgetId gadgetId) : GadgetId(gadgetId)
{
	Check();
}

void GadgetContent::Check() const
{
	AssertUtils::NotEmpty(GadgetId, "gadgetId");
}

Owned<IContent> GadgetContent::Clone() const
{
	// Built from the id alone, so EquipImmediately falls back to false and Check runs again.
	return Make<GadgetContent>(GadgetId);
}

} // namespace rooftop
