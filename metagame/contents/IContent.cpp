/*
 * Gives contents their default matching, by kind alone, and copying.
 */
#include "metagame/contents/IContent.h"

#include "base/records/Copy.h"

namespace rooftop {

DESCRIBE_INTERFACE(IContent)

bool IContent::IsMatch(const IContent& other) const
{
	// Compares dynamic types exactly; a derived kind doesn't match its base.
	return typeid(*this) == typeid(other);
}

Owned<IContent> IContent::Clone() const
{
	return CopyOf(*this);
}

} // namespace rooftop
