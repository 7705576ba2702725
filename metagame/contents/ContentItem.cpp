/*
 * Builds content items with a checked content and copies them deeply.
 */
#include "metagame/contents/ContentItem.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(ContentItem, Content, Rarity, IsHide)

ContentItem::ContentItem(Owned<IContent> content, rooftop::Rarity rarity, bool hideByDefault)
	: Content(std::move(content)), Rarity(rarity), IsHide(hideByDefault)
{
	// Tests the member, as the parameter has been moved from.
	AssertUtils::NotNull(Content, "content");
}

ContentItem ContentItem::Clone() const
{
	// Goes through the virtual Clone, so a gadget's copy loses EquipImmediately.
	return ContentItem(Content ? Content->Clone() : nullptr, Rarity, IsHide);
}

} // namespace rooftop
