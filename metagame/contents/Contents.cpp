/*
 * Turns owned contents into shared read-only ones, in the same order and without cloning.
 */
#include "metagame/contents/Contents.h"

#include "metagame/contents/ContentItem.h"

namespace rooftop {

Contents ContentsOf(const List<Owned<IContent>>& list)
{
	Contents contents;
	for (const Owned<IContent>& content : list)
		contents.push_back(content.Share());
	return contents;
}

// The shared contents don't depend on the items staying where they are.
Contents ContentsOf(const std::vector<ContentItem>& items)
{
	Contents contents;
	for (const ContentItem& item : items)
		contents.push_back(item.Content.Share());
	return contents;
}

} // namespace rooftop
